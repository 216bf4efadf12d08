import * as E from "fp-ts/Either";
import { msSince } from "./dates";
import { withTimeout } from "./timers";

const HOLDS_MS = 60_000;
/** Most answers are there by then: one that isn't may have got lost. */
const LATE_MS = 2000;

/**
 * Asks now what is wanted later: for the first call, unless that has failed or grown old by then. One that is late by
 * then is raced by another. Further calls ask anew.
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
