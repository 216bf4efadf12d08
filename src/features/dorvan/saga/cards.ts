/** The documents' cards in the wallet tab. They follow what the wallet holds, whatever changed it. */
import * as O from "fp-ts/Option";
import { call, put, select } from "typed-redux-saga";
import { takeEvery } from "@/app/saga/watch";
import { getCredentialStatus } from "@/features/dorvan/api/claims";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import {
  dorvanCredentialsEidSelector,
  dorvanDocumentsSelector
} from "@/features/dorvan/store/credentials";
import { dorvanLifecycleIsValidSelector } from "@/features/dorvan/store/dorvan";
import {
  DorvanLifecycleState,
  dorvanCredentialsRemove,
  dorvanCredentialsStatusUpdated,
  dorvanCredentialsStore,
  dorvanLifecycleStateUpdated
} from "@/features/dorvan/store/dorvanActions";
import {
  type DorvanWalletCard,
  walletAddCards,
  walletRemoveCards
} from "@/features/wallet/store/walletActions";
import { deleteKeysSaga } from "./keys";

const keyOf = ({ credentialType }: StoredCredential) => `DORVAN_${credentialType}`;

const cardOf = (credential: StoredCredential): DorvanWalletCard => ({
  key: keyOf(credential),
  type: "dorvan",
  category: "dorvan",
  credentialType: credential.credentialType,
  status: getCredentialStatus(credential, new Date())
});

function* showCards() {
  yield* put(walletAddCards((yield* select(dorvanDocumentsSelector)).map(cardOf)));
}

export function* handleWalletCredentialsRehydration() {
  const { lifecycle } = yield* select(({ features }) => features.dorvan);
  const hasIdentity = O.isSome(yield* select(dorvanCredentialsEidSelector));
  if (hasIdentity && lifecycle === DorvanLifecycleState.DORVAN_LIFECYCLE_OPERATIONAL) {
    // the app was killed after it had stored the identity, but not yet this
    yield* put(dorvanLifecycleStateUpdated(DorvanLifecycleState.DORVAN_LIFECYCLE_VALID));
  }
  if (yield* select(dorvanLifecycleIsValidSelector)) {
    yield* call(showCards);
  }
}

function* handleDorvanCredentialsRemoveSaga({
  payload
}: ReturnType<typeof dorvanCredentialsRemove>) {
  yield* put(walletRemoveCards([keyOf(payload)]));
  yield* call(deleteKeysSaga, [payload.keyTag]);
}

export function* watchDorvanCredentialsSaga() {
  yield* takeEvery([dorvanCredentialsStore, dorvanCredentialsStatusUpdated], showCards);
  yield* takeEvery(dorvanCredentialsRemove, handleDorvanCredentialsRemoveSaga);
}
