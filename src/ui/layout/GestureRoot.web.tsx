import { View } from "react-native";

/** In the browser the few screens with gestures bring their own root, so that the start does without that library. */
export const GestureRoot = View;
