import { setTimeout as pause } from "node:timers/promises";

/** Far longer than any passing journey waits, so that a busy machine fails none. */
export const LIMIT_MS = 60_000;

/** Waits until an expectation holds. For what the app does shortly after a tap, without showing it. */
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
