import { BuildConfig } from "./buildConfig";
import type { ConnectionState } from "./network";

/** Browsers tell neither the kind of connection nor the address: a development build can pretend a store's Wi-Fi. */
function readState(): ConnectionState {
  const isConnected = navigator.onLine;
  const type = BuildConfig.BROWSER_WIFI_ADDRESS ? "wifi" : "unknown";
  return { type: isConnected ? type : "none", isConnected };
}

export const getNetworkState = async () => readState();

export function subscribeNetworkState(listener: (state: ConnectionState) => void) {
  const report = () => listener(readState());
  window.addEventListener("online", report);
  window.addEventListener("offline", report);
  return () => {
    window.removeEventListener("online", report);
    window.removeEventListener("offline", report);
  };
}

export const getIpAddress = async (): Promise<string> => BuildConfig.BROWSER_WIFI_ADDRESS;
