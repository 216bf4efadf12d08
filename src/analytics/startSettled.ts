import { timeoutPromise } from "@/core/timers";

const START_MS = 3000;

let settled: Promise<void> | undefined;

/** The outside services' libraries are larger than all the app shows first: they load when the start is over. */
export const startSettled = () => {
  settled ??= timeoutPromise(START_MS);
  return settled;
};
