/** Asks the payment manager for past payments and their providers, for as long as the citizen's session lasts. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { call, put, select } from "typed-redux-saga";
import { tallixApiUrlPrefix, tallixApiUrlPrefixTest } from "@/app/config";
import { waitBackoffError } from "@/app/saga/backoff";
import { takeEvery, takeLatest } from "@/app/saga/watch";
import { convertUnknownToError, getNetworkError, isTimeoutError } from "@/core/errors";
import type { DecodedResponse } from "@/core/http/request";
import {
  type Access,
  createPaymentManagerClient,
  type PaymentManagerClient
} from "@/features/paymentManager/api/client";
import {
  createSessionManager,
  type SessionManager
} from "@/features/paymentManager/api/sessionManager";
import { getLookUpId } from "@/features/paymentManager/store/lookUp";
import {
  fetchPsp,
  fetchTransactionsFailure,
  fetchTransactionsRequest,
  fetchTransactionsRequestWithExpBackoff,
  fetchTransactionsSuccess
} from "@/features/paymentManager/store/transactionsActions";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { isProfileEmailValidatedSelector } from "@/features/profile/store/profile";
import { profileLoadSuccess, profileUpsert } from "@/features/profile/store/profileActions";
import { type Meanings, meaningOf } from "@/session/saga/request";
import { walletTokenSelector } from "@/session/store/authentication";
import {
  checkCurrentSession,
  sessionInformationLoadSuccess
} from "@/session/store/authenticationActions";

/** What the answer means. Without one, the app's own session may be over. */
function* outcomeOf<R extends DecodedResponse>(
  { withRefresh }: SessionManager,
  ask: (access: Access) => Promise<t.Validation<R>>,
  meanings: Meanings<R>
) {
  const lookUpId = yield* select(getLookUpId);
  try {
    return meaningOf(yield* call(withRefresh(token => ask({ token, lookUpId }))), meanings);
  } catch (thrown) {
    if (isTimeoutError(getNetworkError(thrown))) {
      yield* put(checkCurrentSession.request());
    }
    return meanings.failure(convertUnknownToError(thrown));
  }
}

export function* fetchTransactionsRequestHandler(
  client: PaymentManagerClient,
  manager: SessionManager,
  { payload: { start } }: ReturnType<typeof fetchTransactionsRequest>
) {
  const outcome: Action = yield* outcomeOf(
    manager,
    access => client.getTransactions({ ...access, start }),
    { answers: { 200: fetchTransactionsSuccess }, failure: fetchTransactionsFailure }
  );
  yield* put(outcome);
}

function* fetchTransactionsWithBackoff({
  payload
}: ReturnType<typeof fetchTransactionsRequestWithExpBackoff>) {
  yield* waitBackoffError(fetchTransactionsFailure);
  yield* put(fetchTransactionsRequest(payload));
}

export function* fetchPspRequestHandler(
  client: PaymentManagerClient,
  manager: SessionManager,
  { payload: { idPsp, onSuccess, onFailure } }: ReturnType<typeof fetchPsp.request>
) {
  const { success, failure } = fetchPsp;
  const outcome: Action = yield* outcomeOf(
    manager,
    access => client.getPsp({ ...access, id: idPsp }),
    {
      answers: { 200: ({ data }) => success({ idPsp, psp: data }) },
      failure: error => failure({ idPsp, error })
    }
  );
  yield* put(outcome);
  if (success.match(outcome)) {
    onSuccess?.(outcome);
  } else if (failure.match(outcome)) {
    onFailure?.(outcome);
  }
}

/** Only who has confirmed their e-mail address has a session there. */
function* followProfile({ setSessionEnabled }: SessionManager) {
  yield* call(setSessionEnabled, yield* select(isProfileEmailValidatedSelector));
}

export function* watchPaymentManagerSaga() {
  const isTest = yield* select(isTallixTestEnabledSelector);
  const client = createPaymentManagerClient(isTest ? tallixApiUrlPrefixTest : tallixApiUrlPrefix);
  let walletToken = yield* select(walletTokenSelector);
  const manager = createSessionManager(async () => {
    const answer = await client.getSession({ walletToken: walletToken ?? "" });
    return E.isRight(answer) && answer.right.status === 200
      ? answer.right.value.data.sessionToken
      : undefined;
  });
  // each renewal of the app's session brings another one
  yield* takeEvery(sessionInformationLoadSuccess, ({ payload }) => {
    walletToken = payload.walletToken;
  });
  yield* call(followProfile, manager);
  yield* takeEvery([profileLoadSuccess, profileUpsert.success], followProfile, manager);

  yield* takeLatest(fetchTransactionsRequest, fetchTransactionsRequestHandler, client, manager);
  yield* takeLatest(fetchTransactionsRequestWithExpBackoff, fetchTransactionsWithBackoff);
  yield* takeLatest(fetchPsp.request, fetchPspRequestHandler, client, manager);
}
