/** The promise's value, or undefined when it takes longer than `ms`. */
export const within = <Answer>(ms: number, promise: Promise<Answer>) =>
  new Promise<Answer | undefined>((resolve, reject) => {
    const alarm = setTimeout(() => resolve(undefined), ms);
    promise.then(resolve, reject).finally(() => clearTimeout(alarm));
  });

/** How long the app waits for a service that it can do without. */
export const SIDE_SERVICE_MS = 3000;
