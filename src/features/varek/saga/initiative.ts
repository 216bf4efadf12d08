/** One initiative: what the citizen has of it, its rules, what happened in it, and how they leave it. */
import { cancel, fork, put, select, take } from "typed-redux-saga";
import { takeEvery, takeLatest } from "@/app/saga/watch";
import { failed, getNetworkError } from "@/core/errors";
import { ZelvoToast } from "@/design/toasts";
import type { VarekClient } from "@/features/varek/api/client";
import { varekInitiativeIdSelector } from "@/features/varek/store/initiative";
import {
  varekBeneficiaryDetailsGet,
  varekInitiativeGet,
  varekLeft,
  varekOnboardingStatusGet,
  varekTimelineDetailsGet,
  varekTimelinePageGet,
  varekUnsubscribeAction,
  varekWithdrawn
} from "@/features/varek/store/initiativeActions";
import { varekGenerateBarcode } from "@/features/varek/store/spendingActions";
import { walletAddCards } from "@/features/wallet/store/walletActions";
import { I18n } from "@/i18n/engine";
import { readSettled } from "./refresh";
import { varekChange, varekOutcome, varekRequest } from "./request";
import { cardOf } from "./wallet";

const readInitiative = (client: VarekClient, initiativeId: string) => {
  const { success, failure } = varekInitiativeGet;
  return varekOutcome(citizen => client.getWalletDetail({ ...citizen, initiativeId }), {
    answers: { 200: success },
    failure: error => failure({ ...getNetworkError(error), initiativeId })
  });
};

export function* handleGetInitiativeDetails(
  client: VarekClient,
  { payload: { initiativeId } }: ReturnType<typeof varekInitiativeGet.request>
) {
  const read = () => readInitiative(client, initiativeId);
  // asks again if a bar code was made meanwhile: an older balance could drop that
  const outcome = yield* readSettled(read, [varekGenerateBarcode]);
  if (varekInitiativeGet.success.match(outcome)) {
    yield* put(walletAddCards([cardOf(outcome.payload)]));
  }
  yield* put(outcome);
}

export function* handleGetBeneficiaryDetails(
  client: VarekClient,
  { payload: { initiativeId } }: ReturnType<typeof varekBeneficiaryDetailsGet.request>
) {
  const { success, failure } = varekBeneficiaryDetailsGet;
  yield* varekRequest(
    citizen => client.getInitiativeBeneficiaryDetail({ ...citizen, initiativeId }),
    { answers: { 200: success }, failure: failed(failure) }
  );
}

export function* handleGetOnboardingStatus(
  client: VarekClient,
  { payload: { initiativeId } }: ReturnType<typeof varekOnboardingStatusGet.request>
) {
  const { success, failure } = varekOnboardingStatusGet;
  yield* varekRequest(citizen => client.onboardingStatus({ ...citizen, initiativeId }), {
    answers: { 200: success },
    failure: failed(failure)
  });
}

// what happened in it

export function* handleGetTimelinePage(
  client: VarekClient,
  { payload: { initiativeId, page, pageSize } }: ReturnType<typeof varekTimelinePageGet.request>
) {
  const { success, failure } = varekTimelinePageGet;
  yield* varekRequest(
    citizen => client.getTimeline({ ...citizen, initiativeId, page, size: pageSize }),
    {
      answers: { 200: timeline => success({ initiativeId, timeline, page: timeline.pageNo }) },
      failure: error => failure({ ...getNetworkError(error), initiativeId })
    }
  );
}

export function* handleGetTimelineDetails(
  client: VarekClient,
  { payload: { initiativeId, operationId } }: ReturnType<typeof varekTimelineDetailsGet.request>
) {
  const { success, failure } = varekTimelineDetailsGet;
  yield* varekRequest(
    citizen => client.getTimelineDetail({ ...citizen, initiativeId, operationId }),
    { answers: { 200: success }, failure: failed(failure) }
  );
}

// leaving it

const withdraw = (client: VarekClient, initiativeId: string) => {
  const { success, failure } = varekUnsubscribeAction;
  return varekChange(
    citizen => client.unsubscribe({ ...citizen, initiativeId }),
    { answers: { 204: () => success() }, failure: failed(failure) },
    success(),
    function* isGone() {
      const outcome = yield* readInitiative(client, initiativeId);
      return varekInitiativeGet.success.match(outcome)
        ? outcome.payload.status === "UNSUBSCRIBED"
        : undefined;
    }
  );
};

export function* handleUnsubscribe(
  client: VarekClient,
  { payload: { initiativeId } }: ReturnType<typeof varekUnsubscribeAction.request>
) {
  const closing = yield* fork(function* untilClosed() {
    yield* take(varekUnsubscribeAction.cancel);
  });
  const outcome = yield* withdraw(client, initiativeId);
  if (varekUnsubscribeAction.success.match(outcome)) {
    yield* put(varekLeft({ initiativeId }));
  }
  yield* put(varekWithdrawn());
  if (closing.isRunning()) {
    yield* cancel(closing);
    yield* put(outcome);
    return;
  }
  // a link has closed the page, and the citizen may be out all the same
  if (varekUnsubscribeAction.success.match(outcome)) {
    ZelvoToast.success(I18n.t("varek.unsubscription.success.content"));
  } else {
    ZelvoToast.error(I18n.t("varek.unsubscription.failure.title"));
  }
  if ((yield* select(varekInitiativeIdSelector)) === initiativeId) {
    yield* put(varekInitiativeGet.request({ initiativeId }));
  }
}

export function* watchVarekInitiativeSaga(client: VarekClient) {
  yield* takeLatest(varekInitiativeGet.request, handleGetInitiativeDetails, client);
  yield* takeLatest(varekBeneficiaryDetailsGet.request, handleGetBeneficiaryDetails, client);
  yield* takeLatest(varekOnboardingStatusGet.request, handleGetOnboardingStatus, client);
  yield* takeLatest(varekTimelinePageGet.request, handleGetTimelinePage, client);
  yield* takeLatest(varekTimelineDetailsGet.request, handleGetTimelineDetails, client);
  yield* takeEvery(varekUnsubscribeAction.request, handleUnsubscribe, client);
}
