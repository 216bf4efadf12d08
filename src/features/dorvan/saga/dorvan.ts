/** The workers of the credential wallet. */
import { buffers } from "redux-saga";
import { actionChannel, call, put, take } from "typed-redux-saga";
import { forkGuarded, guarded, takeLatest } from "@/app/saga/watch";
import {
  dorvanCieIsSupported,
  dorvanIssuanceEnded,
  dorvanWalletInstanceRequest
} from "@/features/dorvan/store/dorvanActions";
import type { Session } from "@/session/session";
import { identificationSuccess } from "@/session/store/identificationActions";
import { handleWalletCredentialsRehydration, watchDorvanCredentialsSaga } from "./cards";
import { watchDorvanIdentificationSaga } from "./identification";
import { deleteUnusedKeysSaga } from "./keys";
import { checkCredentialsStatusAttestation } from "./status";
import { answerWalletInstanceRequests, checkWalletInstanceStateSaga } from "./walletInstance";

export function* checkWalletInstanceAndCredentialsValiditySaga() {
  yield* call(checkWalletInstanceStateSaga);
  yield* call(checkCredentialsStatusAttestation);
}

/**
 * An app may stay open for days: documents are checked again after each unlock, one check after the other, so that
 * no earlier answer comes last. The instance isn't: its new key would break an issuance under way.
 */
function* watchValiditySaga() {
  const unlocks = yield* actionChannel(identificationSuccess, buffers.sliding(1));
  yield* call(guarded, checkWalletInstanceAndCredentialsValiditySaga);
  while (true) {
    yield* take(unlocks);
    yield* call(guarded, checkCredentialsStatusAttestation);
  }
}

export function* watchDorvanSaga(session: Session) {
  const requests = yield* actionChannel(dorvanWalletInstanceRequest);
  yield* forkGuarded(answerWalletInstanceRequests, session, requests);
  yield* forkGuarded(handleWalletCredentialsRehydration);
  yield* watchDorvanIdentificationSaga();
  yield* watchDorvanCredentialsSaga();
  yield* takeLatest(dorvanIssuanceEnded, deleteUnusedKeysSaga);
  yield* forkGuarded(watchValiditySaga);
  yield* forkGuarded(deleteUnusedKeysSaga);
  yield* put(dorvanCieIsSupported.request());
}
