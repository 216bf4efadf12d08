/** What can pay a notice, and at what price. */
import * as O from "fp-ts/Option";
import { select } from "typed-redux-saga";
import { failed, getGenericError, getNetworkError } from "@/core/errors";
import type { PaymentClient } from "@/features/payments/api/checkout/client";
import {
  paymentsCalculatePaymentFeesAction,
  paymentsGetPaymentMethodsAction,
  paymentsGetPaymentUserMethodsAction,
  paymentsGetRecentPaymentMethodUsedAction
} from "@/features/payments/store/checkoutActions";
import { withoutRemoved } from "@/features/payments/store/methods";
import { preferredLanguageSelector } from "@/features/profile/store/persistedPreferences";
import { paymentsRequest } from "./platformSession";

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
  { payload: { onResponse } }: ReturnType<typeof paymentsGetPaymentUserMethodsAction.request>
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
  { payload }: ReturnType<typeof paymentsCalculatePaymentFeesAction.request>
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
