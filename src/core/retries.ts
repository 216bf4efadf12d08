import { isOffline } from "./offline";

const PAUSE_MS = 10_000;
const TRIES = 3;

/**
 * When to ask again for what has failed: a few times after each return of the citizen or the network, which may be
 * weak at first. A backend that has just refused is left in peace for a while. What failed without a network is asked
 * for as soon as there is one.
 */
export const createRetries = () => {
  let hasFailed = false;
  let triesLeft = 0;
  let restsUntil = 0;
  let ask: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const again = () => {
    triesLeft--;
    ask?.();
  };
  const plan = () => {
    clearTimeout(timer);
    if (!hasFailed || triesLeft === 0) {
      return;
    }
    // a clock that was set back doesn't make it longer
    const pause = Math.min(restsUntil - Date.now(), PAUSE_MS);
    if (pause > 0) {
      timer = setTimeout(again, pause);
    } else {
      again();
    }
  };

  return {
    /** how the last request stands: one under way hasn't failed */
    tell: (hasFailedNow: boolean) => {
      hasFailed = hasFailedNow;
      if (!hasFailed) {
        clearTimeout(timer);
        return;
      }
      restsUntil = Date.now() + PAUSE_MS;
      void isOffline().then(isIt => {
        if (isIt) {
          restsUntil = 0;
        } else {
          plan();
        }
      });
    },
    /** The citizen or the network is back. Gives whether there is a failure to be mended. */
    begin: (askAgain: () => void) => {
      ask = askAgain;
      triesLeft = TRIES;
      plan();
      return hasFailed;
    },
    end: () => {
      triesLeft = 0;
      clearTimeout(timer);
    }
  };
};

export type Retries = ReturnType<typeof createRetries>;
