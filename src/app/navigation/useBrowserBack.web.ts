import { useEffect } from "react";
import { navigationRef } from "#/core/navigation/navigationRef";
import { onBackButton } from "#/platform/backButton";

/** The browser's back button goes back through the screens before it leaves the app. */
export function useBrowserBack() {
  useEffect(
    () =>
      onBackButton(() => {
        if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
        navigationRef.goBack();
        return true;
      }),
    [],
  );
}
