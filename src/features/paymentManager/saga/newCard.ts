/** Adds a card: the payment manager saves it, then the bank confirms it on a page that the screen shows. */
import { call, delay, put, race, select, take } from "typed-redux-saga";
import * as pot from "@/core/pot";
import { newCard, tracesOf } from "@/features/paymentManager/newCard";
import { getLookUpId, newLookUpId, resetLookUpId } from "@/features/paymentManager/store/lookUp";
import {
  addCreditCardOutcomeCode,
  lastPaymentOutcomeCodeSelector
} from "@/features/paymentManager/store/outcomeCodes";
import { getAllWallets } from "@/features/paymentManager/store/wallets";
import {
  addWalletCreditCardEnd,
  addWalletCreditCardFailure,
  addWalletCreditCardSuccess,
  addWalletCreditCardWithBackoffRetryRequest,
  addWalletNewCreditCardFailure,
  addWalletNewCreditCardSuccess,
  fetchWalletsFailure,
  fetchWalletsRequest,
  fetchWalletsSuccess,
  refreshPMTokenWhileAddCreditCard,
  type runStartOrResumeAddCreditCardSaga
} from "@/features/paymentManager/store/walletsActions";
import { type PaymentManager, refreshPageToken } from "./outcome";

/** how long the citizen sees that it has worked */
const successScreenDelay = 2000;

/** Gives the card as the payment manager has saved it, or why it hasn't. */
function* saveCard(favourite: boolean) {
  const { creditCardAddWallet: earlier } = yield* select(getAllWallets);
  const card = newCard.get();
  if (pot.isSome(earlier) || !card) {
    return earlier;
  }
  const creditCard = yield* call(tracesOf, card);
  yield* put(
    addWalletCreditCardWithBackoffRetryRequest({
      creditcard: { type: "CREDIT_CARD", favourite, creditCard },
      lookupId: yield* select(getLookUpId)
    })
  );
  yield* take([addWalletCreditCardSuccess, addWalletCreditCardFailure]);
  return (yield* select(getAllWallets)).creditCardAddWallet;
}

/** Reads the methods again, and gives the card as it stands there. */
function* findAdded(idWallet: number) {
  yield* put(fetchWalletsRequest());
  const list = yield* take([fetchWalletsSuccess, fetchWalletsFailure]);
  const wallets = fetchWalletsSuccess.match(list) ? list.payload : [];
  return wallets.find(wallet => wallet.idWallet === idWallet);
}

/** Gives whether the bank has confirmed the card; nothing when its page couldn't open. */
function* verifyCard(paymentManager: PaymentManager, idWallet: number, isRetry: boolean) {
  yield* put(refreshPMTokenWhileAddCreditCard.request({ idWallet }));
  // the bank may have confirmed the card on the page that failed
  if (isRetry && (yield* call(findAdded, idWallet))) {
    return true;
  }
  const token = yield* refreshPageToken(paymentManager, refreshPMTokenWhileAddCreditCard);
  if (token === undefined) {
    return undefined;
  }
  yield* take(addCreditCardOutcomeCode);
  const { outcomeCode } = yield* select(lastPaymentOutcomeCodeSelector);
  return outcomeCode?.status === "success";
}

/** Gives what the screen is to hear; nothing after a failure that it offers to try again. */
function* addCard(
  paymentManager: PaymentManager,
  {
    setAsFavorite,
    onSuccess,
    onFailure
  }: ReturnType<typeof runStartOrResumeAddCreditCardSaga>["payload"]
) {
  const isRetry = pot.isSome((yield* select(getAllWallets)).creditCardAddWallet);
  const saved = yield* call(saveCard, setAsFavorite);
  if (pot.isNone(saved)) {
    return pot.isError(saved) && saved.error.kind === "ALREADY_EXISTS"
      ? () => onFailure?.("ALREADY_EXISTS")
      : undefined;
  }
  const { idWallet } = saved.value.data;
  const isConfirmed = yield* call(verifyCard, paymentManager, idWallet, isRetry);
  if (isConfirmed === undefined) {
    return undefined;
  }
  if (!isConfirmed) {
    yield* put(addWalletNewCreditCardFailure());
    yield* put(fetchWalletsRequest());
    return () => onFailure?.();
  }
  yield* put(addWalletNewCreditCardSuccess());
  const wallet = yield* call(findAdded, idWallet);
  yield* delay(successScreenDelay);
  return () => onSuccess?.(wallet);
}

/** Stops when the citizen gives the card up. */
export function* startOrResumeAddCreditCardSaga(
  paymentManager: PaymentManager,
  { payload }: ReturnType<typeof runStartOrResumeAddCreditCardSaga>
) {
  yield* put(newLookUpId());
  const { tell, givenUp } = yield* race({
    tell: call(addCard, paymentManager, payload),
    givenUp: take(addWalletCreditCardEnd)
  });
  yield* put(resetLookUpId());
  if (tell) {
    newCard.forget();
    yield* put(addWalletCreditCardEnd());
    tell();
  } else if (givenUp) {
    // the bank may have confirmed the card all the same
    yield* put(fetchWalletsRequest());
  }
}
