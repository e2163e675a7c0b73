// A browser on a busy machine can come too late for one step: a journey has three tries, and each failure is told.
jest.retryTimes(2, { logErrorsBeforeRetry: true });
