/** A machine that does much else may upset what waits for time to pass. `npm test` names what needed it, and why. */
jest.retryTimes(process.env.CI ? 1 : 0, { logErrorsBeforeRetry: true });
