/** What a promise gives; nothing when it takes longer than that. */
export const within = <Answer>(ms: number, promise: Promise<Answer>) =>
  new Promise<Answer | undefined>((resolve, reject) => {
    const alarm = setTimeout(() => resolve(undefined), ms);
    promise.then(resolve, reject).finally(() => clearTimeout(alarm));
  });

/** How long a start or a login waits for a service that it can do without. */
export const SIDE_SERVICE_MS = 3000;
