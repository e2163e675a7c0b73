import { Image } from "react-native";

/** The page shows the splash's logo itself, until the app draws over it. Only a start that is really slow needs more. */
export const LAUNCH_SCREEN_MS = 1000;

export const keepLaunchScreen = () => {};

/** Removes the page's logo. Behind the app it would show on paper, as browsers print without backgrounds. */
export const hideLaunchScreen = () => document.getElementById("launch-screen")?.remove();

/** The splash shows the same logo as the page. If it came before its picture had loaded, the logo would blink. */
export const fetchLogo = (logo: unknown) => Image.prefetch((logo as { uri: string }).uri).catch(() => {});
