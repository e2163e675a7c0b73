// In CI a failed journey is tried once more, so that a single odd failure does not stop the build. It is still logged.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });
