/** Asks issuers whether the wallet's documents are still valid. */
import { all, call, put, select } from "typed-redux-saga";
import { trackAllCredentialProfileAndSuperProperties } from "@/features/dorvan/analytics";
import type { StoredCredential, StoredStatusAttestation } from "@/features/dorvan/api/credential";
import { getValidStatus } from "@/features/dorvan/statusAttestation";
import { dorvanDocumentsSelector } from "@/features/dorvan/store/credentials";
import { dorvanLifecycleIsValidSelector } from "@/features/dorvan/store/dorvan";
import { dorvanCredentialsStatusUpdated } from "@/features/dorvan/store/dorvanActions";
import { StatusAttestationInvalid } from "@/walletProtocol/errors";

export const shouldRequestStatusAttestation = ({
  storedStatusAttestation: status
}: StoredCredential): boolean => {
  switch (status?.credentialStatus) {
    case undefined:
    case "unknown":
      return true;
    case "invalid":
      return false;
    case "valid":
      return Date.now() > status.parsedStatusAttestation.exp * 1000;
    default:
      throw new Error("Unexpected credential status");
  }
};

/** A stored status of an unknown kind must not stop the check of the other documents. */
const isStatusWanted = (credential: StoredCredential): boolean => {
  try {
    return shouldRequestStatusAttestation(credential);
  } catch {
    return true;
  }
};

export function* updateCredentialStatusAttestationSaga(credential: StoredCredential) {
  const status = (storedStatusAttestation: StoredStatusAttestation): StoredCredential => ({
    ...credential,
    storedStatusAttestation
  });
  try {
    return status(yield* call(getValidStatus, credential));
  } catch (error) {
    const isInvalid = error instanceof StatusAttestationInvalid;
    return status({ credentialStatus: isInvalid ? "invalid" : "unknown" });
  }
}

export function* checkCredentialsStatusAttestation() {
  if (!(yield* select(dorvanLifecycleIsValidSelector))) {
    return;
  }
  const documents = (yield* select(dorvanDocumentsSelector)).filter(isStatusWanted);
  if (documents.length === 0) {
    return;
  }
  const updated = yield* all(
    documents.map(document => call(updateCredentialStatusAttestationSaga, document))
  );
  yield* put(dorvanCredentialsStatusUpdated(updated));
  void trackAllCredentialProfileAndSuperProperties(yield* select());
}
