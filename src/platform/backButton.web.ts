const handlers: (() => boolean)[] = [];

/** Taps add so many steps back at most. Browsers keep some fifty entries, also of the pages before the app. */
const MOST_STEPS = 20;

/** How many entries of the app's own lie below this one in the browser's history. */
const stepsBelow = (): number => history.state?.stepsBelow ?? 0;

/** The same for the entry that the app was at last. The browser's forward button leads to a higher one. */
let lastStep = 0;

/** At how many entries taps stop to add more. After a page in a frame they begin anew. */
const mostSteps = (): number => history.state?.mostSteps ?? MOST_STEPS;

/** Grows with each step that is added or taken. */
let moves = 0;

/** Adds an entry to the browser's history, for its back button to remove. */
function addStep() {
  moves++;
  lastStep = stepsBelow() + 1;
  history.pushState({ stepsBelow: lastStep, mostSteps: mostSteps() }, "");
}

/**
 * Each tap adds the step back that may follow it. Entries that a page adds without one are passed over by the back
 * buttons of all browsers, which then leave the app.
 */
function onTap() {
  if (stepsBelow() < mostSteps()) addStep();
}

function onStepTaken() {
  moves++;
  const isForward = stepsBelow() > lastStep;
  lastStep = stepsBelow();
  // The forward button has nothing to bring back.
  if (isForward || handlers.toReversed().some((handler) => handler())) return;
  // One by one to the app's first entry and the page before it, as the browser may have dropped the oldest of them. If
  // there is no page before, the next step back ends the tab.
  history.back();
}

/** Asks the handler when the browser goes back, the last added first. True means that the step is used up. */
export function onBackButton(handler: () => boolean) {
  if (handlers.length === 0) {
    lastStep = stepsBelow();
    window.addEventListener("popstate", onStepTaken);
    window.addEventListener("click", onTap, true);
  }
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    if (handlers.length > 0) return;
    window.removeEventListener("popstate", onStepTaken);
    window.removeEventListener("click", onTap, true);
  };
}

/**
 * The pages visited in a frame stay in the browser's history when the frame has gone. A step on top of them keeps the
 * next press of the back button from stepping through them, with nothing to see.
 */
export function coverFramePages() {
  const movesBefore = moves;
  // The steps that lead to what is opened later have to lie on top of these pages, too.
  history.replaceState({ stepsBelow: stepsBelow(), mostSteps: stepsBelow() + MOST_STEPS }, "");
  return () => {
    // Otherwise a tap has added that step, or the back button has closed the frame. Chrome passes over all steps of the
    // app if one is added between the back button and the next tap.
    if (moves === movesBefore) addStep();
  };
}
