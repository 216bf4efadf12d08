import type { UncaughtErrors } from "@/platform/types";

export const uncaughtErrors: UncaughtErrors = {
  onScriptError: handler => {
    const developerHandler = __DEV__ ? ErrorUtils.getGlobalHandler() : undefined;
    ErrorUtils.setGlobalHandler((error, isFatal = false) => {
      handler(error, isFatal);
      // in a release the system's own handler would end the app before the citizen can read why
      developerHandler?.(error, isFatal);
    });
  },
  // native crashes end the process at once: crash reporting sends them at the next start
  onNativeError: () => undefined
};
