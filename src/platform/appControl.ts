import { reloadAppAsync } from "expo";
import { BackHandler } from "react-native";
import { allowScreenshots } from "./screenshots";

/** Starts the app anew: what it holds in memory goes, what it has stored stays. */
export async function restartApp() {
  // Android's window stays, and with it the block of a screen that is open.
  await allowScreenshots().catch(() => {});
  await reloadAppAsync();
}

/** Closes the app where the system lets apps do so: on Android. */
export const exitApp = () => BackHandler.exitApp();
