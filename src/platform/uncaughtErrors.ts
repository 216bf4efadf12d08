import type { UncaughtErrors } from "@/platform/types";

type ScriptHandler = Parameters<UncaughtErrors["onScriptError"]>[0];

let scriptHandler: ScriptHandler | undefined;

/** An error that nobody caught. */
export const raiseScriptError: ScriptHandler = (error, isFatal) => scriptHandler?.(error, isFatal);

const listenToBrowser = () =>
  window.addEventListener("error", event => {
    // a script or picture that failed to load carries no error
    if (event.error) {
      raiseScriptError(event.error, true);
    }
  });

export const uncaughtErrors: UncaughtErrors = {
  onScriptError: handler => {
    if (!scriptHandler && typeof document !== "undefined") {
      listenToBrowser();
    }
    scriptHandler = handler;
  },
  // no native code runs in a browser
  onNativeError: () => undefined
};
