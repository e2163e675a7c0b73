import { EScreenConstants } from "./EScreenConstants";
import { isRouteActive, navigationRef } from "./navigationRef";

let questions: Promise<unknown> = Promise.resolve();

/** Takes note of the questions that a start asks, one after the other. Nothing else may cover them. */
export function askStartQuestions(running: Promise<unknown>) {
  questions = running.catch(() => {});
}

/** Settles once they are all answered. Whoever wants to show a dialog of their own waits for this. */
export const startQuestionsAnswered = () => questions;

export const areHomeTabsInFront = () => isRouteActive(EScreenConstants.HOME_TAB_STACK);

/** Waits until nothing lies over the home tabs: a dialog that nobody asked for must not cover what somebody opened. */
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
