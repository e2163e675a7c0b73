import type { EventParams } from "./analytics";
import { report } from "./browserReports";

let isCollecting = true;

function collect(entry: Record<string, unknown>) {
  if (isCollecting) report("analytics", { time: Date.now(), ...entry });
}

export const logEvent = (name: string, params?: EventParams) => collect({ event: name, params });

export const logScreenView = (screen: { screen_name: string }) => collect({ event: "screen_view", params: screen });

export const setUserId = (userId: string | null) => collect({ userId });

export const setUserProperties = (userProperties: Record<string, string | null>) => collect({ userProperties });

export const setCollectionEnabled = (isEnabled: boolean) => {
  isCollecting = isEnabled;
};
