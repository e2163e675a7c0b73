import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { navigateReplace } from "#/core/navigation/navigationRef";
import { NotificationsUtils } from "#/features/notifications/services/NotificationsUtils";
import { navigateToHomeSequence } from "./navigateToHomeSequence";
import { RequestNotificationPermissionScreen } from "./RequestNotificationPermissionScreen";

jest.mock("#/core/navigation/navigationRef");
jest.mock("#/platform/AnimationPlayer", () => ({ AnimationPlayer: () => null }));
jest.mock("./navigateToHomeSequence", () => ({ navigateToHomeSequence: jest.fn(() => Promise.reject()) }));

it("leads to the home whatever fails", async () => {
  jest.spyOn(NotificationsUtils, "requestPermission").mockRejectedValue("refused");
  render(<RequestNotificationPermissionScreen />);
  fireEvent.press(screen.getByText("Continuar"));
  await waitFor(() => expect(navigateReplace).toHaveBeenCalledWith("HomeTabStack"));
  expect(navigateToHomeSequence).toHaveBeenCalledTimes(1);
});
