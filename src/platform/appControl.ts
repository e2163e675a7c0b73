import { reloadAppAsync } from "expo";
import { BackHandler } from "react-native";

/** Starts the app anew: what it holds in memory goes, what it has stored stays. */
export const restartApp = () => reloadAppAsync();

/** Closes the app where the system lets apps do so: on Android. */
export const exitApp = () => BackHandler.exitApp();
