import { useEffect } from "react";
import { goBackAtOnce } from "#/core/navigation/navigationRef";
import { onBackButton } from "#/platform/backButton";

/** The browser's back button goes back through the screens before it leaves the app. */
export function useBrowserBack() {
  useEffect(() => onBackButton(goBackAtOnce), []);
}
