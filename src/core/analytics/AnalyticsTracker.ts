import { type EventParams, logEvent, logScreenView } from "#/platform/analytics";
import { leaveBreadcrumb } from "#/platform/crashReporter";

export interface AnalyticsEvent {
  category: string;
  action: string;
  eventTrack(params?: EventParams): void;
}

type AnalyticsCatalogue<Groups extends Record<string, readonly string[]>> = {
  [Group in keyof Groups]: Record<Groups[Group][number], AnalyticsEvent>;
};

/** Counts what the user does. Crash reports include the last of these events. */
export const AnalyticsTracker = {
  /** Makes an event of every action. */
  createEvents<const Groups extends Record<string, readonly string[]>>(groups: Groups) {
    const createEvent = (category: string, action: string): AnalyticsEvent => ({
      category,
      action,
      eventTrack: (params) => AnalyticsTracker.trackEvent({ category, action }, params),
    });
    return Object.fromEntries(
      Object.entries(groups).map(([category, actions]) => [
        category,
        Object.fromEntries(actions.map((action) => [action, createEvent(category, action)])),
      ]),
    ) as AnalyticsCatalogue<Groups>;
  },

  trackEvent({ category, action }: Pick<AnalyticsEvent, "category" | "action">, params?: EventParams): void {
    logEvent(action, { category, ...params });
    leaveBreadcrumb("Evento analíticas", { category, action });
  },

  trackScreen(screenName: string): void {
    logScreenView({ screen_name: screenName });
  },
};
