import {
  getAnalytics,
  logEvent as sendEvent,
  logScreenView as sendScreenView,
  setUserId as sendUserId,
  setUserProperties as sendUserProperties,
  setAnalyticsCollectionEnabled,
} from "@react-native-firebase/analytics";
import { hasFirebase } from "./hasFirebase";

type Analytics = ReturnType<typeof getAnalytics>;

/** Nobody waits for analytics, and a failure there is no failure of the app. */
async function report(send: (analytics: Analytics) => unknown) {
  try {
    if (hasFirebase) await send(getAnalytics());
  } catch {}
}

export type EventParams = Record<string, unknown>;

export const logEvent = (name: string, params?: EventParams) => {
  report((analytics) => sendEvent(analytics, name, params));
};

export const logScreenView = (screen: { screen_name: string }) => {
  report((analytics) => sendScreenView(analytics, screen));
};

export const setUserId = (id: string | null) => {
  report((analytics) => sendUserId(analytics, id));
};

export const setUserProperties = (properties: Record<string, string | null>) => {
  report((analytics) => sendUserProperties(analytics, properties));
};

export const setCollectionEnabled = (isEnabled: boolean) => {
  report((analytics) => setAnalyticsCollectionEnabled(analytics, isEnabled));
};
