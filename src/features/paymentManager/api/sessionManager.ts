/** Keeps the token that the payment manager asks for, and has it renewed when a request finds none. */
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { MaxRetries, NothingDoneError } from "@/core/http/fetch";
import type { DecodedResponse } from "@/core/http/request";
import { createLock } from "@/core/lock";
import { timeoutPromise } from "@/core/timers";

/** before another try for a token */
const PAUSE_MS = 8000;

/** `refreshSession` gives a new token, or nothing. `maxRetries`: attempts after the first one. */
export const createSessionManager = (
  refreshSession: () => Promise<string | undefined>,
  maxRetries = 0
) => {
  const exclusively = createLock();
  let token: string | undefined;
  let isSessionEnabled = true;
  /** because there is no token, not only to get a newer one */
  let isRefreshing = false;

  /** Gives the token held afterwards. */
  const exclusiveTokenUpdate = async (force = false) => {
    isRefreshing = token === undefined;
    await exclusively(async () => {
      if (token === undefined || force) {
        try {
          token = await refreshSession();
        } catch {
          token = undefined;
        }
      }
      isRefreshing = false;
    });
    return token;
  };

  /** Gives a newer token, if there is one or one is on its way. */
  const dropToken = (refused: string) =>
    exclusively(async () => {
      token = token === refused ? undefined : token;
      return token;
    });

  const checkEnabled = () => {
    if (!isSessionEnabled) {
      throw new Error("cant perform any requests cause the session is not enabled");
    }
  };

  return {
    get: () => token,
    /** For a web page that logs in with it. */
    getNewToken: async () => {
      for (let attempt = 0; ; attempt++) {
        const renewed = await exclusiveTokenUpdate(true);
        if (renewed !== undefined || attempt >= maxRetries) {
          return renewed;
        }
        await timeoutPromise(PAUSE_MS);
      }
    },
    /** Without a session every request fails before it leaves the app. */
    setSessionEnabled: (isEnabled: boolean) => {
      isSessionEnabled = isEnabled;
      // a token that is being fetched is dropped as well
      return exclusively(async () => {
        token = isEnabled ? token : undefined;
      });
    },
    /**
     * After a refusal nothing was done: the request goes out once more, with a new token. Rejects with a
     * `NothingDoneError` when that is refused too, when there is no token, or when another request is having the first
     * one fetched. One that `insists` waits for that, and has a second try for a token.
     */
    withRefresh:
      <R extends DecodedResponse>(
        ask: (token: string) => Promise<t.Validation<R>>,
        insists = false
      ) =>
      async (): Promise<t.Validation<R>> => {
        let retries = insists ? Math.max(maxRetries, 1) : maxRetries;
        let isRefused = false;
        for (let attempt = 0; attempt <= retries; attempt++) {
          checkEnabled();
          if (isRefreshing && !insists && !isRefused) {
            break;
          }
          let held = await exclusiveTokenUpdate();
          checkEnabled();
          if (held === undefined) {
            if (isRefused) {
              break;
            }
            await timeoutPromise(PAUSE_MS);
          }
          while (held !== undefined) {
            const answer = await ask(held);
            if (E.isLeft(answer) || answer.right.status !== 401) {
              return answer;
            }
            retries = isRefused ? retries : Math.max(retries, attempt + 1);
            isRefused = true;
            held = await dropToken(held);
            checkEnabled();
          }
        }
        throw new NothingDoneError(MaxRetries);
      }
  };
};
export type SessionManager = ReturnType<typeof createSessionManager>;
