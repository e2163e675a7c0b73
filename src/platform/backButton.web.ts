const handlers: (() => boolean)[] = [];

/** One page more in the browser's history, for its back button to take away. */
const addPage = () => history.pushState(null, "");

function onPageTaken() {
  if (handlers.toReversed().some((handler) => handler())) addPage();
  else history.back();
}

/** Asks the handler when the browser goes back, the last added first. True means that the step is used up. */
export function onBackButton(handler: () => boolean) {
  if (handlers.length === 0) {
    addPage();
    window.addEventListener("popstate", onPageTaken);
  }
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    if (handlers.length === 0) window.removeEventListener("popstate", onPageTaken);
  };
}
