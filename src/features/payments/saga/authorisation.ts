/** Asks for the page on which the citizen confirms a payment to their bank. */
import { call, put, select } from "typed-redux-saga";
import { fetchTimeout } from "@/app/config";
import { getGenericError, getTimeoutError, type NetworkError } from "@/core/errors";
import { NothingDoneError } from "@/core/http/fetch";
import { createLock } from "@/core/lock";
import { isOffline } from "@/core/offline";
import * as pot from "@/core/pot";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import type {
  RequestAuthorizationRequest,
  RequestAuthorizationResponse,
  TransactionInfo
} from "@/features/payments/api/checkout/records";
import { paymentStandsAction } from "@/features/payments/store/atBank";
import { selectCheckout } from "@/features/payments/store/checkout";
import {
  type AuthorizationRequest,
  paymentsDeleteTransactionAction,
  paymentsGetPaymentTransactionInfoAction,
  paymentsStartPaymentAuthorizationAction
} from "@/features/payments/store/checkoutActions";
import { paymentsOutcome } from "./platformSession";
import { cancelTransaction, readStatus, readTransaction } from "./transaction";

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

/** With these, it is sure that no bank was asked. */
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
  const { transactionId } = payload;
  const success = (page: RequestAuthorizationResponse) =>
    paymentsStartPaymentAuthorizationAction.success({ ...page, transactionId });
  const failure = (error: NetworkError) =>
    paymentsStartPaymentAuthorizationAction.failure({ ...error, transactionId });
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
        // the address of the bank's page is lost, so that nobody can confirm the payment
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
  { payload }: ReturnType<typeof paymentsStartPaymentAuthorizationAction.request>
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
    // without a page the payment is cancelled, and the citizen is told
    yield* put(paymentStandsAction({ transactionId, phase: "unclear" }));
  }
}

/** A request that was given up may still be under way. If it came after the next one, that one's page would be lost. */
export const authorisingInTurn = (client: PaymentClient): PaymentClient => {
  const inTurn = createLock();
  return {
    ...client,
    requestTransactionAuthorizationForZelvo: request =>
      inTurn(() => client.requestTransactionAuthorizationForZelvo(request))
  };
};
