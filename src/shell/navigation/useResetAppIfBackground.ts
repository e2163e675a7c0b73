import { useEffect } from "react";
import { dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { emit } from "#/core/navigation/eventBus";
import { navigate } from "#/core/navigation/navigationRef";
import { restartApp } from "#/platform/appControl";
import { isDayOver, noteUse, onAppStateChange, timeAway } from "#/platform/appState";

const HOUR_MS = 3_600_000;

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
    noteUse();
    let day = dayjs();
    return onAppStateChange((state) => {
      if (state === "active" && isDayOver()) return closeModalsAndRestart();
      const wasLongAway = timeAway() > HOUR_MS;
      noteUse();
      if (state !== "active" || !wasLongAway || day.isSame(dayjs(), "day")) return;
      day = dayjs();
      emit("NewDay");
    });
  }, []);
}
