import { useSyncExternalStore } from "react";
import { AccessibilityInfo } from "react-native";

let isReduced = false;
const listeners = new Set<() => void>();

function follow(next: boolean) {
  isReduced = next;
  for (const listener of listeners) listener();
}

AccessibilityInfo.isReduceMotionEnabled().then(follow);
AccessibilityInfo.addEventListener("reduceMotionChanged", follow);

/** Whether the device's user wants no motion. */
export const isMotionReduced = () => isReduced;

function listen(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Whether the device's user wants no motion: banners stand still, panels jump; fades stay. */
export const useReducedMotion = () => useSyncExternalStore(listen, isMotionReduced);
