const ITEM = "login-changed-at";

/** Tells the browser's other tabs that the login which they all share has changed. */
export const tellOtherTabs = () => localStorage.setItem(ITEM, String(Date.now()));

export const onOtherTab = (listener: () => void) =>
  addEventListener("storage", ({ key }) => {
    if (key === ITEM) listener();
  });

/** Runs `work` in one tab at a time: the others wait for its end. */
export const oneTabAtATime = <Result>(name: string, work: () => Promise<Result>) => navigator.locks.request(name, work);
