import { useLayoutEffect, useRef, useState } from "react";

/**
 * Gives a function that never changes and calls the latest `action`, so whoever gets it as a property need not be drawn
 * again. The rows of long lists use it, which are handed from one entry to the next while the list scrolls.
 */
export function useStableCallback<Arguments extends unknown[], Result>(action: (...args: Arguments) => Result) {
  const latest = useRef(action);
  useLayoutEffect(() => {
    latest.current = action;
  });
  const [callback] = useState(
    () =>
      (...args: Arguments) =>
        latest.current(...args),
  );
  return callback;
}
