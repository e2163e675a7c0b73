import { type ReactNode, startTransition, useEffect, useState } from "react";

/**
 * Whether a widget has been on the screen for a frame. What is costly to draw waits for that, so that the page stands at
 * once; it needs its place from the beginning.
 */
export function useIsStanding() {
  const [isStanding, setIsStanding] = useState(false);
  useEffect(() => startTransition(() => setIsStanding(true)), []);
  return isStanding;
}

/** The lower part of a page, which nobody sees at first: its top can be used without waiting for it. */
export const OnceStanding = ({ children }: { children: ReactNode }) => useIsStanding() && children;
