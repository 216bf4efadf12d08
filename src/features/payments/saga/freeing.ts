/**
 * The platform holds a notice for the payment that was begun last, and nobody else can pay it meanwhile: so it is freed
 * of those that the citizen has given up, or left.
 */
import type { Action } from "@reduxjs/toolkit";
import { delay, fork, put, select, take } from "typed-redux-saga";
import { forkGuarded, takeEvery } from "@/app/saga/watch";
import { isTimeoutError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import type { TransactionInfo } from "@/features/payments/api/checkout/records";
import {
  bankPageMissingAction,
  checkPaymentAtBankAction,
  paymentAtBankSelector,
  selectPaymentsAtBank,
  selectTransactionsBegun,
  transactionBegunLateAction
} from "@/features/payments/store/atBank";
import { selectCheckout } from "@/features/payments/store/checkout";
import {
  initPaymentStateAction,
  paymentReleasedAction,
  paymentStepsLeftAction,
  paymentsCreateTransactionAction,
  paymentsDeleteTransactionAction,
  paymentsStartPaymentAuthorizationAction
} from "@/features/payments/store/checkoutActions";
import { cancelTransaction, readStatus } from "./transaction";

/** as long as an outcome may take, by what the citizen is told */
const OUTCOME_MS = 15 * 60_000;

/** No bank knows of the payment. */
const untouched: ReadonlyArray<TransactionInfo["status"]> = ["ACTIVATION_REQUESTED", "ACTIVATED"];

/** The notice can be paid again, or how its payment stands is to be told. */
function* release(transactionId: string) {
  yield* put(checkPaymentAtBankAction(transactionId));
  yield* put(paymentReleasedAction());
}

/**
 * A notice whose transaction stays open can't be paid for a while. So that one is cancelled as soon as the platform
 * can be reached, but never one that the citizen may be confirming at their bank: of a payment that the app doesn't
 * know, they may have seen the page.
 */
function* freeNotice(client: PaymentClient, transactionId: string) {
  let payment = yield* select(paymentAtBankSelector, transactionId);
  while (payment?.phase === "requested" && !payment.url) {
    // the answer may bring a page
    yield* take();
    payment = yield* select(paymentAtBankSelector, transactionId);
  }
  if (payment?.url) {
    return;
  }
  const cancellable = payment ? [...untouched, "AUTHORIZATION_REQUESTED"] : untouched;
  const until = Date.now() + OUTCOME_MS;
  while (true) {
    const status = yield* readStatus(client, transactionId, until);
    if (!status || !cancellable.includes(status)) {
      break;
    }
    const outcome = yield* cancelTransaction(client, transactionId);
    if (paymentsDeleteTransactionAction.success.match(outcome)) {
      break;
    }
    yield* delay(8000);
  }
  yield* release(transactionId);
}

export function* handleWalletPaymentDeleteTransaction(
  client: PaymentClient,
  { payload: transactionId }: ReturnType<typeof paymentsDeleteTransactionAction.request>
) {
  const outcome = yield* cancelTransaction(client, transactionId);
  const held = yield* select(selectCheckout);
  // by now another payment may have begun
  if (pot.toUndefined(held.transaction)?.transactionId === transactionId) {
    yield* put(outcome);
  }
  if (paymentsDeleteTransactionAction.failure.match(outcome)) {
    yield* freeNotice(client, transactionId);
  } else {
    yield* release(transactionId);
  }
}

/** The app or the session may have ended in the middle of a payment, and with it what this knew. */
function* freeNoticesLeftBefore(client: PaymentClient) {
  const begun = new Set(
    (yield* select(selectPaymentsAtBank)).map(({ transactionId }) => transactionId)
  );
  for (const { transactionId, begunAt } of yield* select(selectTransactionsBegun)) {
    if (Date.now() - begunAt < OUTCOME_MS) {
      begun.add(transactionId);
    }
  }
  for (const transactionId of begun) {
    yield* forkGuarded(freeNotice, client, transactionId);
  }
}

const { failure } = paymentsStartPaymentAuthorizationAction;
const isAuthorisationLost = (action: Action) =>
  failure.match(action) && isTimeoutError(action.payload);

function* freeAbandonedNotices(client: PaymentClient) {
  let open: string | undefined;
  while (true) {
    const action: Action = yield* take([
      paymentsCreateTransactionAction.success,
      paymentsDeleteTransactionAction.request,
      isAuthorisationLost,
      paymentStepsLeftAction,
      initPaymentStateAction,
      bankPageMissingAction
    ]);
    if (paymentsCreateTransactionAction.success.match(action)) {
      open = action.payload.transactionId;
      continue;
    }
    if (bankPageMissingAction.match(action)) {
      // while the payment's steps are open, it can be tried again there
      if (action.payload !== open) {
        yield* forkGuarded(freeNotice, client, action.payload);
      }
      continue;
    }
    if (open && !paymentsDeleteTransactionAction.request.match(action)) {
      yield* forkGuarded(freeNotice, client, open);
    }
    open = undefined;
  }
}

function* freeLateTransaction(
  client: PaymentClient,
  { payload }: ReturnType<typeof transactionBegunLateAction>
) {
  yield* freeNotice(client, payload.transactionId);
}

export function* watchHeldNoticesSaga(client: PaymentClient) {
  yield* takeEvery(
    paymentsDeleteTransactionAction.request,
    handleWalletPaymentDeleteTransaction,
    client
  );
  yield* takeEvery(transactionBegunLateAction, freeLateTransaction, client);
  yield* freeNoticesLeftBefore(client);
  yield* fork(freeAbandonedNotices, client);
}
