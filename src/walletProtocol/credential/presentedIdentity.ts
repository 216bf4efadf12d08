/** The wallet proves who the citizen is by the identity that it already holds. */
import * as t from "io-ts";
import { closedRecord } from "@/core/codecs/records";
import { random } from "@/platform/random";
import { encodeBase64 } from "@/walletProtocol/encodings";
import { ValidationFailed } from "@/walletProtocol/errors";
import { type DecodedJwt, decode } from "@/walletProtocol/jwt/decode";
import { SignJWT } from "@/walletProtocol/jwt/sign";
import {
  defaultFetch,
  encodeForm,
  FORM,
  hasStatus,
  validAnswerOf,
  validated
} from "@/walletProtocol/requests";
import type { IssuerConf } from "@/walletProtocol/trust/shapes";
import type { CryptoContext, FetchOptions } from "@/walletProtocol/types";
import { type AuthorizationResult, parseAuthroizationResponse } from "./authorizationResponse";
import { RequestObject, verifyRequestObject } from "./requestObject";

export const getRequestedCredentialToBePresented = async (
  issuerRequestUri: string,
  clientId: string,
  { oauth_authorization_server, wallet_relying_party }: IssuerConf,
  appFetch = defaultFetch
): Promise<RequestObject> => {
  const query = encodeForm([
    ["client_id", clientId],
    ["request_uri", issuerRequestUri]
  ]);
  const response = await appFetch(`${oauth_authorization_server.authorization_endpoint}?${query}`, {
    method: "GET"
  });
  const token = await hasStatus(200)(response).text();
  const payload = await verifyRequestObject(token, wallet_relying_party);
  return validated(RequestObject, payload, "Request Object validation failed");
};

const ResponseUriResultShape = closedRecord("ResponseUriResultShape", { redirect_uri: t.string });

/** The token that the issuer's page would post. */
export const getJwtFromFormPost = (
  page: string
): { readonly jwt: string; readonly decodedJwt: DecodedJwt } => {
  const [, value = ""] = /<input\b[^>]*?\sname="response"[^>]*?\svalue="([^"]*)"/i.exec(page) ?? [];
  const jwt = value.replace(/\s+/g, "");
  if (jwt === "") {
    // the page may hold the code: it stays out of the error
    throw new ValidationFailed("Unable to obtain JWT from form_post.jwt");
  }
  return { jwt, decodedJwt: decode(jwt) };
};

interface PresentationOptions extends FetchOptions {
  readonly wiaCryptoContext: CryptoContext;
  /** of the identity credential's key */
  readonly pidCryptoContext: CryptoContext;
  /** the identity credential */
  readonly pid: string;
  readonly walletInstanceAttestation: string;
}

export const completeUserAuthorizationWithFormPostJwtMode = async (
  { nonce, response_uri, state }: RequestObject,
  {
    wiaCryptoContext,
    pidCryptoContext,
    pid,
    walletInstanceAttestation,
    appFetch = defaultFetch
  }: PresentationOptions
): Promise<AuthorizationResult> => {
  const present = (vp: string, context: CryptoContext) =>
    new SignJWT(context)
      .setProtectedHeader({ alg: "ES256", typ: "JWT" })
      .setPayload({ vp, jti: random.uuid(), nonce })
      .setIssuedAt()
      .setExpirationTime("5m")
      .setAudience(response_uri)
      .sign();
  const walletToken = await present(walletInstanceAttestation, wiaCryptoContext);
  const identityToken = await present(pid, pidCryptoContext);
  const answer = {
    state,
    presentation_submission: {
      definition_id: random.uuid(),
      id: random.uuid(),
      descriptor_map: [
        { id: "PersonIdentificationData", path: "$.vp_token[0].vp", format: "vc+sd-jwt" },
        { id: "WalletAttestation", path: "$.vp_token[1].vp", format: "jwt" }
      ]
    },
    vp_token: [identityToken, walletToken]
  };
  const posted = await appFetch(response_uri, {
    method: "POST",
    headers: FORM,
    body: encodeForm([["response", encodeBase64(JSON.stringify(answer))]])
  });
  const { redirect_uri } = await validAnswerOf(
    hasStatus(200)(posted),
    ResponseUriResultShape,
    "Response Uri validation failed"
  );
  const page = await appFetch(redirect_uri, { method: "GET" });
  const { decodedJwt } = getJwtFromFormPost(await hasStatus(200)(page).text());
  return parseAuthroizationResponse(decodedJwt.payload);
};
