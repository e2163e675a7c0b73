import { useState } from "react";

/**
 * Counts how often a value has changed, for use as a `key` that starts a view afresh. A screen that is open already
 * gets new parameters when somebody opens it again.
 */
export function useTurn(value: unknown) {
  const [held, setHeld] = useState({ value, turn: 0 });
  if (held.value === value) return held.turn;
  setHeld({ value, turn: held.turn + 1 });
  return held.turn + 1;
}
