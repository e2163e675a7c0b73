import { report } from "./browserReports";
import type { CrashReport } from "./crashReporter";
import { createErrorBoundary } from "./errorBoundary";

const MOST_BREADCRUMBS = 25;

let showReport: ((report: CrashReport) => void) | undefined;
let user: string | undefined;
let screen: string | undefined;
let breadcrumbs: { time: number; message: string; metadata?: Record<string, unknown> }[] = [];

export function startCrashReporter(onReport: (report: CrashReport) => void) {
  showReport = onReport;
  addEventListener("error", ({ error }) => notifyError(error));
  addEventListener("unhandledrejection", ({ reason }) => notifyError(reason));
}

export const leaveBreadcrumb = (message: string, metadata?: Record<string, unknown>) => {
  breadcrumbs = [...breadcrumbs, { time: Date.now(), message, metadata }].slice(-MOST_BREADCRUMBS);
};

export const notifyError = (error: Error) => {
  if (!showReport) return;
  const crash: CrashReport = { context: screen };
  showReport(crash);
  report("crashes", { ...crash, user, message: String(error), stack: error?.stack, breadcrumbs });
};

export const setCrashUser = (id?: string) => {
  user = id;
};

export const setCrashScreen = (name: string) => {
  screen = name;
  leaveBreadcrumb("Navigation", { screen: name });
};

export const ErrorBoundary = createErrorBoundary(notifyError);
