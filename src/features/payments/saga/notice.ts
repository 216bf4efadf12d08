/** Reads the notice that is to be paid, as it stands now. */
import { delay, put, race, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import { failed } from "@/core/errors";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import { paymentOfNoticeSelector, selectTransactionsBegun } from "@/features/payments/store/atBank";
import {
  type CheckoutFailure,
  paymentReleasedAction,
  paymentsGetPaymentDetailsAction
} from "@/features/payments/store/checkoutActions";
import { paymentsOutcome } from "./platformSession";

/** as long as the platform may hold it for a payment that wasn't made */
const HELD_MS = 15 * 60_000;
const MOST_READS = 5;
const PAUSE_MS = 2000;

export function* readNotice(client: PaymentClient, rpt_id: string) {
  const { success, failure } = paymentsGetPaymentDetailsAction;
  return yield* paymentsOutcome(
    tallixPlatformSessionToken =>
      client.getPaymentRequestInfoForZelvo({ tallixPlatformSessionToken, rpt_id }),
    {
      answers: { 200: success, 404: failure, 409: failure, 502: failure, 503: failure },
      failure: failed(failure)
    }
  );
}

export const isOngoing = (reason: CheckoutFailure) =>
  "faultCodeCategory" in reason && reason.faultCodeCategory === "PAYMENT_ONGOING";

/** Its payment was begun a moment ago, and no bank was asked: it is being given up. */
const isBeingFreed = (state: GlobalState, notice: string) =>
  paymentOfNoticeSelector(state, notice) === undefined &&
  selectTransactionsBegun(state).some(
    ({ rptId, begunAt }) => rptId === notice && Date.now() - begunAt < HELD_MS
  );

export function* handleWalletPaymentGetDetails(
  client: PaymentClient,
  { payload }: ReturnType<typeof paymentsGetPaymentDetailsAction.request>
) {
  const { failure } = paymentsGetPaymentDetailsAction;
  let readsLeft = (yield* select(isBeingFreed, payload)) ? MOST_READS : 1;
  while (true) {
    const notice = yield* readNotice(client, payload);
    readsLeft--;
    const isHeld = failure.match(notice) && isOngoing(notice.payload);
    if (!isHeld || readsLeft === 0) {
      yield* put(notice);
    }
    if (!isHeld) {
      return;
    }
    // who has read that it is held sees when it no longer is
    const { pause } = yield* race({
      released: take(paymentReleasedAction),
      ...(readsLeft > 0 && { pause: delay(PAUSE_MS) })
    });
    if ((yield* select(paymentOfNoticeSelector, payload))?.url) {
      // its bank's page is open since, and tells what becomes of it
      return;
    }
    if (!pause) {
      // another notice may have been released: that must not use up this one's reads
      readsLeft = MOST_READS;
    }
  }
}
