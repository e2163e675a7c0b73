import { renderHook } from "@testing-library/react-native";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { NotificationsUtils } from "#/features/notifications/services/NotificationsUtils";
import { checkNotificationPermission } from "#/platform/notificationPermission";
import { useNotificationsRequest } from "./useNotificationsRequest";

jest.mock("#/core/navigation/navigationRef");
jest.mock("#/platform/notificationPermission");

const MARCH = { lastMonthNotificationModalHasBeenShown: 2 };

beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 3, 5), advanceTimers: true }));
afterEach(() => jest.useRealTimers());

it.each([
  ["are offered when they are off", MARCH, "denied", 1],
  ["are not offered when they are on", MARCH, "granted", 0],
  ["are not offered twice in a month", { lastMonthNotificationModalHasBeenShown: 3 }, "denied", 0],
  ["are not offered when none can arrive", MARCH, "unavailable", 0],
] as const)("notifications %s", async (_, settings, permission, times) => {
  jest.mocked(navigate).mockClear();
  jest.mocked(checkNotificationPermission).mockResolvedValue(permission);
  const notificationsEnabled = permission === "granted";
  jest.spyOn(NotificationsUtils, "getSubscriptionStatus").mockResolvedValue({ notificationsEnabled });
  await OriginalStorageModel.Settings.replaceInStorage(settings);
  renderHook(() => useNotificationsRequest("¿Te avisamos?"));
  await jest.advanceTimersByTimeAsync(50);
  expect(navigate).toHaveBeenCalledTimes(times);
});
