import type { StoredCredential } from "@/features/dorvan/api/credential";
import { dorvanKeysMade } from "@/features/dorvan/store/dorvanActions";
import { keyStore } from "@/platform/keyStore";
import { random } from "@/platform/random";
import { obtainCredential } from "@/walletProtocol/credential/credentialRequest";
import { verifyAndParseCredential } from "@/walletProtocol/credential/verification";
import { createCryptoContextFor } from "@/walletProtocol/keys";
import type { AuthorizedAccess } from "./identityRequests";
import type { AppStore } from "./shared";

/** Where the credential is going, and whether anybody still waits for it. */
export interface Issuance {
  readonly store: AppStore;
  readonly signal: AbortSignal;
}

const broken = () => new Error("The issuance was broken off");

/** Gets a credential for a new key, which is deleted later if the wallet doesn't keep the credential. */
export const obtainStoredCredential = async (
  { store, signal }: Issuance,
  credentialType: string,
  { issuerConf, accessToken, clientId, credentialDefinition, dPoPContext }: AuthorizedAccess,
  /** false: it must hold whatever the issuer lists */
  ignoreMissingAttributes?: boolean
): Promise<StoredCredential> => {
  if (signal.aborted) {
    throw broken();
  }
  const keyTag = random.uuid();
  store.dispatch(dorvanKeysMade([keyTag]));
  await keyStore.generate(keyTag);
  if (signal.aborted) {
    // the search for unused keys may have run before this key existed
    await keyStore.deleteKey(keyTag);
    throw broken();
  }
  const credentialCryptoContext = createCryptoContextFor(keyTag);
  const { credential, format } = await obtainCredential(
    issuerConf,
    accessToken,
    clientId,
    credentialDefinition,
    { credentialCryptoContext, dPopCryptoContext: dPoPContext }
  );
  const { parsedCredential, expiration, issuedAt } = await verifyAndParseCredential(
    issuerConf,
    credential,
    format,
    { credentialCryptoContext, ignoreMissingAttributes }
  );
  return {
    parsedCredential,
    issuerConf,
    keyTag,
    credentialType,
    format,
    credential,
    jwt: {
      expiration: expiration.toISOString(),
      ...(issuedAt && { issuedAt: issuedAt.toISOString() })
    }
  };
};
