import { useEffect, useEffectEvent } from "react";
import { onBackButton } from "#/platform/backButton";

/** Lets the back button close what stands open over a screen, which it would leave otherwise. */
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
