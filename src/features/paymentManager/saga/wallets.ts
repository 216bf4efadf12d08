/** Saved payment methods: loads them, and changes them as the citizen wants. */
import type { Action, PayloadAction } from "@reduxjs/toolkit";
import { call, put, race, select, take } from "typed-redux-saga";
import { getNetworkError, isTimeoutError } from "@/core/errors";
import * as pot from "@/core/pot";
import { ZelvoToast } from "@/design/toasts";
import {
  trackWalletsLoadRequest,
  trackWalletsLoadSuccess
} from "@/features/paymentManager/analytics";
import { convertWalletV2toWalletV1 } from "@/features/paymentManager/api/convertWallet";
import { newCard } from "@/features/paymentManager/newCard";
import { paymentIdSelector } from "@/features/paymentManager/store/payment";
import { getWalletsById } from "@/features/paymentManager/store/wallets";
import {
  addWalletCreditCardFailure,
  type addWalletCreditCardRequest,
  addWalletCreditCardSuccess,
  deleteAllPaymentMethodsByFunction,
  deleteWalletFailure,
  type deleteWalletRequest,
  deleteWalletSuccess,
  fetchWalletsFailure,
  fetchWalletsSuccess,
  paymentUpdateWalletPsp,
  setFavouriteWalletFailure,
  setFavouriteWalletSuccess,
  updatePaymentStatus
} from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import { conclude, outcomeOf, type PaymentManager } from "./outcome";

/** Gives what it has dispatched. */
export function* getWalletsV2(paymentManager: PaymentManager) {
  trackWalletsLoadRequest();
  const outcome = yield* outcomeOf(paymentManager, paymentManager.client.getWalletsV2, {
    answers: { 200: ({ data = [] }) => fetchWalletsSuccess(data.map(convertWalletV2toWalletV1)) },
    failure: fetchWalletsFailure
  });
  if (fetchWalletsSuccess.match(outcome)) {
    // the same action also tells of what an addition has answered
    trackWalletsLoadSuccess(outcome.payload.length);
  }
  yield* put(outcome);
  return outcome;
}

const changes = [
  deleteWalletSuccess,
  deleteAllPaymentMethodsByFunction.success,
  setFavouriteWalletSuccess,
  updatePaymentStatus.success,
  paymentUpdateWalletPsp.success
].map(({ type }) => type);

/** The same, but asks again when a method changes meanwhile: the answer may be from before the change. */
export function* getWallets(paymentManager: PaymentManager) {
  while (true) {
    const { list } = yield* race({
      list: call(getWalletsV2, paymentManager),
      change: take(changes)
    });
    if (list) {
      return list;
    }
  }
}

/** Whatever the answer, or without one, the list tells whether the method is gone, perhaps from another phone. */
export function* deleteWalletRequestHandler(
  paymentManager: PaymentManager,
  { payload }: ReturnType<typeof deleteWalletRequest>
) {
  const { client } = paymentManager;
  const { walletId: id } = payload;
  let outcome = yield* outcomeOf(paymentManager, access => client.deleteWallet({ ...access, id }), {
    answers: { 200: () => deleteWalletSuccess([]) },
    failure: deleteWalletFailure
  });
  const list = yield* call(getWallets, paymentManager);
  const held = Object.values(pot.getOrElse(yield* select(getWalletsById), {}));
  const others = held.filter(({ idWallet }) => idWallet !== id);
  const isGone = fetchWalletsSuccess.match(list) && others.length === held.length;
  if (isGone || deleteWalletSuccess.match(outcome)) {
    outcome = deleteWalletSuccess(others);
  }
  yield* call(
    conclude,
    outcome,
    { success: deleteWalletSuccess, failure: deleteWalletFailure },
    payload
  );
}

export function* deleteAllPaymentMethodsByFunctionRequestHandler(
  paymentManager: PaymentManager,
  { payload: service }: ReturnType<typeof deleteAllPaymentMethodsByFunction.request>
) {
  const { client } = paymentManager;
  const { success, failure } = deleteAllPaymentMethodsByFunction;
  yield* put(
    yield* outcomeOf(
      paymentManager,
      access => client.deleteAllPaymentMethodsByFunction({ ...access, service }),
      {
        answers: {
          200: ({ data: { deletedWallets, remainingWallets } }) =>
            success({
              deletedMethodsCount: deletedWallets,
              wallets: remainingWallets.map(convertWalletV2toWalletV1)
            })
        },
        failure: error => failure({ error })
      }
    )
  );
}

const ALREADY_EXISTS = "creditcard.already_exists";

