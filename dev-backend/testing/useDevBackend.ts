import { createBackend } from "../createBackend.ts";

/** Rejects once the caller gives up, as a request does that runs out of time. */
const givenUp = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => signal.addEventListener("abort", () => reject(signal.reason)));

/**
 * Answers the app's `fetch` by the chain's services, in process, for all tests of the file or `describe` around it.
 * Each test begins with the world at its start.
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
