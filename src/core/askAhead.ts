import * as E from "fp-ts/Either";
import { msSince } from "./dates";
import { withTimeout } from "./timers";

const HOLDS_MS = 60_000;
/** Most answers take less: one that is later may have got lost. */
const LATE_MS = 2000;

/**
 * Asks now for what is wanted later. The first call gets this early answer, unless it has failed or grown old by then.
 * If it is late, a second request races it. Further calls ask anew.
 */
export const askAhead = <T>(ask: () => Promise<T>): (() => Promise<T>) => {
  const askedAt = Date.now();
  let ahead: Promise<T> | undefined = ask();
  const forget = () => {
    ahead = undefined;
  };
  ahead.catch(forget);
  return async () => {
    const age = msSince(askedAt);
    const answer = age < HOLDS_MS ? ahead : undefined;
    forget();
    if (!answer) {
      return ask();
    }
    const early = await withTimeout(answer, Math.max(0, LATE_MS - age));
    if (E.isRight(early)) {
      return early.right;
    }
    const another = ask();
    return Promise.race([answer.catch(() => another), another]);
  };
};
