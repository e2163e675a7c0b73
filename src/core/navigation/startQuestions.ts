import { EScreenConstants } from "./EScreenConstants";
import { isRouteActive, navigationRef } from "./navigationRef";

let questions: Promise<unknown> = Promise.resolve();

/** The questions of a start come one after the other, and nothing else may cover them. */
export function askStartQuestions(running: Promise<unknown>) {
  questions = running.catch(() => {});
}

/** For what has a word of its own to say after them. */
export const startQuestionsAnswered = () => questions;

export const areHomeTabsInFront = () => isRouteActive(EScreenConstants.HOME_TAB_STACK);

/** Waits until no screen or dialog lies over the home tabs: what comes unasked must not cover what somebody opened. */
export function homeTabsInFront(): Promise<void> {
  if (areHomeTabsInFront()) return Promise.resolve();
  return new Promise((resolve) => {
    const stopListening = navigationRef.addListener("state", () => {
      if (!areHomeTabsInFront()) return;
      stopListening();
      resolve();
    });
  });
}