export function* addWalletCreditCardRequestHandler(
  paymentManager: PaymentManager,
  { payload: { creditcard } }: ReturnType<typeof addWalletCreditCardRequest>
) {
  const { client } = paymentManager;
  const failed = (reason: string) => addWalletCreditCardFailure({ kind: "GENERIC_ERROR", reason });
  const creditCard = newCard.get();
  if (!creditCard) {
    yield* put(failed("the card is no longer known"));
    return;
  }
  const data = { ...creditcard, creditCard };
  yield* put(
    yield* outcomeOf(paymentManager, access => client.addWalletCreditCard({ ...access, data }), {
      answers: {
        // the answer may repeat the number and the security code
        200: ({ data: { idWallet, creditCard: { id, brand } = {} } }) =>
          addWalletCreditCardSuccess({ data: { idWallet, creditCard: { id, brand } } }),
        422: ({ message }): Action =>
          message === ALREADY_EXISTS
            ? addWalletCreditCardFailure({ kind: "ALREADY_EXISTS" })
            : failed("response status 422")
      },
      failure: ({ message }) => failed(message)
    })
  );
}

/** After the lost answer to a change the list tells how the method is now. */
function* readMethod(paymentManager: PaymentManager, id: number) {
  const list = yield* call(getWallets, paymentManager);
  const wallets = fetchWalletsSuccess.match(list) ? list.payload : [];
  return wallets.find(({ idWallet }) => idWallet === id);
}

export function* setFavouriteWalletRequestHandler(
  paymentManager: PaymentManager,
  { payload: id }: PayloadAction<number>
) {
  const { client } = paymentManager;
  let outcome = yield* outcomeOf(
    paymentManager,
    access => client.favouriteWallet({ ...access, id }),
    {
      answers: { 200: ({ data }) => setFavouriteWalletSuccess(data) },
      failure: setFavouriteWalletFailure
    }
  );
  if (
    setFavouriteWalletFailure.match(outcome) &&
    isTimeoutError(getNetworkError(outcome.payload))
  ) {
    const method = yield* call(readMethod, paymentManager, id);
    outcome = method?.favourite ? setFavouriteWalletSuccess(method) : outcome;
  }
  yield* put(outcome);
}

export function* updatePaymentStatusSaga(
  paymentManager: PaymentManager,
  { payload }: ReturnType<typeof updatePaymentStatus.request>
) {
  const { client } = paymentManager;
  const { success } = updatePaymentStatus;
  const failure = (error: Error) => updatePaymentStatus.failure(getNetworkError(error));
  let outcome = yield* outcomeOf(
    paymentManager,
    access => client.updatePaymentStatus({ ...access, ...payload }),
    {
      answers: {
        200: ({ data }): Action =>
          data ? success(convertWalletV2toWalletV1(data)) : failure(new Error("payload is empty"))
      },
      failure
    }
  );
  if (updatePaymentStatus.failure.match(outcome) && isTimeoutError(outcome.payload)) {
    const method = yield* call(readMethod, paymentManager, payload.idWallet);
    outcome = method?.paymentMethod?.tallix === payload.paymentEnabled ? success(method) : outcome;
  }
  yield* put(outcome);
  if (success.match(outcome)) {
    ZelvoToast.success(I18n.t("wallet.methods.card.tallixCapability.operationCompleted"));
  }
}

export function* updateWalletPspRequestHandler(
  paymentManager: PaymentManager,
  { payload }: ReturnType<typeof paymentUpdateWalletPsp.request>
) {
  const { client, providerChoices } = paymentManager;
  const { psp, wallet, idPayment } = payload;
  const { success, failure } = paymentUpdateWalletPsp;
  const { idWallet } = wallet;
  const choice = { idPayment, idWallet, idPsp: psp.id };
  const body = { data: { idPsp: psp.id, idPagamentoFromEC: idPayment } };
  let outcome = yield* outcomeOf(
    paymentManager,
    access =>
      providerChoices.send(choice, () => client.updateWalletPsp({ ...access, id: idWallet, body })),
    {
      answers: { 200: ({ data }) => success({ wallets: [], updatedWallet: data }) },
      failure,
      inTurn: providerChoices.inTurn
    }
  );
  if (success.match(outcome)) {
    yield* call(getWalletsV2, paymentManager);
    // as they are now, or were before if that can't be had
    const held = pot.getOrElse(yield* select(getWalletsById), {});
    outcome =
      idWallet in held
        ? success({ ...outcome.payload, wallets: Object.values(held) })
        : failure(new Error("response status 200"));
  }
  // who asked leads on to the confirmation, which mustn't open over another payment
  const current = pot.toUndefined(yield* select(paymentIdSelector));
  yield* call(conclude, outcome, paymentUpdateWalletPsp, current === idPayment ? payload : {});
}
