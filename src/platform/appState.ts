import { AppState } from "react-native";

/** "active", "inactive", "background" or "unknown". */
export const currentAppState = (): string => AppState.currentState ?? "unknown";

export function onAppStateChange(listener: (state: string) => void) {
  const subscription = AppState.addEventListener("change", listener);
  return () => subscription.remove();
}
