const ITEM = "login-changed-at";

/** Tells the browser's other tabs that the login which they all share has changed. */
export const tellOtherTabs = () => localStorage.setItem(ITEM, String(Date.now()));

export const onOtherTab = (listener: () => void) =>
  addEventListener("storage", ({ key }) => {
    if (key === ITEM) listener();
  });

/** Longer than any call takes. */
const LONGEST_TURN_MS = 40_000;

/** Runs `work` in one tab at a time: the others wait for its end, but not for a tab that the browser has put to sleep. */
export function oneTabAtATime<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  const waiting = new AbortController();
  setTimeout(() => waiting.abort(), LONGEST_TURN_MS);
  let isOurTurn = false;
  const run = () => {
    isOurTurn = true;
    return work();
  };
  return navigator.locks.request(name, { signal: waiting.signal }, run).catch((failure) => {
    if (isOurTurn) throw failure;
    return work();
  });
}
