/** The citizen's identity, asked of its issuer once they have proven who they are. */
import { dorvanPidProviderBaseUrl } from "@/app/config";
import { insistentFetch } from "@/core/http/fetch";
import { CredentialType, type StoredCredential } from "@/features/dorvan/api/credential";
import { ciePinRedirectUri, getIdpHint, getRedirectUri } from "@/features/dorvan/identityProviders";
import { DPOP_KEYTAG, regenerateCryptoKey, WIA_KEYTAG } from "@/features/dorvan/integrity";
import { display } from "@/platform/display";
import { loginSession } from "@/platform/loginSession";
import type { LoginError } from "@/platform/types";
import { authorizeAccess, type TokenResponse } from "@/walletProtocol/credential/accessToken";
import {
  evaluateIssuerTrust,
  startUserAuthorization
} from "@/walletProtocol/credential/authorizationRequest";
import { parseRedirect } from "@/walletProtocol/credential/authorizationResponse";
import {
  type AuthorizationContext,
  completeUserAuthorizationWithQueryMode,
  getAuthUrl
} from "@/walletProtocol/credential/browserAuthorization";
import { OperationAbortedError } from "@/walletProtocol/errors";
import { createCryptoContextFor } from "@/walletProtocol/keys";
import type { CryptoContext } from "@/walletProtocol/types";
import type {
  BegunIdentification,
  CieAuthContext,
  OutsideIdentification
} from "./eidIssuanceMachine";
import { type Issuance, obtainStoredCredential } from "./obtainStoredCredential";

/** What comes of an authorisation: all that the credential's request needs. */
export type AuthorizedAccess = Pick<
  CieAuthContext,
  "issuerConf" | "clientId" | "credentialDefinition"
> & { readonly accessToken: TokenResponse; readonly dPoPContext: CryptoContext };

type BegunAuthorization = Pick<
  CieAuthContext,
  "clientId" | "codeVerifier" | "credentialDefinition"
>;

const wiaCryptoContext = createCryptoContextFor(WIA_KEYTAG);

const startAuthorization = async (walletInstanceAttestation: string, redirectUri: string) => {
  const { issuerConf } = await evaluateIssuerTrust(dorvanPidProviderBaseUrl);
  const authorization = await startUserAuthorization(issuerConf, CredentialType.PID, {
    walletInstanceAttestation,
    redirectUri,
    wiaCryptoContext
  });
  return { issuerConf, ...authorization };
};

/** Each access has a key of its own to prove it with. */
const requestAccess = (
  { issuerConf, clientId, codeVerifier }: Omit<CieAuthContext, "authUrl" | "callbackUrl">,
  code: string,
  redirectUri: string,
  walletInstanceAttestation: string
) =>
  // a code serves once: lost, it costs the citizen the whole identification
  display.keepOnDuring(async () => {
    await regenerateCryptoKey(DPOP_KEYTAG);
    const dPoPContext = createCryptoContextFor(DPOP_KEYTAG);
    const { accessToken } = await authorizeAccess(
      issuerConf,
      code,
      clientId,
      redirectUri,
      codeVerifier,
      { walletInstanceAttestation, wiaCryptoContext, dPopCryptoContext: dPoPContext }
    );
    return { accessToken, dPoPContext };
  });

export const startCieAuthFlow = async ({
  walletAttestation
}: {
  readonly walletAttestation: string;
}): Promise<Omit<CieAuthContext, "callbackUrl">> => {
  const { issuerConf, issuerRequestUri, clientId, codeVerifier, credentialDefinition } =
    await startAuthorization(walletAttestation, ciePinRedirectUri);
  const hint = getIdpHint({ mode: "ciePin", pin: "" });
  return {
    authUrl: getAuthUrl(issuerConf, clientId, issuerRequestUri, hint),
    issuerConf,
    clientId,
    codeVerifier,
    credentialDefinition
  };
};

export const completeCieAuthFlow = async ({
  callbackUrl,
  walletAttestation,
  ...authorization
}: Omit<CieAuthContext, "authUrl"> & { readonly walletAttestation: string }) =>
  requestAccess(
    authorization,
    parseRedirect(callbackUrl).code,
    ciePinRedirectUri,
    walletAttestation
  );

/** The error code of a browser that the citizen has closed. */
export const AUTH_SESSION_CLOSED = "NativeAuthSessionClosed";

/** The system's browser. Of its errors only the code is passed on. */
const browser: AuthorizationContext = {
  authorize: (url, scheme) =>
    loginSession.open(url, scheme).catch(({ userInfo }: LoginError) => {
      throw new Error(JSON.stringify({ error: userInfo?.error }));
    })
};

/** SPID and the card's app: the citizen leaves the app, and comes back with a code. */
export const startAndCompleteFullAuthFlow = async ({
  walletAttestation,
  identification,
  keep,
  untilInFront,
  signal
}: {
  readonly walletAttestation: string;
  readonly identification: OutsideIdentification;
  /** what the answer will need; nothing, once nobody waits for one */
  readonly keep: (authorization?: BegunAuthorization) => Promise<void>;
  /** the page, or the card's app, waits for the citizen */
  readonly untilInFront: () => Promise<void>;
  /** a wait that outlived the request would take the answer to the next one */
  readonly signal: AbortSignal;
}): Promise<AuthorizedAccess> => {
  const { mode } = identification;
  const hint = getIdpHint(identification);
  const redirectUri = getRedirectUri(mode);
  const { issuerRequestUri, ...authorization } = await startAuthorization(
    walletAttestation,
    redirectUri
  );
  const { issuerConf, ...begun } = authorization;
  const { clientId, credentialDefinition } = begun;
  if (signal.aborted) {
    // another request may have begun
    throw new OperationAbortedError("startAndCompleteFullAuthFlow");
  }
  await keep(begun);
  const { code } = await untilInFront()
    .then(() =>
      completeUserAuthorizationWithQueryMode(
        issuerRequestUri,
        clientId,
        issuerConf,
        hint,
        redirectUri,
        mode === "spid" ? browser : undefined,
        signal
      )
    )
    .finally(() => keep());
  const access = await requestAccess(authorization, code, redirectUri, walletAttestation);
  return { ...access, issuerConf, clientId, credentialDefinition };
};

/** The second half of an identification that an earlier run of the app has begun. */
export const completeEarlierAuthFlow = async (
  {
    identification,
    callbackUrl,
    clientId,
    codeVerifier,
    credentialDefinition
  }: BegunIdentification,
  walletAttestation: string
): Promise<AuthorizedAccess> => {
  // without it the citizen would have to identify themselves anew
  const { issuerConf } = await evaluateIssuerTrust(dorvanPidProviderBaseUrl, {
    appFetch: insistentFetch()
  });
  const authorization = { issuerConf, clientId, codeVerifier, credentialDefinition };
  const { code } = parseRedirect(callbackUrl);
  const redirectUri = getRedirectUri(identification.mode);
  const access = await requestAccess(authorization, code, redirectUri, walletAttestation);
  return { ...access, issuerConf, clientId, credentialDefinition };
};

export const getPid = (issuance: Issuance, access: AuthorizedAccess): Promise<StoredCredential> =>
  display.keepOnDuring(() => obtainStoredCredential(issuance, CredentialType.PID, access));
