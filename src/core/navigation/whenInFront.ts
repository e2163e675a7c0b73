import { endBackPause } from "./navigationRef";
import type { RouteHandle } from "./RootParamList";

/**
 * Runs `close` as soon as its route is in front: at once, or when whatever lies above it has gone. Going back earlier
 * could close another route. If the member has closed the route meanwhile, nothing happens.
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
