// A build does not stop for one odd failure, but tells it.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });
