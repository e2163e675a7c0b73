import { EmpathyQueryAnalytics } from "#/core/analytics/EmpathyQueryAnalytics";

const PAUSE_MS = 2000;

let waiting: ReturnType<typeof setTimeout> | undefined;

/** Reports a search once no other follows, so that half-typed texts do not count. */
export function setEmpatyCall(text: string, offset: number, count: number) {
  clearTimeout(waiting);
  waiting = setTimeout(() => EmpathyQueryAnalytics.logQuery(text, offset, count).catch(() => {}), PAUSE_MS);
}
