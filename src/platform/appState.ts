import { AppState } from "react-native";

/** "active", "inactive", "background" or "unknown". */
export const currentAppState = (): string => AppState.currentState ?? "unknown";

export function onAppStateChange(listener: (state: string) => void) {
  const subscription = AppState.addEventListener("change", listener);
  return () => subscription.remove();
}

/** Ends once the app is in front. */
export const untilInFront = () =>
  new Promise<void>((resolve) => {
    if (currentAppState() !== "background") return resolve();
    const stop = onAppStateChange((state) => {
      if (state !== "active") return;
      stop();
      resolve();
    });
  });

let lastUse = Date.now();

export function noteUse() {
  lastUse = Date.now();
}

/** How long ago the app was last used. */
export const timeAway = () => Date.now() - lastUse;

/** Whether the app was last used more than a day ago. It restarts then as soon as it is in front. */
export function isDayOver() {
  const nextDay = new Date(lastUse);
  return nextDay.setDate(nextDay.getDate() + 1) < Date.now();
}
