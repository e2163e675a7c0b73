import { BuildConfig } from "./buildConfig";

type Report = Record<string, unknown>;

const waiting = new Map<string, Report[]>();
let isSendPlanned = false;

function send() {
  isSendPlanned = false;
  for (const [service, reports] of waiting) {
    // `keepalive` lets the last reports arrive after the page has closed. The app does not care whether they do.
    fetch(`${BuildConfig.BROWSER_REPORTS_URL}/${service}`, {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify(reports),
      keepalive: true,
    }).catch(() => {});
  }
  waiting.clear();
}

addEventListener("pagehide", send);

/** Keeps a report until the page has nothing better to do, so that it never delays a tap. */
export function report(service: "analytics" | "crashes", entry: Report) {
  if (!BuildConfig.BROWSER_REPORTS_URL) return;
  waiting.set(service, [...(waiting.get(service) ?? []), entry]);
  if (isSendPlanned) return;
  isSendPlanned = true;
  // Safari knows no idle time.
  if ("requestIdleCallback" in window) setTimeout(() => requestIdleCallback(send), 1000);
  else setTimeout(send, 3000);
}
