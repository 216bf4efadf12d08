import { timeoutPromise } from "@/core/timers";

/** leaves time for what the first screen draws next, such as the prompt for the unlock code */
const PAUSE_MS = 1000;
/** a start that never comes to a screen must be reported, too */
const LONGEST_START_MS = 15_000;

let end: () => void;
const ended = new Promise<void>(resolve => {
  end = resolve;
});

/** The citizen has a screen to use, or will get none. */
export const startIsOver = () => end();

let settled: Promise<unknown> | undefined;

/** The outside services' libraries are larger than all the app shows first: they load when the start is over. */
export const startSettled = () => {
  settled ??= Promise.race([
    ended.then(() => timeoutPromise(PAUSE_MS)),
    timeoutPromise(LONGEST_START_MS)
  ]);
  return settled;
};
