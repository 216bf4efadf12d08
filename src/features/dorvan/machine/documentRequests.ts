/** A further document, asked of its issuer by the identity that the wallet holds. */
import { dorvanEaaProviderBaseUrl, dorvanIssuanceRedirectUri } from "@/app/config";
import { msSince } from "@/core/dates";
import { isOfAnother } from "@/features/dorvan/api/claims";
import type { CredentialType, StoredCredential } from "@/features/dorvan/api/credential";
import { DPOP_KEYTAG, regenerateCryptoKey, WIA_KEYTAG } from "@/features/dorvan/integrity";
import { IdentityRefusedError } from "@/features/dorvan/issuanceFailures";
import { authorizeAccess } from "@/walletProtocol/credential/accessToken";
import {
  evaluateIssuerTrust,
  startUserAuthorization
} from "@/walletProtocol/credential/authorizationRequest";
import {
  completeUserAuthorizationWithFormPostJwtMode,
  getRequestedCredentialToBePresented
} from "@/walletProtocol/credential/presentedIdentity";
import {
  AuthorizationIdpError,
  isClockWrong,
  UnexpectedStatusCodeError
} from "@/walletProtocol/errors";
import { createCryptoContextFor } from "@/walletProtocol/keys";
import type { CryptoContext } from "@/walletProtocol/types";
import type { RequestedCredential } from "./credentialIssuanceMachine";
import { type Issuance, obtainStoredCredential } from "./obtainStoredCredential";

const wiaCryptoContext = createCryptoContextFor(WIA_KEYTAG);

interface Request {
  readonly credentialType: CredentialType;
  readonly walletInstanceAttestation: string;
}

/** What the issuer wants to see; nothing is shown before the citizen agrees. */
export const requestCredential = async ({
  credentialType,
  walletInstanceAttestation
}: Request): Promise<RequestedCredential> => {
  const { issuerConf } = await evaluateIssuerTrust(dorvanEaaProviderBaseUrl);
  const { issuerRequestUri, ...authorization } = await startUserAuthorization(
    issuerConf,
    credentialType,
    { walletInstanceAttestation, redirectUri: dorvanIssuanceRedirectUri, wiaCryptoContext }
  );
  const requestedCredential = await getRequestedCredentialToBePresented(
    issuerRequestUri,
    authorization.clientId,
    issuerConf
  );
  return { ...authorization, requestedCredential, issuerConf };
};

/** These say nothing of the identity: the issuer is busy, or denies the document for another reason. */
const OTHER_REASONS = /^(?:server_error|temporarily_unavailable|access_denied)$/;
const OTHER_STATUSES = [404, 429];

const DAY_MS = 24 * 60 * 60_000;

/** Whether a new identity could help: not if this one is of today, nor if the phone's clock makes any seem forged. */
const isRefusalOf =
  ({ jwt: { issuedAt } }: StoredCredential) =>
  (error: unknown) => {
    if (issuedAt !== undefined && msSince(Date.parse(issuedAt)) < DAY_MS) {
      return false;
    }
    return error instanceof AuthorizationIdpError
      ? !OTHER_REASONS.test(error.error)
      : error instanceof UnexpectedStatusCodeError &&
          error.statusCode >= 400 &&
          error.statusCode < 500 &&
          !OTHER_STATUSES.includes(error.statusCode) &&
          !isClockWrong(error);
  };

const tellingRefusal = <T>(answer: Promise<T>, isRefused: (error: unknown) => boolean) =>
  answer.catch((cause: unknown) => {
    throw isRefused(cause)
      ? new IdentityRefusedError("The identity can't be presented", { cause })
      : cause;
  });

/** If the phone refuses the identity's key, the identity counts as refused. */
const identityContextOf = ({ keyTag }: StoredCredential): CryptoContext => {
  const { getPublicKey, getSignature } = createCryptoContextFor(keyTag);
  return {
    getPublicKey: () => tellingRefusal(getPublicKey(), () => true),
    getSignature: text => tellingRefusal(getSignature(text), () => true)
  };
};

export const obtainCredential = async (
  issuance: Issuance,
  {
    credentialType,
    walletInstanceAttestation,
    requestedCredential,
    pid,
    clientId,
    codeVerifier,
    credentialDefinition,
    issuerConf
  }: Request & RequestedCredential & { readonly pid: StoredCredential }
): Promise<{ readonly credential: StoredCredential }> => {
  await regenerateCryptoKey(DPOP_KEYTAG);
  const dPoPContext = createCryptoContextFor(DPOP_KEYTAG);
  const { code } = await tellingRefusal(
    completeUserAuthorizationWithFormPostJwtMode(requestedCredential, {
      wiaCryptoContext,
      pidCryptoContext: identityContextOf(pid),
      pid: pid.credential,
      walletInstanceAttestation
    }),
    isRefusalOf(pid)
  );
  const { accessToken } = await authorizeAccess(
    issuerConf,
    code,
    clientId,
    dorvanIssuanceRedirectUri,
    codeVerifier,
    { walletInstanceAttestation, wiaCryptoContext, dPopCryptoContext: dPoPContext }
  );
  const access = { issuerConf, accessToken, clientId, credentialDefinition, dPoPContext };
  const credential = await obtainStoredCredential(issuance, credentialType, access, false);
  if (isOfAnother(credential, pid)) {
    throw new Error("The issuer has made another person's document");
  }
  return { credential };
};
