import * as O from "fp-ts/Option";
import { call, put, select } from "typed-redux-saga";
import { takeLeading } from "@/app/saga/watch";
import {
  dorvanCredentialsEidSelector,
  dorvanDocumentsSelector
} from "@/features/dorvan/store/credentials";
import { dorvanIntegrityKeyTagSelector } from "@/features/dorvan/store/dorvan";
import {
  dorvanLifecycleStoresReset,
  dorvanLifecycleWalletReset
} from "@/features/dorvan/store/dorvanActions";
import { walletRemoveCardsByType } from "@/features/wallet/store/walletActions";
import { os } from "@/platform/os";
import { deleteKeysSaga } from "./keys";

/** Documents and cards go at once, whatever becomes of their keys. */
export function* handleWalletInstanceResetSaga() {
  const integrityKeyTag = O.toUndefined(yield* select(dorvanIntegrityKeyTagSelector));
  const eid = O.toUndefined(yield* select(dorvanCredentialsEidSelector));
  const documents = yield* select(dorvanDocumentsSelector);
  yield* put(dorvanLifecycleStoresReset());
  yield* put(walletRemoveCardsByType("dorvan"));
  yield* call(deleteKeysSaga, [
    // on iOS the phone's own service holds it
    ...(integrityKeyTag !== undefined && os.isAndroid ? [integrityKeyTag] : []),
    ...[eid, ...documents].flatMap(credential => (credential ? [credential.keyTag] : []))
  ]);
}

export function* watchDorvanLifecycleSaga() {
  yield* takeLeading(dorvanLifecycleWalletReset, handleWalletInstanceResetSaga);
}
