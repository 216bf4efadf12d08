/**
 * Answers what the checkout asks of the payment platform. An answer counts only for what it was asked for, and
 * no request that begins something is made twice.
 */
import type { Action } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import { call, cancel, delay, fork, put, race, select, take } from "typed-redux-saga";
import { fetchTimeout } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { takeLatest, unlessChanged } from "@/app/saga/watch";
import { failed, getGenericError, getNetworkError, getTimeoutError } from "@/core/errors";
import { NothingDoneError } from "@/core/http/fetch";
import { createLock } from "@/core/lock";
import { isOffline } from "@/core/offline";
import * as pot from "@/core/pot";
import { ZelvoToast } from "@/design/toasts";
import {
  getPaymentEventProperties,
  trackPaymentMethodVerificaFatalError
} from "@/features/payments/analytics";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import type {
  RequestAuthorizationRequest,
  TransactionInfo
} from "@/features/payments/api/checkout/records";
import { isAmountOutdated } from "@/features/payments/paymentFailure";
import {
  paymentOfNoticeSelector,
  paymentStandsAction,
  selectTransactionsBegun,
  transactionBegunLateAction
} from "@/features/payments/store/atBank";
import { selectCheckout } from "@/features/payments/store/checkout";
import {
  type AuthorizationRequest,
  type CheckoutFailure,
  initPaymentStateAction,
  paymentReleasedAction,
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
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import { withoutRemoved } from "@/features/payments/store/methods";
import { preferredLanguageSelector } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { takeOnce } from "./once";
import { paymentsOutcome, paymentsRequest } from "./platformSession";
import { cancelTransaction, readStatus, readTransaction } from "./transaction";

type RequestOf<F extends { readonly request: (...payload: never) => Action }> = ReturnType<
  F["request"]
>;

// the notice

/** as long as the platform may hold it for a payment that wasn't made */
const HELD_MS = 15 * 60_000;
const MOST_READS = 5;
const PAUSE_MS = 2000;

function* readNotice(client: PaymentClient, rpt_id: string) {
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

const isOngoing = (reason: CheckoutFailure) =>
  "faultCodeCategory" in reason && reason.faultCodeCategory === "PAYMENT_ONGOING";

/** Its payment was begun a moment ago, and no bank was asked: it is being given up. */
const isBeingFreed = (state: GlobalState, notice: string) =>
  paymentOfNoticeSelector(state, notice) === undefined &&
  selectTransactionsBegun(state).some(
    ({ rptId, begunAt }) => rptId === notice && Date.now() - begunAt < HELD_MS
  );

export function* handleWalletPaymentGetDetails(
  client: PaymentClient,
  { payload }: RequestOf<typeof paymentsGetPaymentDetailsAction>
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
      // of this notice or of another: that one uses up no read
      readsLeft = MOST_READS;
    }
  }
}

// the methods

export function* handleWalletPaymentGetAllMethods(client: PaymentClient) {
  const { success, failure } = paymentsGetPaymentMethodsAction;
  yield* paymentsRequest(
    tallixPlatformSessionToken =>
      client.getAllPaymentMethodsForZelvo({ tallixPlatformSessionToken }),
    { answers: { 200: success }, failure: failed(failure) }
  );
}

export function* handleWalletPaymentGetUserWallets(
  client: PaymentClient,
  { payload: { onResponse } }: RequestOf<typeof paymentsGetPaymentUserMethodsAction>
) {
  const { success, failure } = paymentsGetPaymentUserMethodsAction;
  const state = yield* select();
  yield* paymentsRequest(
    tallixPlatformSessionToken => client.getWalletsByIdZelvoUser({ tallixPlatformSessionToken }),
    {
      answers: {
        200: saved => {
          const wallets = saved.wallets && withoutRemoved(state, saved.wallets);
          onResponse?.(wallets);
          return success({ wallets });
        },
        404: () => {
          onResponse?.();
          return success({ wallets: [] });
        }
      },
      failure: error => {
        onResponse?.();
        return failure(getNetworkError(error));
      }
    }
  );
}

