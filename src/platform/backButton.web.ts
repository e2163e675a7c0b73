const handlers: (() => boolean)[] = [];

/** How long the browser may take to leave the app. */
const LEAVING_MS = 500;

/** So many steps back in a row lead through the app. */
const MOST_STEPS = 20;

/** How many entries of the app's own lie below this one in the browser's history. */
const stepsBelow = (): number => history.state?.stepsBelow ?? 0;

/** When the browser's current entry was added. Those that its forward button leads to are newer. */
const addedAt = (): number => history.state?.addedAt ?? 0;
let lastAddedAt = 0;

/** Adds an entry to the browser's history, for its back button to remove. */
function addStep() {
  lastAddedAt = Date.now();
  history.pushState({ stepsBelow: stepsBelow() + 1, addedAt: lastAddedAt }, "");
}

/**
 * Each tap adds a step: the back buttons of Safari and Firefox pass over entries that a page has added by itself, or on
 * which nobody has tapped, and would leave the app.
 */
function onTap() {
  if (stepsBelow() < MOST_STEPS) addStep();
}

function needStep() {
  lastAddedAt = addedAt();
  if (stepsBelow() === 0) addStep();
}

function onStepTaken() {
  // The forward button has nothing to bring back.
  if (addedAt() > lastAddedAt) return needStep();
  if (handlers.toReversed().some((handler) => handler())) return needStep();
  history.go(-1 - stepsBelow());
  // If there was no page before the app, it stays open, and needs an entry to hear of the next step back.
  setTimeout(needStep, LEAVING_MS);
}

/** Asks the handler when the browser goes back, the last added first. True means that the step is used up. */
export function onBackButton(handler: () => boolean) {
  if (handlers.length === 0) {
    needStep();
    window.addEventListener("popstate", onStepTaken);
    window.addEventListener("click", onTap, true);
    // The browser's forward button brings back the app as it was, but without that entry.
    window.addEventListener("pageshow", needStep);
  }
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    if (handlers.length > 0) return;
    window.removeEventListener("popstate", onStepTaken);
    window.removeEventListener("click", onTap, true);
    window.removeEventListener("pageshow", needStep);
  };
}
