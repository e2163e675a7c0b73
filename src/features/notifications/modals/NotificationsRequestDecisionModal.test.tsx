import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Platform } from "react-native";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { openAppSettings } from "#/platform/links";
import { NotificationsRequestDecisionModal } from "./NotificationsRequestDecisionModal";

jest.mock("#/platform/links", () => ({ openAppSettings: jest.fn(() => Promise.reject()) }));
jest.mock("#/platform/notificationPermission", () => ({
  checkNotificationPermission: async () => "denied",
  requestNotificationPermission: async () => "blocked",
}));

it.each(["ios", "android"] as const)("remembers the month and opens the settings of %s", async (os) => {
  jest.replaceProperty(Platform, "OS", os);
  const goBack = jest.fn();
  const navigation = { goBack, isFocused: () => true, addListener: () => () => {} };
  const route = { key: "", name: "", params: { body: "¿Te avisamos?" } };
  render(<NotificationsRequestDecisionModal route={route} navigation={navigation} />);
  await waitFor(async () => {
    const { lastMonthNotificationModalHasBeenShown } = await OriginalStorageModel.Settings.loadFromStorage();
    expect(lastMonthNotificationModalHasBeenShown).toBe(new Date().getMonth());
  });
  fireEvent.press(screen.getByText("Habilitar notificaciones"));
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(openAppSettings).toHaveBeenCalledTimes(1);
  jest.mocked(openAppSettings).mockClear();
});
