import { reloadAppAsync } from "expo";
import { BackHandler } from "react-native";
import { leaveToNextRun } from "./openedWith";
import { allowScreenshots } from "./screenshots";

/** Restarts the app: what it holds in memory goes, what it has stored stays. */
export async function restartApp() {
  leaveToNextRun();
  // Android keeps the window, and would keep a screenshot block of the screen that is open now.
  await allowScreenshots().catch(() => {});
  await reloadAppAsync();
}

/** Closes the app where the system lets apps do so: on Android. */
export const exitApp = () => BackHandler.exitApp();
