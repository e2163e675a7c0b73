import { type TurboModule, TurboModuleRegistry } from "react-native";
import { OneSignal, OSNotificationPermission } from "react-native-onesignal";
import { BuildConfig } from "./buildConfig";

/** "denied" means that the system would still ask, "blocked" that only its settings help. */
export type NotificationPermission = "unavailable" | "denied" | "limited" | "granted" | "blocked";

interface AndroidPermissions extends TurboModule {
  shouldShowRequestPermissionRationale: (permission: string) => Promise<boolean>;
}

/** Android: whether the owner has refused once, which leaves a last question. */
const wasRefusedOnce = async () =>
  TurboModuleRegistry.get<AndroidPermissions>("PermissionsAndroid")
    ?.shouldShowRequestPermissionRationale("android.permission.POST_NOTIFICATIONS")
    .catch(() => false);

export async function checkNotificationPermission(): Promise<NotificationPermission> {
  if (!BuildConfig.ONE_SIGNAL_APP_ID) return "unavailable";
  if ((await OneSignal.Notifications.permissionNative()) === OSNotificationPermission.Provisional) return "limited";
  if (await OneSignal.Notifications.getPermissionAsync()) return "granted";
  return (await OneSignal.Notifications.canRequestPermission()) ? "denied" : "blocked";
}

/**
 * Asks for alerts, sounds and badges. Only this tells "blocked" on Android, which says nothing when it no longer asks,
 * and never asks before version 13.
 */
export async function requestNotificationPermission(): Promise<NotificationPermission> {
  if (!BuildConfig.ONE_SIGNAL_APP_ID) return "unavailable";
  const wasRefused = await wasRefusedOnce();
  await OneSignal.Notifications.requestPermission(false);
  const permission = await checkNotificationPermission();
  const hasAsked = wasRefused || (await wasRefusedOnce());
  return permission === "denied" && !hasAsked ? "blocked" : permission;
}
