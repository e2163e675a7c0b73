import { useEffect } from "react";
import { dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { emit } from "#/core/navigation/eventBus";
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

/**
 * Starts the app anew when it comes back more than a day after it was last used. Somebody who uses it daily can have it
 * open for weeks: the pages that stay are told of each new day, to load again. That shortens long lists to their first
 * page, so whoever only looks away at midnight goes on as before.
 */
export function useResetAppIfBackground() {
  useEffect(() => {
    let lastSeen = dayjs();
    let day = lastSeen;
    return onAppStateChange((state) => {
      if (state === "active" && lastSeen.add(1, "day").isBefore(dayjs())) return closeModalsAndRestart();
      const wasLongAway = lastSeen.add(1, "hour").isBefore(dayjs());
      lastSeen = dayjs();
      if (state !== "active" || !wasLongAway || lastSeen.isSame(day, "day")) return;
      day = lastSeen;
      emit("NewDay");
    });
  }, []);
}
