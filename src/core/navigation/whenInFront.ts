import { endBackPause } from "./navigationRef";
import type { RouteHandle } from "./RootParamList";

/**
 * Runs what closes a route: at once, or when the dialog above it has gone. Closing takes away the route in front,
 * whichever that is. Nothing happens to a route that the member has closed meanwhile.
 */
export function whenInFront(navigation: RouteHandle, close: () => void): void {
  function run() {
    endBackPause();
    close();
  }
  if (navigation.isFocused()) {
    run();
    return;
  }
  const stopListening = navigation.addListener("focus", () => {
    stopListening();
    run();
  });
}
