import { useEffect, useEffectEvent } from "react";
import { onBackButton } from "#/platform/backButton";

/** Lets the back button close what is open over a screen. It would otherwise leave the screen. */
export function useClosedByBack(onClose: () => void, isOpen = true) {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    return onBackButton(() => {
      close();
      return true;
    });
  }, [isOpen]);
}
