import { type ReactNode, startTransition, useEffect, useState } from "react";

/**
 * False in a widget's first frame. Whatever takes long to draw waits for it, so that the page appears at once. Keep its
 * place free from the beginning, or the page jumps.
 */
export function useAfterFirstFrame() {
  const [isPast, setIsPast] = useState(false);
  useEffect(() => startTransition(() => setIsPast(true)), []);
  return isPast;
}

/** For the lower part of a page, which nobody sees at first: the top can be used without waiting for it. */
export const AfterFirstFrame = ({ children }: { children: ReactNode }) => useAfterFirstFrame() && children;
