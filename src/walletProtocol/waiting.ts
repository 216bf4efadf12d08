import { timeoutPromise } from "@/core/timers";

const INTERVAL_MS = 250;
/** back from another app, the time may be over just before that app's answer comes in */
const GRACE_MS = 2000;

/** Waits until the condition holds, or the seconds are over: then it ends all the same. */
export const until = async (condition: () => boolean, seconds: number): Promise<void> => {
  for (const ms of [seconds * 1000, GRACE_MS]) {
    const end = Date.now() + ms;
    while (!condition() && Date.now() < end) {
      await timeoutPromise(INTERVAL_MS);
    }
  }
};

/** `listen` completes with "OPERATION_ABORTED" once the signal fires, also when it already has. */
export const createAbortPromiseFromSignal = (signal: AbortSignal) => {
  let stop: () => void = () => undefined;
  return {
    listen: () =>
      new Promise<"OPERATION_ABORTED">(resolve => {
        const onAbort = () => resolve("OPERATION_ABORTED");
        if (signal.aborted) {
          onAbort();
        } else {
          signal.addEventListener("abort", onAbort);
          stop = () => signal.removeEventListener("abort", onAbort);
        }
      }),
    remove: () => stop()
  };
};
