/** What a promise gives; nothing when it takes longer than that. */
export const within = <Answer>(ms: number, promise: Promise<Answer>) =>
  new Promise<Answer | undefined>((resolve, reject) => {
    const alarm = setTimeout(() => resolve(undefined), ms);
    promise.then(resolve, reject).finally(() => clearTimeout(alarm));
  });

/** How long anybody waits for a service that they can do without. */
export const SIDE_SERVICE_MS = 3000;
