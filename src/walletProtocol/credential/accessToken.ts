/** The code becomes an access token that only the wallet's own key can use. */
import * as t from "io-ts";
import { closedRecord } from "@/core/codecs/records";
import { random } from "@/platform/random";
import { SignJWT } from "@/walletProtocol/jwt/sign";
import {
  encodeForm,
  FORM,
  hasStatus,
  hostOf,
  patientFetch,
  validAnswerOf
} from "@/walletProtocol/requests";
import type { IssuerConf } from "@/walletProtocol/trust/shapes";
import type { CryptoContext, FetchOptions } from "@/walletProtocol/types";
import { ASSERTION_TYPE, createClientAssertion } from "@/walletProtocol/walletProvider/attestation";
import { AuthorizationDetails } from "./authorizationRequest";

interface DPoPPayload {
  readonly jti: string;
  readonly htm: "POST" | "GET";
  readonly htu: string;
  /** digest of the token that the request carries */
  readonly ath?: string;
}

export const createDPopToken = async (
  payload: DPoPPayload,
  context: CryptoContext
): Promise<string> =>
  new SignJWT(context)
    .setProtectedHeader({ typ: "dpop+jwt", jwk: await context.getPublicKey() })
    .setPayload({ ...payload })
    .setIssuedAt()
    .setExpirationTime("1h")
    .sign();

export const TokenResponse = closedRecord("TokenResponse", {
  access_token: t.string,
  authorization_details: AuthorizationDetails,
  c_nonce: t.string,
  c_nonce_expires_in: t.number,
  expires_in: t.number,
  token_type: t.string
});
export type TokenResponse = t.TypeOf<typeof TokenResponse>;

interface AccessOptions extends FetchOptions {
  readonly walletInstanceAttestation: string;
  readonly wiaCryptoContext: CryptoContext;
  readonly dPopCryptoContext: CryptoContext;
}

/** `redirectUri`, `clientId` and `codeVerifier` are those of the authorization that gave the code. */
export const authorizeAccess = async (
  { oauth_authorization_server: server }: IssuerConf,
  code: string,
  clientId: string,
  redirectUri: string,
  codeVerifier: string,
  {
    walletInstanceAttestation,
    wiaCryptoContext,
    dPopCryptoContext,
    appFetch = patientFetch
  }: AccessOptions
): Promise<{ readonly accessToken: TokenResponse }> => {
  const assertion = await createClientAssertion(
    walletInstanceAttestation,
    hostOf(server.pushed_authorization_request_endpoint),
    wiaCryptoContext
  );
  const proof = await createDPopToken(
    { jti: random.uuid(), htm: "POST", htu: server.token_endpoint },
    dPopCryptoContext
  );
  const response = await appFetch(server.token_endpoint, {
    method: "POST",
    headers: { ...FORM, DPoP: proof },
    body: encodeForm([
      ["grant_type", "authorization_code"],
      ["client_id", clientId],
      ["code", code],
      ["redirect_uri", redirectUri],
      ["code_verifier", codeVerifier],
      ["client_assertion_type", ASSERTION_TYPE],
      ["client_assertion", assertion]
    ])
  });
  return { accessToken: await validAnswerOf(hasStatus(200)(response), TokenResponse) };
};
