import type { Store } from "@reduxjs/toolkit";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { dorvanKeysMade } from "@/features/dorvan/store/dorvanActions";
import { keyStore } from "@/platform/keyStore";
import { random } from "@/platform/random";
import { obtainCredential } from "@/walletProtocol/credential/credentialRequest";
import { verifyAndParseCredential } from "@/walletProtocol/credential/verification";
import { createCryptoContextFor } from "@/walletProtocol/keys";
import type { AuthorizedAccess } from "./identityRequests";

/** A credential for a key of its own, which goes again if the wallet doesn't keep the credential. */
export const obtainStoredCredential = async (
  store: Store,
  credentialType: string,
  { issuerConf, accessToken, clientId, credentialDefinition, dPoPContext }: AuthorizedAccess,
  /** false: it must hold whatever the issuer lists */
  ignoreMissingAttributes?: boolean
): Promise<StoredCredential> => {
  const keyTag = random.uuid();
  store.dispatch(dorvanKeysMade([keyTag]));
  await keyStore.generate(keyTag);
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
