import { PlainItems } from "#/core/records/PlainItems";
import { BuildConfig } from "#/platform/buildConfig";
import { checkNotificationPermission, requestNotificationPermission } from "#/platform/notificationPermission";
import { getItem, setItem } from "#/platform/plainStore";
import { getSubscriptionState, initPush } from "#/platform/push";
import { NotificationsAction } from "./NotificationsAction";
import { NotificationsConfig, type NotificationsRouter } from "./NotificationsConfig";
import { pushTags } from "./pushTags";

let config: NotificationsConfig | undefined;

/** Push notifications, from their arrival to the screen that they lead to. */
export const NotificationsUtils = {
  ...pushTags,

  /** Starts the push service. Opened notifications go to `router` once the app is ready for them. */
  init(appId: string, router: NotificationsRouter = NotificationsAction) {
    initPush(appId, {
      parseAppId: BuildConfig.PARSE_APP_ID,
      parseClientKey: BuildConfig.PARSE_CLIENT_KEY,
      parseServerUrl: BuildConfig.PARSE_SERVER_URL,
    });
    config = new NotificationsConfig(router);
    config.addListeners();
    pushTags.addDefaultTags();
  },

  removeListeners: () => config?.removeListeners(),

  /** From here on, opened notifications open their screen. Tells whether one was waiting. */
  launchPendingNotifications: () => config?.launchActions() ?? false,

  /** The device's id at the push service, as soon as it has one. */
  getPlayerId: () => config?.playerId,

  getSubscriptionStatus: getSubscriptionState,

  async requestPermission() {
    const held = await checkNotificationPermission().catch(() => undefined);
    if (held === "granted") return held;
    const permission = await requestNotificationPermission();
    await setItem(PlainItems.NOTIFICATION_PERMISSION_ASKED, "1");
    return permission;
  },

  /** Whether the member was asked before, or asking would be useless. */
  async isPermissionsRequestedBefore() {
    const permission = await checkNotificationPermission().catch(() => undefined);
    if (permission !== "denied") return ["unavailable", "granted", "blocked"].includes(permission ?? "");
    return (await getItem(PlainItems.NOTIFICATION_PERMISSION_ASKED).catch(() => "1")) === "1";
  },
};
