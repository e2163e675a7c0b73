import { useLayoutEffect, useRef, useState } from "react";

/**
 * Gives a function that stays the same and does what the latest one does: what it is handed to need not be drawn again.
 * Rows of long lists use it, which are handed from one entry to the next while the list moves.
 */
export function useSteady<Arguments extends unknown[], Result>(action: (...args: Arguments) => Result) {
  const latest = useRef(action);
  useLayoutEffect(() => {
    latest.current = action;
  });
  const [steady] = useState(
    () =>
      (...args: Arguments) =>
        latest.current(...args),
  );
  return steady;
}
