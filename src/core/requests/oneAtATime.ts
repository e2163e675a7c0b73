/** Callers who come while `run` is under way wait for its end in place of starting it again. */
export function oneAtATime<Args extends unknown[], Result>(run: (...args: Args) => Promise<Result>) {
  let running: Promise<Result> | undefined;
  return (...args: Args) => {
    running ??= run(...args).finally(() => {
      running = undefined;
    });
    return running;
  };
}
