import { Linking, Platform } from "react-native";
import { beginMaintenance, endMaintenance, follow, leftByLastRun, noteLaunchLinkTold } from "./openedWith";

export { forgetLaunchLink } from "./openedWith";

/** Hands an address to the system; rejects when nothing there opens it. */
export const openAddress = async (address: string): Promise<void> => {
  await Linking.openURL(address);
};

/**
 * The link that started the app, if one did and it has not been forgotten. After a restart the system would still tell
 * the one of the first start, however long ago that was.
 */
export async function getLaunchLink(): Promise<string | null> {
  noteLaunchLinkTold();
  const left = leftByLastRun();
  return left ? (left.link ?? null) : Linking.getInitialURL();
}

/** Tells each link that reaches the running app. */
export function onLink(listener: (event: { url: string }) => void) {
  const subscription = Linking.addEventListener("url", (event) => follow({ link: event.url }, () => listener(event)));
  return () => subscription.remove();
}

/** Comes with maintenance: what is tapped then waits for the restart that ends it. Returns what to call at its end. */
export function keepTapsForRestart() {
  beginMaintenance();
  const stopListening = onLink(() => {});
  return () => {
    endMaintenance();
    stopListening();
  };
}

export const openAppSettings = (): Promise<void> => Linking.openSettings();

export const openWifiSettings = async (): Promise<void> => {
  if (Platform.OS === "ios") await Linking.openURL("App-prefs:root=WIFI");
  else await Linking.sendIntent("android.settings.WIFI_SETTINGS");
};
