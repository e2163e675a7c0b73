import { LayoutAnimation } from "react-native";
import { isMotionReduced } from "./reducedMotion";

/** Lets what changes place or size with the next drawing move there, unless the device's user wants no motion. */
export function animateNextLayout(preset: "linear" | "easeInEaseOut") {
  if (!isMotionReduced()) LayoutAnimation.configureNext(LayoutAnimation.Presets[preset]);
}
