/**
 * How the workers of the payments ask the payment platform: with its own token, which is fetched when it is
 * first needed, and once more when the platform refuses it. A request waits for it where it stands.
 */
import type { Action } from "@reduxjs/toolkit";
import type * as t from "io-ts";
import { call, put, select, take } from "typed-redux-saga";
import { takeLeading } from "@/app/saga/watch";
import { convertUnknownToError, getNetworkError, getNetworkErrorMessage } from "@/core/errors";
import { NothingDoneError } from "@/core/http/fetch";
import type { DecodedResponse } from "@/core/http/request";
import type { TallixClient } from "@/features/payments/api/platformSession/client";
import { selectTallixPlatformSessionToken } from "@/features/payments/store/platformSession";
import {
  paymentsGetTallixPlatformSessionTokenAction,
  paymentsResetTallixPlatformSessionTokenAction
} from "@/features/payments/store/platformSessionActions";
import { isUnauthorized, withThirdPartyRefreshApiCall } from "@/session/saga/refreshApiCall";
import { type Meanings, meaningOf, settled } from "@/session/saga/request";
import { walletTokenSelector } from "@/session/store/authentication";

/** Asks with the platform's token: `token => client.getTransactionInfoForZelvo({ …, tallixPlatformSessionToken: token })`. */
export type PlatformAsk<R extends DecodedResponse> = (token: string) => Promise<t.Validation<R>>;

function* getOrFetchTallixPlatformSessionToken() {
  const held = yield* select(selectTallixPlatformSessionToken);
  if (held) {
    return held;
  }
  const { request, success, failure } = paymentsGetTallixPlatformSessionTokenAction;
  yield* put(request());
  const answer: Action = yield* take([success, failure]);
  if (success.match(answer)) {
    return answer.payload.token;
  }
  throw new NothingDoneError(
    failure.match(answer) ? getNetworkErrorMessage(answer.payload) : undefined
  );
}

/** Gives the platform's answer. Throws when none came, or when the platform refuses a new token too. */
export function* withPaymentsSessionToken<R extends DecodedResponse>(ask: PlatformAsk<R>) {
  const token = yield* call(getOrFetchTallixPlatformSessionToken);
  const answer = yield* call(ask, token);
  if (!isUnauthorized(answer)) {
    return answer;
  }
  // another request may have had it renewed already
  if ((yield* select(selectTallixPlatformSessionToken)) === token) {
    yield* put(paymentsResetTallixPlatformSessionTokenAction());
  }
  const second = yield* call(ask, yield* call(getOrFetchTallixPlatformSessionToken));
  if (isUnauthorized(second)) {
    throw new NothingDoneError(statusReason({ status: 401 }));
  }
  return second;
}

const statusReason = ({ status }: { readonly status: number }) => `Error: ${status}`;

/** What the answer means, for a worker that has more to ask before it tells. */
export function* paymentsOutcome<R extends DecodedResponse>(
  ask: PlatformAsk<R>,
  meanings: Meanings<R>
) {
  return yield* settled<R>(() => withPaymentsSessionToken(ask), {
    reason: statusReason,
    ...meanings
  });
}

/** A request that ends in one action. `getNetworkError` makes a failure's payload of the error. */
export function* paymentsRequest<R extends DecodedResponse>(
  ask: PlatformAsk<R>,
  meanings: Meanings<R>
) {
  yield* put(yield* paymentsOutcome(ask, meanings));
}

/** The wallet token that holds by then: a renewed session has brought another one. */
export function* handlePaymentsSessionToken({ generateSessionWallet }: TallixClient) {
  const { success, failure } = paymentsGetTallixPlatformSessionTokenAction;
  const fail = (error: Error) => failure(getNetworkError(error));
  try {
    const answer = yield* withThirdPartyRefreshApiCall({
      token: walletTokenSelector,
      ask: token => generateSessionWallet({ Authorization: token })
    });
    yield* put(
      meaningOf(answer, {
        answers: {
          201: ({ token }) => (token ? success({ token }) : fail(new Error("There is no token")))
        },
        failure: fail,
        reason: statusReason
      })
    );
  } catch (thrown) {
    yield* put(fail(convertUnknownToError(thrown)));
  }
}

export function* watchPlatformSessionSaga(client: TallixClient) {
  yield* takeLeading(
    paymentsGetTallixPlatformSessionTokenAction.request,
    handlePaymentsSessionToken,
    client
  );
}
