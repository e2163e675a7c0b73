import Bugsnag from "@bugsnag/react-native";
import { BuildConfig } from "./buildConfig";
import { createErrorBoundary } from "./errorBoundary";

/** What a report says about where the error happened; the listener may change it. */
export type CrashReport = { context?: string };

let isOn = false;

/** Reports every error from here on, after showing each report to the listener. Without a key nothing is reported. */
export function startCrashReporter(onReport: (report: CrashReport) => void) {
  if (!BuildConfig.BUGSNAG_API_KEY) return;
  Bugsnag.start({
    onError: (event) => onReport(event),
    // It notes every call. What follows an address's "?" holds the member's token and data.
    onBreadcrumb({ metadata }) {
      if (typeof metadata.url === "string") metadata.url = metadata.url.split("?")[0];
    },
  });
  isOn = true;
}

export const leaveBreadcrumb = (message: string, metadata?: Record<string, unknown>) => {
  if (isOn) Bugsnag.leaveBreadcrumb(message, metadata);
};

export const notifyError = (error: Error) => {
  if (isOn) Bugsnag.notify(error);
};

/** Names the member whose errors follow; without an id, nobody. */
export const setCrashUser = (id?: string) => {
  if (isOn) Bugsnag.setUser(id);
};

/** Names the screen on which errors happen from here on. */
export const setCrashScreen = (name: string) => {
  if (!isOn) return;
  Bugsnag.setContext(name);
  Bugsnag.leaveBreadcrumb("Navigation", { screen: name }, "navigation");
};

export const ErrorBoundary = createErrorBoundary(notifyError);
