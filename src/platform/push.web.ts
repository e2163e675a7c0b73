import { report } from "./browserReports";
import type { PushOptions, PushPayload } from "./push";

const nothingArrives = () => {};

export const initPush = (_appId: string, _options?: PushOptions) => {};

/** A browser has no id at the push service, so no notification reaches it. */
export const onPushIds = (_listener: (ids: { userId: string }) => void) => nothingArrives;

export const onPushReceived = (_listener: (payload: PushPayload) => void) => nothingArrives;

export const onPushOpened = (_listener: (event: { payload: PushPayload }) => void) => nothingArrives;

export const setPushTag = (key: string, text: string) => report("push", { setTag: key, text });

export const deletePushTag = (key: string) => report("push", { deleteTag: key });

export const getSubscriptionState = async (): Promise<{ notificationsEnabled: boolean }> => ({
  notificationsEnabled: "Notification" in window && Notification.permission === "granted",
});
