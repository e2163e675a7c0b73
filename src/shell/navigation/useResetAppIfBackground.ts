import { useEffect } from "react";
import { dayjs } from "#/core/model/dayjs";
import { restartApp } from "#/platform/appControl";
import { onAppStateChange } from "#/platform/appState";

/** Starts the app anew when it comes back more than a day after it was last used. */
export function useResetAppIfBackground() {
  useEffect(() => {
    let lastSeen = dayjs();
    return onAppStateChange((state) => {
      if (state === "active" && lastSeen.add(1, "day").isBefore(dayjs())) restartApp();
      else lastSeen = dayjs();
    });
  }, []);
}
