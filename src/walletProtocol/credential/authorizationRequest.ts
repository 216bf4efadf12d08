/** How an issuance begins: whom the wallet asks, and for what. */
import * as t from "io-ts";
import { closedRecord, list } from "@/core/codecs/records";
import { random } from "@/platform/random";
import { sha256ToBase64 } from "@/walletProtocol/encodings";
import { SignJWT } from "@/walletProtocol/jwt/sign";
import { generateRandomAlphaNumericString } from "@/walletProtocol/randomText";
import {
  answerOf,
  defaultFetch,
  encodeForm,
  FORM,
  hasStatus,
  hostOf
} from "@/walletProtocol/requests";
import { getCredentialIssuerEntityConfiguration } from "@/walletProtocol/trust/entities";
import { type IssuerConf, SupportedCredentialFormat } from "@/walletProtocol/trust/shapes";
import type { CryptoContext, FetchOptions } from "@/walletProtocol/types";
import {
  ASSERTION_TYPE,
  createClientAssertion,
  decode
} from "@/walletProtocol/walletProvider/attestation";

export const AuthorizationDetail = closedRecord("AuthorizationDetail", {
  credential_configuration_id: t.string,
  format: SupportedCredentialFormat,
  type: t.literal("openid_credential")
});
export type AuthorizationDetail = t.TypeOf<typeof AuthorizationDetail>;
export const AuthorizationDetails = list(AuthorizationDetail);
export type AuthorizationDetails = t.TypeOf<typeof AuthorizationDetails>;

/** The issuer is believed because its address is built in. */
export const evaluateIssuerTrust = async (
  issuerUrl: string,
  options?: FetchOptions
): Promise<{ readonly issuerConf: IssuerConf }> => ({
  issuerConf: (await getCredentialIssuerEntityConfiguration(issuerUrl, options)).payload.metadata
});

interface ParOptions extends FetchOptions {
  readonly wiaCryptoContext: CryptoContext;
}

const ParResponse = closedRecord("ParResponse", { request_uri: t.string });

/** Leaves the request with the issuer, and gives the address under which the browser names it. */
export const makeParRequest =
  ({ wiaCryptoContext, appFetch = defaultFetch }: ParOptions) =>
  async (
    clientId: string,
    codeVerifier: string,
    redirectUri: string,
    responseMode: string,
    parEndpoint: string,
    walletInstanceAttestation: string,
    authorizationDetails: AuthorizationDetails,
    assertionType: string
  ): Promise<string> => {
    const { kid } = await wiaCryptoContext.getPublicKey();
    const aud = hostOf(parEndpoint);
    const assertion = await createClientAssertion(walletInstanceAttestation, aud, wiaCryptoContext);
    const challenge = sha256ToBase64(codeVerifier);
    const request = await new SignJWT(wiaCryptoContext)
      .setProtectedHeader({ typ: "jwk", kid })
      .setPayload({
        jti: random.uuid(),
        aud,
        response_type: "code",
        response_mode: responseMode,
        client_id: clientId,
        iss: decode(walletInstanceAttestation).payload.cnf.jwk.kid,
        state: generateRandomAlphaNumericString(32),
        code_challenge: challenge,
        code_challenge_method: "S256",
        authorization_details: authorizationDetails,
        redirect_uri: redirectUri,
        client_assertion_type: assertionType,
        client_assertion: assertion
      })
      .setIssuedAt()
      .setExpirationTime("5min")
      .sign();
    const response = await appFetch(parEndpoint, {
      method: "POST",
      headers: FORM,
      body: encodeForm([
        ["response_type", "code"],
        ["client_id", clientId],
        ["code_challenge", challenge],
        ["code_challenge_method", "S256"],
        ["request", request],
        ["client_assertion_type", assertionType],
        ["client_assertion", assertion]
      ])
    });
    return (await answerOf(hasStatus(201)(response), ParResponse)).request_uri;
  };

const definitionOf = (issuerConf: IssuerConf, type: string): AuthorizationDetail => {
  const { credential_configurations_supported: configurations } =
    issuerConf.openid_credential_issuer;
  const [, configuration] = Object.entries(configurations).find(([id]) => id.includes(type)) ?? [];
  if (configuration === undefined) {
    throw new Error(`No credential support the type '${type}'`);
  }
  return {
    credential_configuration_id: type,
    format: configuration.format,
    type: "openid_credential"
  };
};

export interface UserAuthorization {
  readonly issuerRequestUri: string;
  readonly clientId: string;
  /** proves to the issuer that who brings the code also asked for it */
  readonly codeVerifier: string;
  readonly credentialDefinition: AuthorizationDetail;
}

export const startUserAuthorization = async (
  issuerConf: IssuerConf,
  credentialType: string,
  {
    walletInstanceAttestation,
    redirectUri,
    ...options
  }: ParOptions & { readonly walletInstanceAttestation: string; readonly redirectUri: string }
): Promise<UserAuthorization> => {
  const { kid: clientId } = await options.wiaCryptoContext.getPublicKey();
  const codeVerifier = generateRandomAlphaNumericString(64);
  const credentialDefinition = definitionOf(issuerConf, credentialType);
  // only the identity needs the citizen at an identity provider; then it speaks for them
  const responseMode = credentialType === "PersonIdentificationData" ? "query" : "form_post.jwt";
  const server = issuerConf.oauth_authorization_server;
  if (!server.response_modes_supported.includes(responseMode)) {
    throw new Error(`No response mode support the type '${credentialType}'`);
  }
  const issuerRequestUri = await makeParRequest(options)(
    clientId,
    codeVerifier,
    redirectUri,
    responseMode,
    server.pushed_authorization_request_endpoint,
    walletInstanceAttestation,
    [credentialDefinition],
    ASSERTION_TYPE
  );
  return { issuerRequestUri, clientId, codeVerifier, credentialDefinition };
};
