let questions: Promise<unknown> = Promise.resolve();

/** The questions of a start come one after the other, and nothing else may cover them. */
export function askStartQuestions(running: Promise<unknown>) {
  questions = running.catch(() => {});
}

/** For what has a word of its own to say after them. */
export const startQuestionsAnswered = () => questions;
