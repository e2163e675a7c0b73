import { type RefObject, useLayoutEffect } from "react";
import type { View } from "react-native";

/** A browser takes the keyboard away from a button that is switched off: a busy one only says that it is. */
export function useBusyButton(button: RefObject<View | null>, isBusy: boolean) {
  useLayoutEffect(() => {
    if (!isBusy) return;
    const element = button.current as unknown as HTMLElement;
    element.ariaDisabled = "true";
    return () => {
      element.ariaDisabled = null;
    };
  }, [button, isBusy]);
  return false;
}
