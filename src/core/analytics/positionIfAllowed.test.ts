import { positionIfAllowed } from "./positionIfAllowed";

const mockAsk = jest.fn();
jest.mock("expo-location", () => ({
  hasServicesEnabledAsync: async () => true,
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  // An Android phone that finds its position only by satellites.
  getCurrentPositionAsync: async ({ mayShowUserSettingsDialog = true } = {}) => {
    if (mayShowUserSettingsDialog) mockAsk("Turn on location accuracy?");
    return { coords: { latitude: 39.47, longitude: -0.38 } };
  },
}));

it("finds the position without the system asking the user anything", async () => {
  expect(await positionIfAllowed()).toEqual({ latitude: 39.47, longitude: -0.38 });
  expect(mockAsk).not.toHaveBeenCalled();
});
