import { routeInFront } from "./navigationRef";

/**
 * Tells later whether the screen that is in front now still is. What a tap has looked up slowly opens over no other one,
 * nor twice.
 */
export function watchScreen() {
  const key = routeInFront()?.key;
  return () => routeInFront()?.key === key;
}