export function* handleWalletPaymentGetRecentMethod(client: PaymentClient) {
  const { success, failure } = paymentsGetRecentPaymentMethodUsedAction;
  yield* paymentsRequest(
    tallixPlatformSessionToken =>
      client.getUserLastPaymentMethodUsed({ tallixPlatformSessionToken }),
    { answers: { 200: success }, failure: failed(failure) }
  );
}

export function* handleWalletPaymentCalculateFees(
  client: PaymentClient,
  { payload }: RequestOf<typeof paymentsCalculatePaymentFeesAction>
) {
  const { success, failure } = paymentsCalculatePaymentFeesAction;
  const { paymentMethodId, idPsp, idPspList, ...payment } = payload;
  const language = O.toUndefined(yield* select(preferredLanguageSelector)) ?? "it";
  const body = {
    ...payment,
    language: language.toUpperCase(),
    idPspList: idPsp ? [idPsp] : idPspList
  };
  yield* paymentsRequest(
    tallixPlatformSessionToken =>
      client.calculateFeesForZelvo({ tallixPlatformSessionToken, id: paymentMethodId, body }),
    {
      answers: {
        200: fees =>
          fees.bundles.length > 0
            ? success(fees)
            : failure(getGenericError(new Error("Error: The bundles list is empty")))
      },
      failure: failed(failure)
    }
  );
}

// the transaction

export function* handleWalletPaymentGetTransactionInfo(
  client: PaymentClient,
  { payload }: RequestOf<typeof paymentsGetPaymentTransactionInfoAction>
) {
  yield* put(yield* readTransaction(client, payload.transactionId));
}

const texts = {
  PAYMENT_ONGOING: "wallet.errors.ONGOING",
  PAYMENT_DUPLICATED: "wallet.errors.DUPLICATED",
  PAYMENT_EXPIRED: "wallet.errors.EXPIRED",
  PAYMENT_CANCELED: "wallet.errors.REVOKED"
} as const;
const textOf = (reason: CheckoutFailure) => {
  if (isAmountOutdated(reason)) {
    return "features.payments.errors.amountChanged";
  }
  const category = "faultCodeCategory" in reason ? reason.faultCodeCategory : undefined;
  return category !== undefined && category in texts
    ? texts[category as keyof typeof texts]
    : "features.payments.errors.transactionCreationError";
};

/** If a payment of the notice is under way: the platform's own record of that. */
function* findOngoingPayment(client: PaymentClient, rptId: string, lost: Error) {
  const { failure } = paymentsGetPaymentDetailsAction;
  const notice = yield* askWhatHolds(function* () {
    const read = yield* readNotice(client, rptId);
    // a refusal tells of the notice, too
    return failure.match(read) && "kind" in read.payload ? undefined : read;
  }, lost);
  return notice && failure.match(notice) && isOngoing(notice.payload) ? notice.payload : undefined;
}

function* untilLeft() {
  yield* take([initPaymentStateAction, paymentStepsLeftAction]);
}

export function* handleWalletPaymentCreateTransaction(
  client: PaymentClient,
  { payload: { data, onError } }: RequestOf<typeof paymentsCreateTransactionAction>
) {
  const { success, failure } = paymentsCreateTransactionAction;
  const leaving = yield* fork(untilLeft);
  const answer = yield* paymentsOutcome(
    async tallixPlatformSessionToken => {
      if (!leaving.isRunning()) {
        throw new NothingDoneError("The payment was left before there was a token");
      }
      return client.newTransactionForZelvo({ tallixPlatformSessionToken, body: data });
    },
    {
      answers: { 200: success, 404: failure, 409: failure, 502: failure, 503: failure },
      failure: failed(failure),
      *ifLost(lost) {
        const [notice] = data.paymentNotices;
        const ongoing = notice && (yield* findOngoingPayment(client, notice.rptId, lost));
        return ongoing && failure(ongoing);
      }
    }
  );
  if (!leaving.isRunning()) {
    if (success.match(answer)) {
      const { transactionId, payments } = answer.payload;
      yield* put(transactionBegunLateAction({ transactionId, rptId: payments[0]?.rptId }));
    }
    return;
  }
  yield* cancel(leaving);
  if (failure.match(answer)) {
    ZelvoToast.error(I18n.t(textOf(answer.payload)));
    trackPaymentMethodVerificaFatalError(
      getPaymentEventProperties(yield* select(paymentAnalyticsDataSelector))
    );
    onError?.(answer.payload);
  }
  yield* put(answer);
}

