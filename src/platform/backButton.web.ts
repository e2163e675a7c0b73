const handlers: (() => boolean)[] = [];

/** How long the browser may take to leave the app. */
const LEAVING_MS = 500;

/** One page more in the browser's history, for its back button to take away. */
const addPage = () => history.pushState({ isForBackButton: true }, "");

function needPage() {
  if (!history.state?.isForBackButton) addPage();
}

function onPageTaken() {
  // Always a new one: below may lie the pages of a frame that has closed, which the browser takes away without a word.
  if (handlers.toReversed().some((handler) => handler())) return addPage();
  history.back();
  // With nothing before it the app stays, and must hear of the next step.
  setTimeout(needPage, LEAVING_MS);
}

/** Asks the handler when the browser goes back, the last added first. True means that the step is used up. */
export function onBackButton(handler: () => boolean) {
  if (handlers.length === 0) {
    needPage();
    window.addEventListener("popstate", onPageTaken);
    // Who comes back by the browser's forward button finds the app as it was, without that page.
    window.addEventListener("pageshow", needPage);
  }
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    if (handlers.length > 0) return;
    window.removeEventListener("popstate", onPageTaken);
    window.removeEventListener("pageshow", needPage);
  };
}
