/**
 * The platform holds a notice for the payment that was begun last, and nobody else can pay it meanwhile: so it is freed
 * of those that the citizen has given up, or left.
 */
import type { Action } from "@reduxjs/toolkit";
import { delay, fork, put, select, take } from "typed-redux-saga";
import { fetchTimeout } from "@/app/config";
import { forkGuarded, takeEvery } from "@/app/saga/watch";
import * as pot from "@/core/pot";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import type { TransactionInfo } from "@/features/payments/api/checkout/records";
import { checkPaymentAtBankAction, selectPaymentsAtBank } from "@/features/payments/store/atBank";
import { selectCheckout } from "@/features/payments/store/checkout";
import {
  initPaymentStateAction,
  paymentReleasedAction,
  paymentStepsLeftAction,
  paymentsCreateTransactionAction,
  paymentsDeleteTransactionAction,
  paymentsStartPaymentAuthorizationAction
} from "@/features/payments/store/checkoutActions";
import { selectPaymentsHistoryArchive } from "@/features/payments/store/history";
import { cancelTransaction, readStatus } from "./transaction";

/** as long as an outcome may take, by what the citizen is told */
const OUTCOME_MS = 15 * 60_000;

/** No bank knows of the payment. */
const untouched: ReadonlyArray<TransactionInfo["status"]> = ["ACTIVATION_REQUESTED", "ACTIVATED"];

/**
 * A notice whose transaction stays open can't be paid for a while. So that one is cancelled as soon as the platform
 * can be reached, but never one that the citizen may be confirming at their bank.
 */
function* freeNotice(client: PaymentClient, transactionId: string, cancellable = untouched) {
  const until = Date.now() + OUTCOME_MS;
  while (true) {
    const status = yield* readStatus(client, transactionId, until);
    if (!status || !cancellable.includes(status)) {
      break;
    }
    const outcome = yield* cancelTransaction(client, transactionId);
    if (paymentsDeleteTransactionAction.success.match(outcome)) {
      yield* put(checkPaymentAtBankAction(transactionId));
      break;
    }
    yield* delay(8000);
  }
  yield* put(paymentReleasedAction());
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
    yield* put(paymentReleasedAction());
  }
}

/** An authorisation may still be on its way: until it is there, nobody can tell that no bank is asked. */
function* freeNoticeAfterAuthorization(client: PaymentClient, transactionId: string) {
  yield* delay(fetchTimeout);
  yield* freeNotice(client, transactionId);
}

/** The address of the bank's page has reached nobody, who could confirm anything there. */
export function* freeNoticeOfUnseenPage(client: PaymentClient, transactionId: string) {
  yield* freeNotice(client, transactionId, [...untouched, "AUTHORIZATION_REQUESTED"]);
}

/** The app may have ended in the middle of a payment, and with it what this knew. */
function* freeNoticesLeftBefore(client: PaymentClient) {
  const atBank = yield* select(selectPaymentsAtBank);
  for (const { transaction, startedAt = "" } of yield* select(selectPaymentsHistoryArchive)) {
    if (transaction && Date.now() - Date.parse(startedAt) < OUTCOME_MS) {
      const { transactionId } = transaction;
      const known = atBank.find(payment => payment.transactionId === transactionId);
      if (!known?.url) {
        yield* forkGuarded(known ? freeNoticeOfUnseenPage : freeNotice, client, transactionId);
      }
    }
  }
}

function* freeAbandonedNotices(client: PaymentClient) {
  const { request, success, cancel } = paymentsStartPaymentAuthorizationAction;
  let open: { readonly id: string; readonly free: typeof freeNotice } | undefined;
  while (true) {
    const action: Action = yield* take([
      paymentsCreateTransactionAction.success,
      paymentsDeleteTransactionAction.request,
      request,
      success,
      cancel,
      paymentStepsLeftAction,
      initPaymentStateAction
    ]);
    const isLeft = paymentStepsLeftAction.match(action) || initPaymentStateAction.match(action);
    if (isLeft && open) {
      yield* forkGuarded(open.free, client, open.id);
    }
    if (paymentsCreateTransactionAction.success.match(action)) {
      open = { id: action.payload.transactionId, free: freeNotice };
    } else if (request.match(action)) {
      open = { id: action.payload.transactionId, free: freeNoticeAfterAuthorization };
    } else if (cancel.match(action)) {
      open = open && { ...open, free: freeNoticeOfUnseenPage };
    } else {
      open = undefined;
    }
  }
}

export function* watchHeldNoticesSaga(client: PaymentClient) {
  yield* takeEvery(
    paymentsDeleteTransactionAction.request,
    handleWalletPaymentDeleteTransaction,
    client
  );
  yield* freeNoticesLeftBefore(client);
  yield* fork(freeAbandonedNotices, client);
}
