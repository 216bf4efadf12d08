import { msSince } from "./dates";

const HOLDS_MS = 60_000;

/** Asks now what is wanted later: for the first call, unless that has failed or grown old by then. Others ask anew. */
export const askAhead = <T>(ask: () => Promise<T>): (() => Promise<T>) => {
  const askedAt = Date.now();
  let ahead: Promise<T> | undefined = ask();
  const forget = () => {
    ahead = undefined;
  };
  ahead.catch(forget);
  return () => {
    const answer = msSince(askedAt) < HOLDS_MS ? ahead : undefined;
    forget();
    return answer ?? ask();
  };
};
