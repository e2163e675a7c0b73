import { Platform, useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** Widest column of the app in a browser window. */
export const APP_COLUMN_WIDTH = 430;

/**
 * The app's own place: the whole screen of a phone or tablet, a centred column in a browser.
 * `left` is where it begins in the window.
 */
export function useAppSize() {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const width = Platform.OS === "web" ? Math.min(window.width, APP_COLUMN_WIDTH) : window.width;
  return { width, height: window.height, left: (window.width - width) / 2, insets };
}
