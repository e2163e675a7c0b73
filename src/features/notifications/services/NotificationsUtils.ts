import { AppStore } from "#/core/state/AppStore";
import { formatUserIdentification } from "#/features/account/services/formatUserIdentification";
import { BuildConfig } from "#/platform/buildConfig";
import { checkNotificationPermission, requestNotificationPermission } from "#/platform/notificationPermission";
import { getItem, setItem } from "#/platform/plainStore";
import { deletePushTag, getSubscriptionState, initPush, setPushTag } from "#/platform/push";
import { NotificationsConfig, type NotificationsRouter } from "./NotificationsConfig";

/** Says that the app has asked for the notification permission. It stays in the plain store, past every logout. */
const PERMISSION_ASKED = "areNotificationPermissionCalled";

let config: NotificationsConfig | undefined;

/** Push notifications, and the tags by which the chain chooses whom to send them. */
export const NotificationsUtils = {
  /** Starts the push service. Opened notifications go to `router` once the app is ready for them. */
  init(appId: string, router: NotificationsRouter) {
    initPush(appId, {
      parseAppId: BuildConfig.PARSE_APP_ID,
      parseClientKey: BuildConfig.PARSE_CLIENT_KEY,
      parseServerUrl: BuildConfig.PARSE_SERVER_URL,
    });
    config = new NotificationsConfig(router);
    config.addListeners();
    NotificationsUtils.addDefaultTags();
  },

  removeListeners: () => config?.removeListeners(),

  /** Lets opened notifications lead on from here. Tells whether one was waiting. */
  launchPendingNotifications: () => config?.launchActions() ?? false,

  /** The device's id at the push service, as soon as it has one. */
  getPlayerId: () => config?.playerId,

  addTag: (key: string, value: unknown) => setPushTag(key, String(value)),
  removeTag: (key: string) => deletePushTag(key),

  addDefaultTags() {
    NotificationsUtils.addTag("LANGUAGE", "es");
  },

  addUserTags() {
    const { userData } = AppStore.getState().UserReducer;
    if (!userData?.codigoSocio) return;
    NotificationsUtils.addTag("CODIGO_SOCIO", userData.codigoSocio);
    NotificationsUtils.addTag("DNI", formatUserIdentification(userData));
  },

  removeUserTags() {
    NotificationsUtils.removeTag("CODIGO_SOCIO");
    NotificationsUtils.removeTag("DNI");
  },

  getSubscriptionStatus: () => getSubscriptionState().catch(() => ({ notificationsEnabled: false })),

  async requestPermission() {
    if ((await checkNotificationPermission().catch(() => undefined)) === "granted") return;
    await requestNotificationPermission();
    await setItem(PERMISSION_ASKED, "1");
  },

  /** Whether the question was put before, or is of no use. */
  async isPermissionsRequestedBefore() {
    const permission = await checkNotificationPermission().catch(() => undefined);
    if (permission !== "denied") return ["unavailable", "granted", "blocked"].includes(permission ?? "");
    return (await getItem(PERMISSION_ASKED).catch(() => "1")) === "1";
  },
};
