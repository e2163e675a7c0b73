import { useRef } from "react";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";

/** Loads what a screen shows from the state, unless it is there already; a reload always loads. Failures are told. */
export function useLoadUnlessHeld(isHeld: () => boolean, load: () => Promise<unknown>) {
  const hasOpened = useRef(false);
  return useLoad(
    async () => {
      const isNeeded = hasOpened.current || !isHeld();
      hasOpened.current = true;
      if (isNeeded) await load();
    },
    "",
    (failure) => DialogUtils.showGeneralConnectionErrorModal(failure),
  );
}
