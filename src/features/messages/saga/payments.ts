/** Asks whether the notices that come with messages can still be paid: five at a time, in the order they came. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { buffers, type Channel } from "redux-saga";
import { actionChannel, call, flush, fork, put, select, take } from "typed-redux-saga";
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import { getWalletError } from "@/api/backend/walletError";
import { guarded } from "@/app/saga/watch";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import { decodedOrThrow } from "@/core/codecs/reporters";
import {
  type TrackedPaymentStatus,
  trackedService,
  trackPaymentStatus
} from "@/features/messages/analytics";
import {
  cancelPaymentStatusTracking,
  cancelQueuedPaymentUpdates,
  updatePaymentForMessage
} from "@/features/messages/store/messagesActions";
import {
  isExpiredPaymentFromDetailV2Enum,
  isOngoingPaymentFromDetailV2Enum,
  isPaidPaymentFromDetailV2Enum,
  isRevokedPaymentFromDetailV2Enum
} from "@/features/payments/store/problemDetails";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";
import type { Session } from "@/session/session";

type Request = ReturnType<typeof updatePaymentForMessage.request>;

/**
 * Dispatches what one of the two builders makes of the answer. Gives false when there was none: the session
 * has expired, and `pendingAction` is repeated with the next one.
 */
export function* commonPaymentVerificationProcedure(
  session: Session,
  rptId: RptId,
  onSuccess: (paymentData: PaymentRequestsGetResponse) => Action,
  onFailure: (details: Detail_v2Enum) => Action,
  pendingAction?: Action
) {
  const test = yield* select(isTallixTestEnabledSelector);
  try {
    const response = decodedOrThrow(
      yield* withRefreshApiCall(
        session,
        () => session.client.getVerificaRpt({ rptId: RptIdFromString.encode(rptId), test }),
        pendingAction
      )
    );
    switch (response.status) {
      case 200:
        yield* put(onSuccess(response.value));
        return true;
      case 500:
      case 504:
        yield* put(onFailure(response.value.detail_v2));
        return true;
      case 401:
        return false;
      default:
        throw new Error(`response status ${response.status}`);
    }
  } catch (error) {
    yield* put(onFailure(getWalletError(error)));
    return true;
  }
}

function* checkNotice(session: Session, request: Request) {
  const { messageId, paymentId, serviceId } = request.payload;
  const notice = { messageId, paymentId, serviceId };
  const onFailure = (details: Detail_v2Enum) =>
    updatePaymentForMessage.failure({ ...notice, details });
  const rptId = RptIdFromString.decode(paymentId);
  const isAnswered =
    E.isRight(rptId) &&
    (yield* call(
      commonPaymentVerificationProcedure,
      session,
      rptId.right,
      (paymentData: PaymentRequestsGetResponse) =>
        updatePaymentForMessage.success({ ...notice, paymentData }),
      onFailure,
      request
    ));
  if (!isAnswered) {
    yield* put(onFailure("GENERIC_ERROR"));
  }
}

export function* paymentUpdateRequestWorker(requests: Channel<Request>, session: Session) {
  while (true) {
    const request: Request = yield* take(requests);
    yield* call(guarded, checkNotice, session, request);
  }
}

const WORKERS = 5;

export function* handlePaymentUpdateRequests(session: Session) {
  const requests = yield* actionChannel(updatePaymentForMessage.request, buffers.expanding());
  try {
    for (let worker = 0; worker < WORKERS; worker++) {
      yield* fork(paymentUpdateRequestWorker, requests, session);
    }
    while (true) {
      yield* take(cancelQueuedPaymentUpdates);
      const queued = yield* flush(requests);
      if (queued.length > 0) {
        yield* put(updatePaymentForMessage.cancel(queued.map(({ payload }) => payload)));
      }
    }
  } finally {
    requests.close();
  }
}

type Outcome = ReturnType<
  typeof updatePaymentForMessage.success | typeof updatePaymentForMessage.failure
>;

const paymentStatusFromPaymentUpdateResult = (outcome: Outcome): TrackedPaymentStatus => {
  if (!updatePaymentForMessage.failure.match(outcome)) {
    return "unpaid";
  }
  const { details } = outcome.payload;
  if (isExpiredPaymentFromDetailV2Enum(details)) {
    return "expired";
  }
  if (isRevokedPaymentFromDetailV2Enum(details)) {
    return "revoked";
  }
  if (isPaidPaymentFromDetailV2Enum(details)) {
    return "paid";
  }
  return isOngoingPaymentFromDetailV2Enum(details) ? "inprogress" : "error";
};

/** As long as a message is on screen. */
export function* handlePaymentStatusForAnalyticsTracking() {
  while (true) {
    const action = yield* take([
      updatePaymentForMessage.success,
      updatePaymentForMessage.failure,
      cancelPaymentStatusTracking
    ]);
    if (cancelPaymentStatusTracking.match(action)) {
      return;
    }
    const service = yield* select(trackedService, action.payload.serviceId);
    trackPaymentStatus(...service, paymentStatusFromPaymentUpdateResult(action));
  }
}
