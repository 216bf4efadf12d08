/** Shows a verifier the claims that the citizen agreed to, and nothing else. */
import * as t from "io-ts";
import { closedRecord } from "@/core/codecs/records";
import { decodedOrThrow, readablePrivacyReport } from "@/core/codecs/reporters";
import { random } from "@/platform/random";
import { decodeBase64, sha256ToBase64 } from "@/walletProtocol/encodings";
import {
  AuthRequestDecodeError,
  NoSuitableKeysFoundInEntityConfiguration,
  ZelvoWalletError
} from "@/walletProtocol/errors";
import { EncryptJwe } from "@/walletProtocol/jwt/encrypt";
import { SignJWT } from "@/walletProtocol/jwt/sign";
import { verify } from "@/walletProtocol/jwt/verify";
import { answerOf, defaultFetch, encodeForm, FORM, hasStatus } from "@/walletProtocol/requests";
import { disclose } from "@/walletProtocol/sdJwt/sdJwt";
import { getSignedEntityConfiguration, parseEntity } from "@/walletProtocol/trust/entities";
import {
  type RelyingPartyConf,
  RelyingPartyEntityConfiguration
} from "@/walletProtocol/trust/shapes";
import type { CryptoContext, FetchOptions } from "@/walletProtocol/types";
import { decode as decodeAttestation } from "@/walletProtocol/walletProvider/attestation";
import { createDPopToken } from "./accessToken";
import { RequestObject, verifyRequestObject } from "./requestObject";

const QrCode = closedRecord("QrCode", {
  protocol: t.string,
  resource: t.string,
  clientId: t.string,
  requestURI: t.string
});
export type QrCode = t.TypeOf<typeof QrCode>;

export const startFlowFromQR = (text: string): QrCode => {
  const url = new URL(decodeBase64(text));
  const result = QrCode.decode({
    protocol: url.protocol,
    resource: url.hostname,
    clientId: url.searchParams.get("client_id"),
    requestURI: url.searchParams.get("request_uri")
  });
  if (result._tag === "Left") {
    throw new AuthRequestDecodeError(readablePrivacyReport(result.left), url.href);
  }
  return result.right;
};

/** `identifier` is also the address of its configuration, which must speak of nobody else and be signed by its own key. */
export const evaluateRelyingPartyTrust = async (
  identifier: string,
  options?: FetchOptions
): Promise<{ readonly rpConf: RelyingPartyConf }> => {
  const token = await getSignedEntityConfiguration(identifier, options);
  const { payload } = parseEntity(token, RelyingPartyEntityConfiguration);
  if (payload.iss !== identifier || payload.sub !== identifier) {
    throw new ZelvoWalletError("The configuration belongs to another relying party");
  }
  await verify(token, payload.jwks.keys);
  return { rpConf: payload.metadata };
};

const RequestAnswer = closedRecord("RequestAnswer", { response: t.string });

interface RequestOptions extends FetchOptions {
  readonly wiaCryptoContext: CryptoContext;
  readonly walletInstanceAttestation: string;
}

export const getRequestObject = async (
  requestUri: string,
  rpConf: RelyingPartyConf,
  { wiaCryptoContext, walletInstanceAttestation, appFetch = defaultFetch }: RequestOptions
): Promise<{ readonly requestObject: RequestObject }> => {
  const proof = await createDPopToken(
    {
      jti: random.uuid(),
      htm: "GET",
      htu: requestUri,
      ath: sha256ToBase64(walletInstanceAttestation)
    },
    wiaCryptoContext
  );
  const response = await appFetch(requestUri, {
    method: "GET",
    headers: { Authorization: `DPoP ${walletInstanceAttestation}`, DPoP: proof }
  });
  const { response: token } = await answerOf(hasStatus(200)(response), RequestAnswer);
  const payload = await verifyRequestObject(token, rpConf.wallet_relying_party);
  return { requestObject: decodedOrThrow(RequestObject.decode(payload)) };
};

const AuthorizationResponse = closedRecord(
  "AuthorizationResponse",
  { status: t.string },
  { response_code: t.string }
);
export type AuthorizationResponse = t.TypeOf<typeof AuthorizationResponse>;

/** the credential, the names of the claims to show, and its key */
export type Presentation = readonly [
  credential: string,
  claims: ReadonlyArray<string>,
  context: CryptoContext
];

export const sendAuthorizationResponse = async (
  { nonce, response_uri, scope, state }: RequestObject,
  { wallet_relying_party }: RelyingPartyConf,
  [credential, claims, context]: Presentation,
  {
    walletInstanceAttestation,
    appFetch = defaultFetch
  }: FetchOptions & { readonly walletInstanceAttestation: string }
): Promise<AuthorizationResponse> => {
  const key = wallet_relying_party.jwks.keys.find(({ use, kty }) => use === "enc" && kty === "RSA");
  if (key === undefined) {
    throw new NoSuitableKeysFoundInEntityConfiguration("Encrypt with RP public key");
  }
  const { token: vp, paths } = await disclose(credential, claims);
  const { iss } = decodeAttestation(walletInstanceAttestation).payload;
  const vp_token = await new SignJWT(context)
    .setProtectedHeader({ typ: "JWT", kid: (await context.getPublicKey()).kid })
    .setPayload({ vp, jti: random.uuid(), iss, nonce, aud: response_uri })
    .setIssuedAt()
    .setExpirationTime("1h")
    .sign();
  const presentation_submission = {
    definition_id: random.uuid(),
    id: random.uuid(),
    descriptor_map: paths.map(({ path }) => ({
      id: scope,
      path: `$.vp_token.${path}`,
      format: "vc+sd-jwt"
    }))
  };
  const answer = await new EncryptJwe(
    JSON.stringify({ state, presentation_submission, nonce, vp_token }),
    { alg: "RSA-OAEP-256", enc: "A256CBC-HS512", kid: key.kid }
  ).encrypt(key);
  const response = await appFetch(response_uri, {
    method: "POST",
    headers: FORM,
    body: encodeForm([["response", answer]])
  });
  return answerOf(hasStatus(200)(response), AuthorizationResponse);
};
