import { AccessibilityInfo, LayoutAnimation } from "react-native";

let isMotionReduced = false;
AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => {
  isMotionReduced = isReduced;
});
AccessibilityInfo.addEventListener("reduceMotionChanged", (isReduced) => {
  isMotionReduced = isReduced;
});

/** Lets what changes place or size with the next drawing move there, unless the device's user wants no motion. */
export function animateNextLayout(preset: "linear" | "easeInEaseOut") {
  if (!isMotionReduced) LayoutAnimation.configureNext(LayoutAnimation.Presets[preset]);
}
