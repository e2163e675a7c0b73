import { routeInFront } from "./navigationRef";

const DOUBLE_PRESS_MS = 300;
/** How far apart the two presses may be, in points. */
const NEAR = 20;

type Press = {
  timeStamp: number;
  nativeEvent: { pageX: number; pageY: number; pointerType?: string; detail?: number };
};

let last = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0, route: "" };

/**
 * Whether a press is the second half of a double press whose first half has already opened or closed a screen. What is
 * under the finger now was not meant then. Keys and screen readers press without a position, and never count.
 */
export function isMeantForLastRoute(press?: Press): boolean {
  const { pageX: x = 0, pageY: y = 0, pointerType, detail = 1 } = press?.nativeEvent ?? {};
  if (!press || (!x && !y)) return false;
  const at = press.timeStamp;
  const route = routeInFront()?.key ?? "";
  // The browser counts the clicks of a mouse itself, as fast as its owner has set it.
  const isDouble =
    pointerType === "mouse" ? detail > 1 : at - last.at < DOUBLE_PRESS_MS && Math.hypot(x - last.x, y - last.y) < NEAR;
  if (isDouble && route !== last.route) return true;
  last = { at, x, y, route };
  return false;
}
