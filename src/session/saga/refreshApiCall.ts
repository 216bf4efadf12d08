/**
 * The ways in which workers make authenticated requests. An answer 401 keeps the action that asked for
 * the request, to be dispatched again once the session is valid, and hands the expired session over.
 */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { buffers } from "redux-saga";
import { actionChannel, call, delay, put, race, take } from "typed-redux-saga";
import type { DecodedResponse } from "@/core/http/request";
import { handleSessionExpiredSaga } from "@/session/saga/sessionExpired";
import { checkCurrentSession } from "@/session/store/authenticationActions";
import { refreshSessionToken, savePendingAction } from "@/session/store/tokenRefreshActions";

export interface ErrorHandling {
  /** of the error that an answer 401 throws */
  readonly errorMessage?: string;
  /** gives the answer 401 to the caller instead */
  readonly skipThrowingError?: boolean;
}

const RENEWAL_TIMEOUT_MS = 3000;

const isUnauthorized = (result: t.Validation<DecodedResponse>) =>
  E.isRight(result) && result.right.status === 401;

const isAction = (value: Action | ErrorHandling): value is Action => "type" in value;

/** For the app's backend. With an action, an answer 401 is given to the caller, which may leave the rest to the repetition. */
export function* withRefreshApiCall<R extends DecodedResponse>(
  pendingResult: Promise<t.Validation<R>>,
  actionOrErrorHandling: Action | ErrorHandling = {}
) {
  const result = yield* call(() => pendingResult);
  if (!isUnauthorized(result)) {
    return result;
  }
  if (isAction(actionOrErrorHandling)) {
    yield* put(savePendingAction({ pendingAction: actionOrErrorHandling }));
    yield* call(handleSessionExpiredSaga);
    return result;
  }
  yield* call(handleSessionExpiredSaga);
  if (!actionOrErrorHandling.skipThrowingError) {
    throw new Error(actionOrErrorHandling.errorMessage ?? "UNKNOWN");
  }
  return result;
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

/** For backends whose token derives from the app's session. Needs `watchCheckSessionSaga` to run. */
export function* withThirdPartyRefreshApiCall<R extends DecodedResponse>(
  pendingResult: Promise<t.Validation<R>>,
  {
    action,
    errorHandling = {}
  }: { readonly action?: Action; readonly errorHandling?: ErrorHandling } = {}
) {
  const result = yield* call(() => pendingResult);
  if (!isUnauthorized(result)) {
    return result;
  }
  // The check's own watcher may ask for the renewal before this worker goes on: listen from now on.
  const renewals = yield* actionChannel(refreshSessionToken.request, buffers.sliding(1));
  try {
    yield* put(checkCurrentSession.request());
    const answer = yield* take([checkCurrentSession.success, checkCurrentSession.failure]);
    if (!checkCurrentSession.success.match(answer) || answer.payload.isSessionValid) {
      throw new ThirdPartyTokenError(errorHandling.errorMessage);
    }
    if (action) {
      yield* put(savePendingAction({ pendingAction: action }));
    }
    const { renewal } = yield* race({ renewal: take(renewals), late: delay(RENEWAL_TIMEOUT_MS) });
    if (!renewal) {
      throw new ThirdPartyTokenError(errorHandling.errorMessage);
    }
  } finally {
    renewals.close();
  }
  if (!action && !errorHandling.skipThrowingError) {
    throw new Error(errorHandling.errorMessage);
  }
  return result;
}
