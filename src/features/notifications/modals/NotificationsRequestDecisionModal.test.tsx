import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { openAppSettings } from "#/platform/links";
import { NotificationsRequestDecisionModal } from "./NotificationsRequestDecisionModal";

jest.mock("#/platform/links", () => ({ openAppSettings: jest.fn(() => Promise.reject()) }));

it("notes the month once it shows, and closes whatever comes of the answer", async () => {
  const goBack = jest.fn();
  const navigation = { goBack, isFocused: () => true, setParams() {}, addListener: () => () => {} };
  const route = { key: "", name: "", params: { body: "¿Te avisamos?" } };
  render(<NotificationsRequestDecisionModal route={route} navigation={navigation} />);
  await waitFor(async () => {
    const { lastMonthNotificationModalHasBeenShown } = await OriginalStorageModel.Settings.loadFromStorage();
    expect(lastMonthNotificationModalHasBeenShown).toBe(new Date().getMonth());
  });
  fireEvent.press(screen.getByText("Habilitar notificaciones"));
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(openAppSettings).toHaveBeenCalled();
});
