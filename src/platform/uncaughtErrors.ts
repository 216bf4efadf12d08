import type { UncaughtErrors } from "@/platform/types";

type ScriptHandler = Parameters<UncaughtErrors["onScriptError"]>[0];
type NativeHandler = Parameters<UncaughtErrors["onNativeError"]>[0];

let scriptHandler: ScriptHandler | undefined;
let nativeHandler: NativeHandler | undefined;

/** An error that nobody caught, in the app's own code or in the phone's. */
export const raiseScriptError: ScriptHandler = (error, isFatal) => scriptHandler?.(error, isFatal);
export const raiseNativeError: NativeHandler = message => nativeHandler?.(message);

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
  onNativeError: handler => {
    nativeHandler = handler;
  }
};
