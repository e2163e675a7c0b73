import { Image } from "react-native";

/** The page shows the splash's logo itself, until the app draws over it. Only a start that is really slow needs more. */
export const LAUNCH_SCREEN_MS = 1000;

export const keepLaunchScreen = () => {};

/** Paper has no backgrounds: the page's logo would show through everything that is printed. */
export const hideLaunchScreen = () => document.getElementById("launch-screen")?.remove();

/** The page's logo would blink if the splash came before its own. */
export const fetchLogo = (logo: unknown) => Image.prefetch((logo as { uri: string }).uri).catch(() => {});
