import * as SplashScreen from "expo-splash-screen";

SplashScreen.preventAutoHideAsync().catch(() => {});

/** Uncovers the app; nothing happens when it is uncovered already. */
export const hideLaunchScreen = () => SplashScreen.hide();
