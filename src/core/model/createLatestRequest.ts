/** For requests that overlap, such as searches while somebody types: only the answer to the latest one counts. */
export function createLatestRequest() {
  let latest = 0;
  return {
    /** Begins a request and outdates all earlier ones. The function returned tells whether it is still the latest. */
    ask() {
      latest += 1;
      const own = latest;
      return () => own === latest;
    },
  };
}
