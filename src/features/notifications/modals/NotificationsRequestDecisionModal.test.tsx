import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { openAppSettings } from "#/platform/links";
import { NotificationsRequestDecisionModal } from "./NotificationsRequestDecisionModal";

jest.mock("#/platform/links", () => ({ openAppSettings: jest.fn(() => Promise.reject()) }));

const noInsets = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

it("notes the month once it shows, and closes whatever comes of the answer", async () => {
  const goBack = jest.fn();
  const navigation = { goBack, isFocused: () => true, setParams() {}, addListener: () => () => {} };
  const route = { key: "", name: "", params: { body: "¿Te avisamos?" } };
  render(
    <SafeAreaProvider initialMetrics={noInsets}>
      <NotificationsRequestDecisionModal route={route} navigation={navigation} />
    </SafeAreaProvider>,
  );
  await waitFor(async () => {
    const { lastMonthNotificationModalHasBeenShown } = await OriginalStorageModel.Settings.loadFromStorage();
    expect(lastMonthNotificationModalHasBeenShown).toBe(new Date().getMonth());
  });
  fireEvent.press(screen.getByText("Habilitar notificaciones"));
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(openAppSettings).toHaveBeenCalled();
});
