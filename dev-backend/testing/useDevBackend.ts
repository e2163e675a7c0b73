import { createBackend } from "../createBackend.ts";

/** Rejects when the caller gives up, as a request does after its timeout. */
const givenUp = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => signal.addEventListener("abort", () => reject(signal.reason)));

/**
 * Lets the chain's services answer the app's `fetch`, without a network, for all tests of the file or of the `describe`
 * around it. Each test begins with a fresh world.
 */
export function useDevBackend() {
  const backend = createBackend();
  const realFetch = globalThis.fetch;

  beforeEach(() => {
    backend.reset();
    globalThis.fetch = (input, init) => {
      const answer = backend.fetch(input, init);
      return init?.signal ? Promise.race([answer, givenUp(init.signal)]) : answer;
    };
  });
  afterEach(() => {
    globalThis.fetch = realFetch;
  });

  return backend;
}
