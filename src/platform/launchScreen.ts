import * as SplashScreen from "expo-splash-screen";

/** How long the launch screen may cover the app. */
export const LAUNCH_SCREEN_MS = 250;

/** Keeps the app covered until it is uncovered: else its first view would do that, though nothing stands in it yet. */
export const keepLaunchScreen = () => void SplashScreen.preventAutoHideAsync().catch(() => {});

/** Uncovers the app; nothing happens when it is uncovered already. */
export const hideLaunchScreen = () => SplashScreen.hide();

/** Phones have their pictures on board. */
export const fetchLogo = async (_logo: unknown) => {};
