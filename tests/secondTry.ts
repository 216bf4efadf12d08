/** Only where `CI` is set: `npm test` names there what needed it, and why. Elsewhere each failure counts. */
jest.retryTimes(process.env.CI ? 1 : 0, { logErrorsBeforeRetry: true });