// the authorisation

const authorizationBody = ({
  paymentAmount,
  paymentFees,
  pspId,
  isAllCCP,
  walletId,
  paymentMethodId,
  paymentMethodManagement
}: AuthorizationRequest): RequestAuthorizationRequest => ({
  amount: paymentAmount,
  fee: paymentFees,
  isAllCCP,
  language: "IT",
  pspId,
  details: walletId
    ? { detailType: "wallet", walletId }
    : {
        detailType: paymentMethodManagement === "REDIRECT" ? "redirect" : "apm",
        paymentMethodId
      }
});

/** How a transaction stands of which it is sure that no bank was asked. */
const neverAuthorised: ReadonlyArray<TransactionInfo["status"]> = [
  "ACTIVATED",
  "EXPIRED_NOT_AUTHORIZED",
  "CANCELED"
];

/** A phone may be wrong about being offline: then the platform answers all the same. */
function* isUnreachable(client: PaymentClient, transactionId: string) {
  if (!(yield* call(isOffline))) {
    return false;
  }
  const read = yield* readTransaction(client, transactionId);
  return paymentsGetPaymentTransactionInfoAction.failure.match(read);
}

function* authorise(client: PaymentClient, payload: AuthorizationRequest) {
  const { success, failure } = paymentsStartPaymentAuthorizationAction;
  const { transactionId } = payload;
  if (yield* isUnreachable(client, transactionId)) {
    // never sent, so that nobody need wonder what became of it
    return failure(getGenericError(new NothingDoneError("The phone is offline")));
  }
  return yield* paymentsOutcome(
    tallixPlatformSessionToken =>
      client.requestTransactionAuthorizationForZelvo({
        tallixPlatformSessionToken,
        transactionId,
        body: authorizationBody(payload)
      }),
    {
      answers: { 200: success },
      failure: error => failure(getGenericError(error)),
      *ifLost() {
        const status = yield* readStatus(client, transactionId, Date.now() + 2 * fetchTimeout);
        const isUntouched = status !== undefined && neverAuthorised.includes(status);
        // nobody has the address of the bank's page, where alone it could be confirmed
        const isCancelled =
          status === "AUTHORIZATION_REQUESTED" &&
          paymentsDeleteTransactionAction.success.match(
            yield* cancelTransaction(client, transactionId)
          );
        return isUntouched || isCancelled ? undefined : failure(getTimeoutError());
      }
    }
  );
}

export function* handleWalletPaymentAuthorization(
  client: PaymentClient,
  { payload }: RequestOf<typeof paymentsStartPaymentAuthorizationAction>
) {
  const { success } = paymentsStartPaymentAuthorizationAction;
  const { transactionId } = payload;
  const answer = yield* authorise(client, payload);
  const { transaction } = yield* select(selectCheckout);
  if (pot.toUndefined(transaction)?.transactionId === transactionId) {
    yield* put(answer);
  } else if (success.match(answer)) {
    // another checkout is under way: the notice leads to the page once it is opened again
    const url = answer.payload.authorizationUrl;
    yield* put(paymentStandsAction({ transactionId, phase: "waiting", url }));
  } else {
    // without a page it is cancelled, and told so
    yield* put(paymentStandsAction({ transactionId, phase: "unclear" }));
  }
}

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
}

/** One that was given up is still on its way: after the next one, it would take the page of that away. */
const authorisingInTurn = (client: PaymentClient): PaymentClient => {
  const inTurn = createLock();
  return {
    ...client,
    requestTransactionAuthorizationForZelvo: request =>
      inTurn(() => client.requestTransactionAuthorizationForZelvo(request))
  };
};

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
    // what the last checkout still waits for otherwise doesn't reach the next one
    yield* race({ checkout: call(watchCheckout, client), next: take(initPaymentStateAction) });
  }
}
