/** The one way in which workers ask the payment manager. */
import type { Action } from "@reduxjs/toolkit";
import type * as t from "io-ts";
import { call, put, select } from "typed-redux-saga";
import { getNetworkError, isTimeoutError } from "@/core/errors";
import { NothingDoneError } from "@/core/http/fetch";
import type { DecodedResponse } from "@/core/http/request";
import type { Access, PaymentManagerClient } from "@/features/paymentManager/api/client";
import type { ProviderChoices } from "@/features/paymentManager/api/providerChoices";
import type { SessionManager } from "@/features/paymentManager/api/sessionManager";
import { getLookUpId } from "@/features/paymentManager/store/lookUp";
import { checkAndRenewSession } from "@/session/saga/refreshApiCall";
import { type Meanings, settled } from "@/session/saga/request";
import { sessionTokenSelector } from "@/session/store/authentication";
import { checkCurrentSession } from "@/session/store/authenticationActions";

export interface PaymentManager {
  readonly client: PaymentManagerClient;
  readonly manager: SessionManager;
  readonly providerChoices: ProviderChoices;
}

/** The app's own session may be over, and somebody else may have it renewed by now. */
function* isRenewedSince(session: string | undefined) {
  yield* checkAndRenewSession();
  return (yield* select(sessionTokenSelector)) !== session;
}

/**
 * What the answer means. Without one, the app's own session may be over: what was surely not done waits until that is
 * renewed, and goes out again.
 */
export function* outcomeOf<R extends DecodedResponse>(
  { manager }: PaymentManager,
  ask: (access: Access) => Promise<t.Validation<R>>,
  {
    insists,
    inTurn = ask => ask(),
    ...meanings
  }: Meanings<R> & {
    /** what nobody asks for again waits for the session, and gets a second try */
    readonly insists?: boolean;
    /** holds it back until others have ended, for good or to be asked again */
    readonly inTurn?: ProviderChoices["inTurn"];
  }
) {
  const lookUpId = yield* select(getLookUpId);
  const session = yield* select(sessionTokenSelector);
  const askOnce = (token: string) => ask({ token, lookUpId });
  const send = (attempt = askOnce, isPatient = insists) =>
    call(() => inTurn(manager.withRefresh(attempt, isPatient)));
  let isAwaited = true;
  const askAgain = async (token: string) => {
    // the token may take seconds, in which the citizen has gone elsewhere or chosen otherwise
    if (!isAwaited && !insists) {
      throw new NothingDoneError("Nobody awaits the answer any more");
    }
    return askOnce(token);
  };
  return yield* settled<R>(function* () {
    try {
      return yield* send();
    } catch (thrown) {
      if (thrown instanceof NothingDoneError) {
        if (yield* isRenewedSince(session)) {
          // others have waited, too, and one of them has the new token fetched
          return yield* send(askAgain, true);
        }
      } else if (isTimeoutError(getNetworkError(thrown))) {
        yield* put(checkCurrentSession.request());
      }
      throw thrown;
    } finally {
      isAwaited = false;
    }
  }, meanings);
}

/** Gets the token with which a web page logs in, if need be after a renewal, and dispatches what came of it. */
export function* refreshPageToken(
  { manager }: PaymentManager,
  {
    success,
    failure
  }: {
    readonly success: (token: string) => Action;
    readonly failure: (error: Error) => Action;
  },
  reason = "cant load pm session token"
) {
  const session = yield* select(sessionTokenSelector);
  let token = yield* call(manager.getNewToken);
  if (token === undefined && (yield* isRenewedSince(session))) {
    token = yield* call(manager.getNewToken);
  }
  if (token === undefined) {
    yield* put(failure(new Error(reason)));
  } else {
    yield* put(success(token));
  }
  return token;
}

interface Callbacks<Success, Failure> {
  readonly onSuccess?: (action: Success) => void;
  readonly onFailure?: (action: Failure) => void;
}

/** Dispatches what came of a request, and then tells who made it. */
export function* conclude<Success extends Action, Failure extends Action>(
  outcome: Action,
  {
    success,
    failure
  }: {
    readonly success: { match(action: unknown): action is Success };
    readonly failure: { match(action: unknown): action is Failure };
  },
  { onSuccess, onFailure }: Callbacks<Success, Failure>
) {
  yield* put(outcome);
  if (success.match(outcome)) {
    onSuccess?.(outcome);
  } else if (failure.match(outcome)) {
    onFailure?.(outcome);
  }
}
