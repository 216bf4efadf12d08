import type { StoredCredential, StoredStatusAttestation } from "@/features/dorvan/api/credential";
import {
  statusAttestation,
  verifyAndParseStatusAttestation
} from "@/walletProtocol/credential/status";
import { createCryptoContextFor } from "@/walletProtocol/keys";

/** Fails unless the issuer says that the document is valid. */
export const getCredentialStatusAttestation = async ({
  issuerConf,
  credential,
  keyTag
}: StoredCredential) => {
  const credentialCryptoContext = createCryptoContextFor(keyTag);
  const answer = await statusAttestation(issuerConf, credential, credentialCryptoContext);
  const { parsedStatusAttestation } = await verifyAndParseStatusAttestation(issuerConf, answer, {
    credential,
    credentialCryptoContext
  });
  return { ...answer, parsedStatusAttestation };
};

export const getValidStatus = async (
  credential: StoredCredential
): Promise<StoredStatusAttestation> => {
  const attestation = await getCredentialStatusAttestation(credential);
  return {
    credentialStatus: "valid",
    statusAttestation: attestation.statusAttestation,
    parsedStatusAttestation: attestation.parsedStatusAttestation.payload
  };
};
