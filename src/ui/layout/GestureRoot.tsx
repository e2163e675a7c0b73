import { GestureHandlerRootView } from "react-native-gesture-handler";

/** Hears the fingers for all gestures below it. */
export const GestureRoot = GestureHandlerRootView;
