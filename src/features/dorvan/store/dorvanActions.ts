import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import type { BegunIdentification } from "@/features/dorvan/machine/eidIssuanceMachine";

/** Stored as numbers. */
export enum DorvanLifecycleState {
  DORVAN_LIFECYCLE_INSTALLED = 0,
  /** the wallet provider knows this phone's wallet */
  DORVAN_LIFECYCLE_OPERATIONAL = 1,
  /** it holds the citizen's identity */
  DORVAN_LIFECYCLE_VALID = 2,
  DORVAN_LIFECYCLE_DEACTIVATED = 3
}

export const dorvanLifecycleStateUpdated = createAction<DorvanLifecycleState>(
  "DORVAN_LIFECYCLE_STATE_UPDATED"
);
/** Empties the state; the keys and cards go with `dorvanLifecycleWalletReset`. */
export const dorvanLifecycleStoresReset = createAction("DORVAN_LIFECYCLE_STORES_RESET");
export const dorvanLifecycleWalletReset = createAction("DORVAN_LIFECYCLE_WALLET_RESET");
export const dorvanLifecycleIdentityCheckCompleted = createAction(
  "DORVAN_LIFECYCLE_IDENTITY_CHECK_COMPLETED"
);

export const dorvanStoreIntegrityKeyTag = createAction<string>("DORVAN_STORE_INTEGRITY_KEY_TAG");
export const dorvanRemoveIntegrityKeyTag = createAction("DORVAN_REMOVE_INTEGRITY_KEY_TAG");
export const dorvanWalletInstanceAttestationStore = createAction<string>(
  "DORVAN_WALLET_INSTANCE_ATTESTATION_STORE"
);

/** The citizen proves who they are outside of the app, which the system may end meanwhile. */
export const dorvanIdentificationBegun = createAction<BegunIdentification>(
  "DORVAN_IDENTIFICATION_BEGUN"
);
/** The answer has reached a new run of the app, which has yet to use it. */
export const dorvanIdentificationAnswered = createAction<BegunIdentification>(
  "DORVAN_IDENTIFICATION_ANSWERED"
);
/** Its answer has been taken, or isn't wanted any more. */
export const dorvanIdentificationEnded = createAction("DORVAN_IDENTIFICATION_ENDED");

/** Keys of the key store that were made for a document or for the wallet's instance, before they exist. */
export const dorvanKeysMade = createAction<ReadonlyArray<string>>("DORVAN_KEYS_MADE");
export const dorvanKeysDeleted = createAction<ReadonlyArray<string>>("DORVAN_KEYS_DELETED");
/** No issuance is under way any more: keys that it has made for nothing can go. */
export const dorvanIssuanceEnded = createAction("DORVAN_ISSUANCE_ENDED");

export interface WalletInstanceRequest {
  /** registers this phone's wallet, has it attested, or ends it */
  readonly operation: "create" | "attest" | "revoke";
  // one of the two is called, once
  /** the key's tag, the attestation, or nothing */
  readonly onSuccess: (result: string) => void;
  readonly onFailure: (error: unknown) => void;
}
/** The wallet provider takes only the citizen's session, which belongs to the workers. */
export const dorvanWalletInstanceRequest = createAction<WalletInstanceRequest>(
  "DORVAN_WALLET_INSTANCE_REQUEST"
);

export const dorvanCredentialsStore = createAction<ReadonlyArray<StoredCredential>>(
  "DORVAN_CREDENTIALS_STORE"
);
export const dorvanCredentialsRemove = createAction<StoredCredential>("DORVAN_CREDENTIALS_REMOVE");
/** Only the status changes, and only of a document that is still the same. */
export const dorvanCredentialsStatusUpdated = createAction<
  ReadonlyArray<Pick<StoredCredential, "keyTag" | "storedStatusAttestation">>
>("DORVAN_CREDENTIALS_STATUS_UPDATED");

export const dorvanNfcIsEnabled = asyncAction("DORVAN_NFC_IS_ENABLED")<void, boolean, Error>();
export const dorvanCieIsSupported = asyncAction("DORVAN_CIE_IS_SUPPORTED")<void, boolean, Error>();
