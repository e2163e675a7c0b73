/** For questions that overlap, such as searches while somebody types: only the answer to the latest one counts. */
export function createLatest() {
  let latest = 0;
  return {
    /** Begins a question and outdates all earlier ones. The function returned tells whether it is still the latest. */
    ask() {
      latest += 1;
      const own = latest;
      return () => own === latest;
    },
  };
}
