import { OneSignal, OSNotificationPermission } from "react-native-onesignal";
import { BuildConfig } from "./buildConfig";

/** "denied" means that the system would still ask, "blocked" that only its settings help. */
export type NotificationPermission = "unavailable" | "denied" | "limited" | "granted" | "blocked";

export async function checkNotificationPermission(): Promise<NotificationPermission> {
  if (!BuildConfig.ONE_SIGNAL_APP_ID) return "unavailable";
  if ((await OneSignal.Notifications.permissionNative()) === OSNotificationPermission.Provisional) return "limited";
  if (await OneSignal.Notifications.getPermissionAsync()) return "granted";
  return (await OneSignal.Notifications.canRequestPermission()) ? "denied" : "blocked";
}

/** Asks for alerts, sounds and badges. */
export async function requestNotificationPermission(): Promise<NotificationPermission> {
  if (BuildConfig.ONE_SIGNAL_APP_ID) await OneSignal.Notifications.requestPermission(false);
  return checkNotificationPermission();
}
