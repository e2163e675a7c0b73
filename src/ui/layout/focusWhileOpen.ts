import { AccessibilityInfo, type View } from "react-native";

/** Takes the screen reader to what has just opened. */
export function focusWhileOpen(view: View, _close: () => void) {
  AccessibilityInfo.sendAccessibilityEvent(view, "focus");
  return () => {};
}
