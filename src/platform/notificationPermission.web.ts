import type { NotificationPermission } from "./notificationPermission";

const WORDS = { default: "denied", denied: "blocked", granted: "granted" } as const;

export const checkNotificationPermission = async (): Promise<NotificationPermission> =>
  "Notification" in window ? WORDS[Notification.permission] : "unavailable";

export const requestNotificationPermission = async (): Promise<NotificationPermission> =>
  "Notification" in window ? WORDS[await Notification.requestPermission()] : "unavailable";
