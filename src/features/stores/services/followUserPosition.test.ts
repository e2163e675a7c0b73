import { waitFor } from "@testing-library/react-native";
import { checkLocationPermission, requestLocationPermission } from "#/platform/location";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { followUserPosition } from "./followUserPosition";

jest.mock("#/platform/location");

it.each([
  ["An iPhone asks once", ["blocked"]],
  ["Android asks twice", ["denied", "blocked"]],
] as const)("%s: whoever wants to be asked again after that is led to the settings", async (_, answers) => {
  jest.mocked(checkLocationPermission).mockResolvedValueOnce("denied").mockResolvedValue("blocked");
  const ask = jest.mocked(requestLocationPermission).mockReset().mockResolvedValue("blocked");
  for (const answer of answers) ask.mockResolvedValueOnce(answer);
  jest
    .spyOn(DialogUtils, "showCompleteNotificationDialog")
    .mockImplementation((_title, _text, askAgain) => void setTimeout(() => askAgain?.()));
  const showWayToSettings = jest.spyOn(DialogUtils, "showCompleteDialog").mockReset();
  const stop = followUserPosition(() => {});
  await waitFor(() => expect(showWayToSettings).toHaveBeenCalled());
  expect(ask).toHaveBeenCalledTimes(answers.length + 1);
  stop();
});
