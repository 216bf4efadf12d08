/**
 * How workers outlast the renewal of an expired session. An answer 401 counts only for the token that holds, and says
 * that nothing was done: when that one is refused, the session is handed over, and the request waits where it stands.
 */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { call, cancelled, put, race, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import { isDeepEqual } from "@/core/equality";
import type { DecodedResponse } from "@/core/http/request";
import { handleSessionExpiredSaga } from "@/session/saga/sessionExpired";
import type { Session } from "@/session/session";
import { loggedOutWithIdpAuthSelector } from "@/session/store/authentication";
import { checkCurrentSession } from "@/session/store/authenticationActions";
import {
  refreshSessionToken,
  refreshTokenNoPinError,
  refreshTokenTransientError,
  savePendingAction
} from "@/session/store/tokenRefreshActions";

/** Asks anew each time that it is called, with the token of that moment. */
export type Ask<R extends DecodedResponse> = () => Promise<t.Validation<R>>;

export const isUnauthorized = (result: E.Either<unknown, { readonly status: number }>) =>
  E.isRight(result) && result.right.status === 401;

function* untilRenewalEnds(session: Session) {
  while (session.renewal) {
    const { renewal } = session;
    yield* call(() => renewal);
  }
}

/** For callers that deal with a refused session themselves: waits only for a renewal that is already under way. */
export function* askWithCurrentToken<R extends DecodedResponse>(session: Session, ask: Ask<R>) {
  while (true) {
    const token = session.token();
    const answer = yield* call(ask);
    if (!isUnauthorized(answer)) {
      return answer;
    }
    yield* untilRenewalEnds(session);
    if (session.token() === token) {
      return answer;
    }
  }
}

/**
 * For the `finally` of a worker: if it was cancelled, keeps these actions for the next login, unless the citizen has
 * ended the session themselves. Needs `yield*`: inside a `call`, `cancelled()` is false.
 */
export function* keepForNextLogin(undone: Iterable<Action>) {
  if ((yield* cancelled()) && (yield* select(loggedOutWithIdpAuthSelector))) {
    for (const pendingAction of undone) {
      yield* put(savePendingAction({ pendingAction }));
    }
  }
}

/**
 * Hands a refused session over. `repeat` outlasts a renewal that fails: it waits for a later one, or until the citizen
 * asks for the same again, which hands the session over once more.
 */
function* untilRenewed(session: Session, { repeat, endsWithSession }: AfterRenewal) {
  const token = session.token();
  try {
    do {
      if (!session.renewal) {
        yield* call(handleSessionExpiredSaga);
      }
      yield* untilRenewalEnds(session);
      if (repeat && session.token() === token) {
        yield* take(
          (action: Action) =>
            refreshSessionToken.success.match(action) || isDeepEqual(action, repeat)
        );
      }
    } while (repeat && session.token() === token);
  } finally {
    if (repeat && !endsWithSession) {
      yield* keepForNextLogin([repeat]);
    }
  }
}

export interface AfterRenewal {
  /**
   * The action that asked, for what is wanted however late. It waits for the session where others fail with the
   * renewal, and is dispatched again if the citizen has to log in anew meanwhile. Nothing of a payment has it. It must
   * not wait beside an equal one: their worker follows the latest, or is `sharingAnswers`.
   */
  readonly repeat?: Action;
  /** What `repeat` belongs to doesn't outlast the session: who logs in anew begins anew. */
  readonly endsWithSession?: boolean;
  /** What was refused isn't sent again: its answer 401 comes once the renewal has ended. */
  readonly isSentOnce?: boolean;
}

/**
 * Every request to the app's backend: what the expired session had refused is asked for again, where it stands, as
 * soon as there is another token. An answer 401 says that the renewal has failed, or that the new token is refused too.
 */
export function* withRefreshApiCall<L, R extends { readonly status: number }>(
  session: Session,
  ask: () => Promise<E.Either<L, R>>,
  after: AfterRenewal = {}
) {
  let renewed: string | undefined;
  while (true) {
    const token = session.token();
    const answer = yield* call(ask);
    if (!isUnauthorized(answer)) {
      return answer;
    }
    // otherwise the token was replaced meanwhile: the answer is about the old one
    if (session.token() === token) {
      if (token === renewed) {
        return answer;
      }
      // not by `yield*`: after a cancel, this function would go on once the steps in its `finally` are done
      yield* call(untilRenewed, session, after);
      if (after.isSentOnce || session.token() === token) {
        return answer;
      }
      renewed = session.token();
    }
  }
}

/** Another backend refused its own token, and the app's session wasn't found expired. */
export class ThirdPartyTokenError extends Error {
  override readonly name = "ThirdPartyTokenError";

  constructor(
    message?: string,
    readonly type = "SESSION_IS_STILL_VALID"
  ) {
    super(message);
  }
}

const renewalFailures = [
  refreshSessionToken.failure,
  refreshTokenTransientError,
  refreshTokenNoPinError
];

/**
 * Has the app's session checked, and waits for the renewal of an expired one, which may fail. Needs
 * `watchCheckSessionSaga` to run.
 */
export function* checkAndRenewSession() {
  yield* put(checkCurrentSession.request());
  const check = yield* take([checkCurrentSession.success, checkCurrentSession.failure]);
  if (!checkCurrentSession.success.match(check) || check.payload.isSessionValid) {
    return "kept";
  }
  // the check's own watcher has the session renewed
  const { failure } = yield* race({
    renewed: take(refreshSessionToken.success),
    failure: take(renewalFailures)
  });
  return failure ? "failed" : "renewed";
}

export interface ErrorHandling {
  /** of the error that an answer 401 throws */
  readonly errorMessage?: string;
  /** gives the answer 401 to the caller instead */
  readonly skipThrowingError?: boolean;
}

export interface ThirdPartyCall<R extends DecodedResponse> {
  /** which token of the session's record the other backend takes */
  readonly token: (state: GlobalState) => string | undefined;
  readonly ask: (token: string) => Promise<t.Validation<R>>;
  /** dispatched again when the session could not be renewed now, but is later */
  readonly action?: Action;
  readonly errorHandling?: ErrorHandling;
}

/**
 * For backends whose token comes with the check of the app's session: that check, and a renewal that it leads
 * to, may bring another one.
 */
export function* withThirdPartyRefreshApiCall<R extends DecodedResponse>({
  token: tokenSelector,
  ask,
  action,
  errorHandling = {}
}: ThirdPartyCall<R>) {
  while (true) {
    const token = yield* select(tokenSelector);
    const answer = yield* call(ask, token ?? "");
    if (!isUnauthorized(answer)) {
      return answer;
    }
    const session = yield* checkAndRenewSession();
    if (session === "failed") {
      if (action) {
        yield* put(savePendingAction({ pendingAction: action }));
      } else if (!errorHandling.skipThrowingError) {
        throw new Error(errorHandling.errorMessage);
      }
      return answer;
    }
    // after a renewal it asks once more: unless a startup has brought the new token by then, the next check does
    if (session === "kept" && (yield* select(tokenSelector)) === token) {
      throw new ThirdPartyTokenError(errorHandling.errorMessage);
    }
  }
}
