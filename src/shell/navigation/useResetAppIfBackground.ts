import { useEffect } from "react";
import { dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { restartApp } from "#/platform/appControl";
import { onAppStateChange } from "#/platform/appState";

/** Longer than iPhones take to fade a modal out. */
const MODALS_CLOSE_MS = 600;

/** Of two open modals, iPhones would keep the lower one over the new start, and take no more touches. */
function closeModalsAndRestart() {
  navigate(EScreenConstants.MAIN_STACK);
  setTimeout(restartApp, MODALS_CLOSE_MS);
}

/** Starts the app anew when it comes back more than a day after it was last used. */
export function useResetAppIfBackground() {
  useEffect(() => {
    let lastSeen = dayjs();
    return onAppStateChange((state) => {
      if (state === "active" && lastSeen.add(1, "day").isBefore(dayjs())) closeModalsAndRestart();
      else lastSeen = dayjs();
    });
  }, []);
}
