import { type TurboModule, TurboModuleRegistry } from "react-native";
import { requestNotificationPermission } from "./notificationPermission";

jest.mock("./buildConfig", () => ({ BuildConfig: { ONE_SIGNAL_APP_ID: "app" } }));
jest.mock("react-native-onesignal", () => ({
  OSNotificationPermission: {},
  OneSignal: {
    Notifications: {
      permissionNative: async () => 1,
      getPermissionAsync: async () => false,
      canRequestPermission: async () => true,
      requestPermission: async () => false,
    },
  },
}));

it.each([
  ["no longer asks, or never does", false, false, "blocked"],
  ["is refused for the first time", false, true, "denied"],
  ["is refused for the last time", true, false, "denied"],
])("tells when Android %s", async (_, before, after, answer) => {
  const shouldShowRequestPermissionRationale = jest.fn().mockResolvedValueOnce(before).mockResolvedValueOnce(after);
  jest.spyOn(TurboModuleRegistry, "get").mockReturnValue({ shouldShowRequestPermissionRationale } as TurboModule);
  expect(await requestNotificationPermission()).toBe(answer);
});
