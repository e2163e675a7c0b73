/** Counts questions, so that only the answer to the latest one is heard. */
export function createLatest() {
  let latest = 0;
  return {
    /** Puts earlier questions out of date, and gives what tells whether this one still is the latest. */
    ask() {
      latest += 1;
      const own = latest;
      return () => own === latest;
    },
  };
}
