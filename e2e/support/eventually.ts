import { setTimeout as pause } from "node:timers/promises";

/** No journey that passes waits so long: the machine may be as busy as it likes. */
export const LIMIT_MS = 60_000;

/** Waits until an expectation holds, for what the app does a moment after a tap and no screen tells. */
export async function eventually(expectation: () => unknown): Promise<void> {
  for (const end = Date.now() + LIMIT_MS; ; await pause(50)) {
    try {
      await expectation();
      return;
    } catch (failure) {
      if (Date.now() > end) throw failure;
    }
  }
}
