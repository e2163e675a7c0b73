import * as SplashScreen from "expo-splash-screen";

/** How long the launch screen may cover the app. */
export const LAUNCH_SCREEN_MS = 250;

/**
 * Keeps the launch screen until `hideLaunchScreen`. It would otherwise go with the first view, which is still empty.
 */
export const keepLaunchScreen = () => void SplashScreen.preventAutoHideAsync().catch(() => {});

/** Does nothing when the launch screen has gone already. */
export const hideLaunchScreen = () => SplashScreen.hide();

/** Phones have their pictures on board. */
export const fetchLogo = async (_logo: unknown) => {};
