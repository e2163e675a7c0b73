import { useState } from "react";

/**
 * Counts how often a value has changed, for use as a `key` that starts a view afresh. A screen that is open already
 * gets new parameters when somebody opens it again.
 */
export function useChangeCount(value: unknown) {
  const [held, setHeld] = useState({ value, count: 0 });
  if (held.value === value) return held.count;
  setHeld({ value, count: held.count + 1 });
  return held.count + 1;
}
