/** The workers of the credential wallet. */
import { actionChannel, call, put } from "typed-redux-saga";
import { forkGuarded, takeLatest } from "@/app/saga/watch";
import {
  dorvanCieIsSupported,
  dorvanIssuanceEnded,
  dorvanWalletInstanceRequest
} from "@/features/dorvan/store/dorvanActions";
import type { Session } from "@/session/session";
import { handleWalletCredentialsRehydration, watchDorvanCredentialsSaga } from "./cards";
import { watchDorvanIdentificationSaga } from "./identification";
import { deleteUnusedKeysSaga } from "./keys";
import { checkCredentialsStatusAttestation } from "./status";
import { answerWalletInstanceRequests, checkWalletInstanceStateSaga } from "./walletInstance";

export function* checkWalletInstanceAndCredentialsValiditySaga() {
  yield* call(checkWalletInstanceStateSaga);
  yield* call(checkCredentialsStatusAttestation);
}

export function* watchDorvanSaga(session: Session) {
  const requests = yield* actionChannel(dorvanWalletInstanceRequest);
  yield* forkGuarded(answerWalletInstanceRequests, session, requests);
  yield* forkGuarded(handleWalletCredentialsRehydration);
  yield* watchDorvanIdentificationSaga();
  yield* watchDorvanCredentialsSaga();
  yield* takeLatest(dorvanIssuanceEnded, deleteUnusedKeysSaga);
  yield* forkGuarded(checkWalletInstanceAndCredentialsValiditySaga);
  yield* forkGuarded(deleteUnusedKeysSaga);
  yield* put(dorvanCieIsSupported.request());
}
