/** Asks whether the notices that come with messages can still be paid: five at a time, in the order they came. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { buffers, type Channel } from "redux-saga";
import { actionChannel, call, flush, fork, put, select, take } from "typed-redux-saga";
import type { Detail_v2Enum, PaymentProblemJson } from "@/api/backend/paymentProblem";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import { getWalletError } from "@/api/backend/walletError";
import { guarded } from "@/app/saga/watch";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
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
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

type Request = ReturnType<typeof updatePaymentForMessage.request>;

/** Dispatches what one of the two builders makes of the answer. */
export function* commonPaymentVerificationProcedure(
  session: Session,
  rptId: RptId,
  onSuccess: (paymentData: PaymentRequestsGetResponse) => Action,
  onFailure: (details: Detail_v2Enum) => Action,
  repeat?: Action,
  verify = session.client.getVerificaRpt
) {
  const test = yield* select(isTallixTestEnabledSelector);
  const refused = ({ detail_v2 }: PaymentProblemJson) => onFailure(detail_v2);
  yield* request(session, () => verify({ rptId: RptIdFromString.encode(rptId), test }), {
    answers: { 200: onSuccess, 500: refused, 504: refused },
    failure: error => onFailure(getWalletError(error)),
    repeat
  });
}

function* checkNotice(session: Session, action: Request) {
  const notice = action.payload;
  const onFailure = (details: Detail_v2Enum) =>
    updatePaymentForMessage.failure({ ...notice, details });
  const rptId = RptIdFromString.decode(notice.paymentId);
  if (E.isLeft(rptId)) {
    yield* put(onFailure("GENERIC_ERROR"));
    return;
  }
  yield* call(
    commonPaymentVerificationProcedure,
    session,
    rptId.right,
    (paymentData: PaymentRequestsGetResponse) =>
      updatePaymentForMessage.success({ ...notice, paymentData }),
    onFailure,
    action
  );
}

export function* paymentUpdateRequestWorker(requests: Channel<Request>, session: Session) {
  while (true) {
    yield* call(guarded, checkNotice, session, yield* take(requests));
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

export const paymentStatusFromPaymentUpdateResult = (outcome: Outcome): TrackedPaymentStatus => {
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
    if (action.payload.isRepeated) {
      continue;
    }
    const service = yield* select(trackedService, action.payload.serviceId);
    trackPaymentStatus(...service, paymentStatusFromPaymentUpdateResult(action));
  }
}
