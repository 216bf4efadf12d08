/**
 * Answers what the checkout asks of the payment platform. An answer counts only for what it was asked for, and
 * no request that begins something is made twice.
 */
import { call, fork, race, take } from "typed-redux-saga";
import { takeLatest, unlessChanged } from "@/app/saga/watch";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import {
  initPaymentStateAction,
  paymentStepsLeftAction,
  paymentsCalculatePaymentFeesAction,
  paymentsCreateTransactionAction,
  paymentsDeleteTransactionAction,
  paymentsGetPaymentDetailsAction,
  paymentsGetPaymentMethodsAction,
  paymentsGetPaymentTransactionInfoAction,
  paymentsGetPaymentUserMethodsAction,
  paymentsGetRecentPaymentMethodUsedAction,
  paymentsStartPaymentAuthorizationAction,
  selectPaymentMethodAction
} from "@/features/payments/store/checkoutActions";
import { handleWalletPaymentGetTransactionInfo, waitForActivation } from "./activation";
import { authorisingInTurn, handleWalletPaymentAuthorization } from "./authorisation";
import {
  handleWalletPaymentCalculateFees,
  handleWalletPaymentGetAllMethods,
  handleWalletPaymentGetRecentMethod,
  handleWalletPaymentGetUserWallets
} from "./checkoutMethods";
import { handleWalletPaymentCreateTransaction } from "./newTransaction";
import { handleWalletPaymentGetDetails } from "./notice";
import { takeOnce } from "./once";

function* watchCheckout(client: PaymentClient) {
  const deletion = paymentsDeleteTransactionAction.request;
  const creation = paymentsCreateTransactionAction.request;
  const details = paymentsGetPaymentDetailsAction.request;

  yield* takeLatest(details, handleWalletPaymentGetDetails, client);
  yield* takeLatest(
    paymentsGetPaymentMethodsAction.request,
    handleWalletPaymentGetAllMethods,
    client
  );
  yield* takeLatest(
    paymentsGetPaymentUserMethodsAction.request,
    handleWalletPaymentGetUserWallets,
    client
  );
  yield* takeLatest(
    paymentsGetRecentPaymentMethodUsedAction.request,
    handleWalletPaymentGetRecentMethod,
    client
  );
  yield* takeLatest(
    paymentsCalculatePaymentFeesAction.request,
    unlessChanged([selectPaymentMethodAction, details, deletion], handleWalletPaymentCalculateFees),
    client
  );
  yield* takeLatest(
    paymentsGetPaymentTransactionInfoAction.request,
    unlessChanged([creation, deletion], handleWalletPaymentGetTransactionInfo),
    client
  );
  yield* takeLatest(
    paymentsCreateTransactionAction.success,
    unlessChanged([details, deletion, paymentStepsLeftAction], waitForActivation)
  );
}

export function* watchPaymentsCheckoutSaga(client: PaymentClient) {
  const ordered = authorisingInTurn(client);
  while (true) {
    // a transaction that is begun after its checkout was left still holds the notice, and has to be known
    yield* fork(
      takeOnce,
      paymentsCreateTransactionAction,
      { givenUpBy: [paymentsDeleteTransactionAction.request], leftBy: initPaymentStateAction },
      handleWalletPaymentCreateTransaction,
      client
    );
    // nobody gets to the bank without its answer, which is kept for its notice
    yield* fork(
      takeOnce,
      paymentsStartPaymentAuthorizationAction,
      {
        givenUpBy: [
          paymentsStartPaymentAuthorizationAction.cancel,
          paymentsDeleteTransactionAction.request
        ],
        leftBy: initPaymentStateAction
      },
      handleWalletPaymentAuthorization,
      ordered
    );
    // all other answers for the last checkout are dropped: they must not reach the next one
    yield* race({ checkout: call(watchCheckout, client), next: take(initPaymentStateAction) });
  }
}
