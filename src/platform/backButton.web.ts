const handlers: (() => boolean)[] = [];

/** How long the browser may take to leave the app. */
const LEAVING_MS = 500;

/** Adds an entry to the browser's history, for its back button to remove. */
const addPage = () => history.pushState({ isForBackButton: true }, "");

function needPage() {
  if (!history.state?.isForBackButton) addPage();
}

function onPageTaken() {
  // Always a new entry: below it may lie those of a frame that has closed, which the browser removes without an event.
  if (handlers.toReversed().some((handler) => handler())) return addPage();
  history.back();
  // If there was no page before the app, it stays open, and needs an entry to hear of the next step back.
  setTimeout(needPage, LEAVING_MS);
}

/** Asks the handler when the browser goes back, the last added first. True means that the step is used up. */
export function onBackButton(handler: () => boolean) {
  if (handlers.length === 0) {
    needPage();
    window.addEventListener("popstate", onPageTaken);
    // The browser's forward button brings back the app as it was, but without that entry.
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
