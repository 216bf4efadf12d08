import * as O from "fp-ts/Option";
import { call, put, select } from "typed-redux-saga";
import { takeEvery } from "@/app/saga/watch";
import { dorvanIntegrityKeyTagSelector } from "@/features/dorvan/store/dorvan";
import {
  dorvanLifecycleStoresReset,
  dorvanLifecycleWalletReset
} from "@/features/dorvan/store/dorvanActions";
import { walletRemoveCardsByType } from "@/features/wallet/store/walletActions";
import { os } from "@/platform/os";
import { deleteKeysSaga, holderTagsSelector } from "./keys";

/** Documents and cards go at once, whatever becomes of their keys. */
export function* handleWalletInstanceResetSaga() {
  const integrityKeyTag = O.toUndefined(yield* select(dorvanIntegrityKeyTagSelector));
  const holderTags = yield* select(holderTagsSelector);
  yield* put(dorvanLifecycleStoresReset());
  yield* put(walletRemoveCardsByType("dorvan"));
  yield* call(deleteKeysSaga, [
    // on iOS the phone's own service holds it
    ...(integrityKeyTag !== undefined && os.isAndroid ? [integrityKeyTag] : []),
    ...holderTags
  ]);
}

/** Each empties the wallet: the one before may still wait for the phone's storage. */
export function* watchDorvanLifecycleSaga() {
  yield* takeEvery(dorvanLifecycleWalletReset, handleWalletInstanceResetSaga);
}
