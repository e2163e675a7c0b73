import type { PushPayload } from "./PushPayload";
import type { PushOptions } from "./push";

const nothingArrives = () => {};

export const initPush = (_appId: string, _options?: PushOptions) => {};

/** A browser has no id at the push service. No notification reaches it, so the member's tags are not sent either. */
export const onPushIds = (_listener: (ids: { userId: string }) => void) => nothingArrives;

export const onPushReceived = (_listener: (payload: PushPayload) => void) => nothingArrives;

export const onPushOpened = (_listener: (event: { payload: PushPayload }) => void) => nothingArrives;

export const setPushTag = (_key: string, _text: string) => {};

export const deletePushTag = (_key: string) => {};

export const getSubscriptionState = async (): Promise<{ notificationsEnabled: boolean }> => ({
  notificationsEnabled: "Notification" in window && Notification.permission === "granted",
});
