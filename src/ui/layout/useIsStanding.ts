import { useEffect, useState } from "react";

/**
 * Whether a widget has been on the screen for a frame. What is costly to draw waits for that, so that the page stands at
 * once; it needs its place from the beginning.
 */
export function useIsStanding() {
  const [isStanding, setIsStanding] = useState(false);
  useEffect(() => setIsStanding(true), []);
  return isStanding;
}
