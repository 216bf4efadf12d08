/**
 * The ways in which workers make authenticated requests. An answer 401 counts only for the token that holds:
 * when that one is refused, the session has expired. The action that asked is then kept, to be dispatched
 * again once the session is valid, and the expired session handed over.
 */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { call, put, race, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import type { DecodedResponse } from "@/core/http/request";
import { handleSessionExpiredSaga } from "@/session/saga/sessionExpired";
import type { Session } from "@/session/session";
import { checkCurrentSession } from "@/session/store/authenticationActions";
import {
  refreshSessionToken,
  refreshTokenNoPinError,
  refreshTokenTransientError,
  savePendingAction
} from "@/session/store/tokenRefreshActions";

export interface ErrorHandling {
  /** of the error that an answer 401 throws */
  readonly errorMessage?: string;
  /** gives the answer 401 to the caller instead */
  readonly skipThrowingError?: boolean;
}

/** Asks anew each time that it is called, with the token of that moment. */
export type Ask<R extends DecodedResponse> = () => Promise<t.Validation<R>>;

export const isUnauthorized = (result: t.Validation<DecodedResponse>) =>
  E.isRight(result) && result.right.status === 401;

const isAction = (value: Action | ErrorHandling): value is Action => "type" in value;

/**
 * Asks until the answer is one to the token that holds. `isRefused` tells a 401 from other answers;
 * `isRenewalOver`: a renewal has just ended without another token.
 */
export function* askWithCurrentToken<A>(
  session: Session,
  ask: () => Promise<A>,
  isRefused: (answer: A) => boolean
) {
  while (true) {
    const token = session.token();
    const answer = yield* call(ask);
    if (!isRefused(answer)) {
      return { answer, isRenewalOver: false };
    }
    const isRenewalOver = session.renewal !== undefined;
    while (session.renewal) {
      const { renewal } = session;
      yield* call(() => renewal);
    }
    if (session.token() === token) {
      return { answer, isRenewalOver };
    }
  }
}

/** The token that holds was refused: `action` is repeated once there is another one. */
export function* repeatAfterRenewal(action: Action | undefined, isRenewalOver: boolean) {
  if (action) {
    yield* put(savePendingAction({ pendingAction: action }));
  }
  if (!isRenewalOver) {
    yield* call(handleSessionExpiredSaga);
  }
}

/** For the app's backend. With an action, an answer 401 is given to the caller, which may leave the rest to the repetition. */
export function* withRefreshApiCall<R extends DecodedResponse>(
  session: Session,
  ask: Ask<R>,
  actionOrErrorHandling: Action | ErrorHandling = {}
) {
  const { answer, isRenewalOver } = yield* askWithCurrentToken(session, ask, isUnauthorized);
  if (!isUnauthorized(answer)) {
    return answer;
  }
  if (isAction(actionOrErrorHandling)) {
    yield* repeatAfterRenewal(actionOrErrorHandling, isRenewalOver);
    return answer;
  }
  yield* repeatAfterRenewal(undefined, isRenewalOver);
  if (!actionOrErrorHandling.skipThrowingError) {
    throw new Error(actionOrErrorHandling.errorMessage ?? "UNKNOWN");
  }
  return answer;
}

/**
 * For a worker that can't be begun anew: what the expired session had refused, and so left undone, is asked for
 * again as soon as the session is renewed. An answer 401 says that it won't be.
 */
export function* askThroughRenewal<R extends DecodedResponse>(session: Session, ask: Ask<R>) {
  const askNow = () => withRefreshApiCall(session, ask, { skipThrowingError: true });
  const answer = yield* askNow();
  const { renewal } = session;
  if (!isUnauthorized(answer) || !renewal) {
    return answer;
  }
  const token = session.token();
  yield* call(() => renewal);
  return session.token() === token ? answer : yield* askNow();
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
 * to, may bring another one. Needs `watchCheckSessionSaga` to run.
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
    yield* put(checkCurrentSession.request());
    const check = yield* take([checkCurrentSession.success, checkCurrentSession.failure]);
    const isExpired = checkCurrentSession.success.match(check) && !check.payload.isSessionValid;
    if (isExpired) {
      // the check's own watcher has the session renewed
      const { failure } = yield* race({
        renewed: take(refreshSessionToken.success),
        failure: take(renewalFailures)
      });
      if (failure) {
        if (action) {
          yield* put(savePendingAction({ pendingAction: action }));
        } else if (!errorHandling.skipThrowingError) {
          throw new Error(errorHandling.errorMessage);
        }
        return answer;
      }
      // asks once more: unless a startup has brought the new token by then, the next check does
      continue;
    }
    if ((yield* select(tokenSelector)) === token) {
      throw new ThirdPartyTokenError(errorHandling.errorMessage);
    }
  }
}
