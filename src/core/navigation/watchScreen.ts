import { routeInFront } from "./navigationRef";

/**
 * Remembers which screen is in front. The function returned tells whether it still is. For a tap that has to load
 * something before it opens a screen: that screen must not cover another one opened meanwhile, nor open twice.
 */
export function watchScreen() {
  const key = routeInFront()?.key;
  return () => routeInFront()?.key === key;
}
