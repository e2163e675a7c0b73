import { OneSignal, type OSNotification } from "react-native-onesignal";
import { BuildConfig } from "./buildConfig";
import { follow, leftByLastRun } from "./openedWith";
import type { PushPayload } from "./PushPayload";

/** The build's other settings for the push service. */
export type PushOptions = { parseAppId: string; parseClientKey: string; parseServerUrl: string };

/** Without an app id the build has no push service: nothing arrives and nothing is sent. */
const isOn = BuildConfig.ONE_SIGNAL_APP_ID !== "";

const textsOf = (rawPayload: object | string): PushPayload =>
  typeof rawPayload === "string" ? JSON.parse(rawPayload) : rawPayload;

function payloadOf({ title, body, rawPayload, additionalData }: OSNotification): PushPayload {
  const { t = title, alert = body, t_cat, alert_cat } = textsOf(rawPayload);
  return { t, alert, t_cat, alert_cat, additionalData: additionalData as PushPayload["additionalData"] };
}

/** The push client needs only the app's id, and has no use for the options. */
export const initPush = (appId: string, _options?: PushOptions) => {
  if (isOn) OneSignal.initialize(appId);
};

/** Tells the device's id at the push service, now or as soon as it has one. */
export function onPushIds(listener: (ids: { userId: string }) => void) {
  if (!isOn) return () => {};
  const tell = (id?: string | null) => {
    if (id) listener({ userId: id });
  };
  const onChange = ({ current }: { current: { id?: string } }) => tell(current.id);
  OneSignal.User.pushSubscription.addEventListener("change", onChange);
  OneSignal.User.pushSubscription.getIdAsync().then(tell, () => {});
  return () => OneSignal.User.pushSubscription.removeEventListener("change", onChange);
}

/** Tells notifications that arrive while the app is open. */
export function onPushReceived(listener: (payload: PushPayload) => void) {
  if (!isOn) return () => {};
  const onArrival = ({ notification }: { notification: OSNotification }) => listener(payloadOf(notification));
  OneSignal.Notifications.addEventListener("foregroundWillDisplay", onArrival);
  return () => OneSignal.Notifications.removeEventListener("foregroundWillDisplay", onArrival);
}

/** Tells notifications that the member taps. */
export function onPushOpened(listener: (event: { payload: PushPayload }) => void) {
  if (!isOn) return () => {};
  const onTap = ({ notification }: { notification: OSNotification }) => {
    const payload = payloadOf(notification);
    follow({ push: payload }, () => listener({ payload }));
  };
  const payload = leftByLastRun()?.push;
  if (payload) listener({ payload });
  OneSignal.Notifications.addEventListener("click", onTap);
  return () => OneSignal.Notifications.removeEventListener("click", onTap);
}

export const setPushTag = (key: string, text: string) => {
  if (isOn) OneSignal.User.addTag(key, text);
};

export const deletePushTag = (key: string) => {
  if (isOn) OneSignal.User.removeTag(key);
};

export const getSubscriptionState = async (): Promise<{ notificationsEnabled: boolean }> => ({
  notificationsEnabled: isOn && (await OneSignal.User.pushSubscription.getOptedInAsync().catch(() => false)),
});
