import * as ScreenCapture from "expo-screen-capture";

/** Keeps the screen out of screenshots, recordings and the system's list of open apps. */
export const blockScreenshots = async (): Promise<void> => {
  await Promise.all([ScreenCapture.preventScreenCaptureAsync(), ScreenCapture.enableAppSwitcherProtectionAsync()]);
};

export const allowScreenshots = async (): Promise<void> => {
  await Promise.all([ScreenCapture.allowScreenCaptureAsync(), ScreenCapture.disableAppSwitcherProtectionAsync()]);
};
