/** How long the wallet waits for its cards, and what stands in their places meanwhile. */
import { delay, put, race, select, take } from "typed-redux-saga";
import { takeLatest, takeLeading } from "@/app/saga/watch";
import { selectWalletCards, selectWalletPlaceholders } from "@/features/wallet/store/wallet";
import {
  walletAddCards,
  walletResetPlaceholders,
  walletToggleLoadingState
} from "@/features/wallet/store/walletActions";

const PATIENCE_MS = 2000;

type Toggle = ReturnType<typeof walletToggleLoadingState>;

function* handleWalletLoadingStateSaga({ payload: isLoading }: Toggle) {
  if (isLoading && (yield* select(selectWalletCards)).length === 0) {
    yield* race({ cards: take(walletAddCards), timeout: delay(PATIENCE_MS) });
    yield* put(walletToggleLoadingState(false));
  }
}

function* handleWalletPlaceholdersTimeout({ payload: isLoading }: Toggle) {
  if (isLoading) {
    yield* delay(PATIENCE_MS);
    yield* put(walletResetPlaceholders(yield* select(selectWalletCards)));
  }
}

export function* watchWalletSaga() {
  if ((yield* select(selectWalletCards)).length === 0) {
    yield* put(walletAddCards(yield* select(selectWalletPlaceholders)));
  }
  yield* takeLatest(walletToggleLoadingState, handleWalletLoadingStateSaga);
  yield* takeLeading(walletToggleLoadingState, handleWalletPlaceholdersTimeout);
}
