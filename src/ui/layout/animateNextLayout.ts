import { LayoutAnimation } from "react-native";
import { isMotionReduced } from "./reducedMotion";

/** Animates all that changes its place or size in the next layout, unless the device's user wants no motion. */
export function animateNextLayout(preset: "linear" | "easeInEaseOut") {
  if (!isMotionReduced()) LayoutAnimation.configureNext(LayoutAnimation.Presets[preset]);
}
