import * as t from "io-ts";
import { closedRecord } from "@/core/codecs/records";
import { random } from "@/platform/random";
import { sha256ToBase64 } from "@/walletProtocol/encodings";
import {
  CredentialIssuingNotSynchronousError,
  CredentialNotEntitledError,
  CredentialRequestError,
  UnexpectedStatusCodeError,
  ValidationFailed
} from "@/walletProtocol/errors";
import { SignJWT } from "@/walletProtocol/jwt/sign";
import {
  hasStatus,
  isOwnRefusal,
  JSON_BODY,
  patientFetch,
  validAnswerOf
} from "@/walletProtocol/requests";
import { type IssuerConf, SupportedCredentialFormat } from "@/walletProtocol/trust/shapes";
import type { CryptoContext, FetchOptions } from "@/walletProtocol/types";
import { createDPopToken, type TokenResponse } from "./accessToken";
import type { AuthorizationDetail } from "./authorizationRequest";

/** Proves that the wallet holds the key to which the credential shall be bound. */
export const createNonceProof = async (
  nonce: string,
  issuer: string,
  audience: string,
  context: CryptoContext
): Promise<string> =>
  new SignJWT(context)
    .setProtectedHeader({ typ: "openid4vci-proof+jwt", jwk: await context.getPublicKey() })
    .setPayload({ nonce })
    .setAudience(audience)
    .setIssuer(issuer)
    .setIssuedAt()
    .setExpirationTime("5min")
    .sign();

const CredentialResponse = closedRecord("CredentialResponse", {
  c_nonce: t.string,
  c_nonce_expires_in: t.number,
  credential: t.string,
  format: SupportedCredentialFormat
});
export type CredentialResponse = t.TypeOf<typeof CredentialResponse>;

const requestError = async (error: unknown, response: Response) => {
  if (!(error instanceof UnexpectedStatusCodeError)) {
    return error;
  }
  const { statusCode, message } = error;
  if (statusCode === 201) {
    return new CredentialIssuingNotSynchronousError(
      "This credential cannot be issued synchronously. It will be available at a later time.",
      message
    );
  }
  return statusCode === 404 && isOwnRefusal(await response.text())
    ? new CredentialNotEntitledError("Invalid status found for the given credential", message)
    : new CredentialRequestError(
        `Unable to obtain the requested credential [response status code: ${statusCode}]`,
        message,
        { cause: error }
      );
};

interface CredentialOptions extends FetchOptions {
  /** of the key to which the credential shall be bound */
  readonly credentialCryptoContext: CryptoContext;
  /** of the key to which the access token is bound */
  readonly dPopCryptoContext: CryptoContext;
}

export const obtainCredential = async (
  { openid_credential_issuer }: IssuerConf,
  { access_token, authorization_details, c_nonce, token_type }: TokenResponse,
  clientId: string,
  { credential_configuration_id, format, type }: AuthorizationDetail,
  { credentialCryptoContext, dPopCryptoContext, appFetch = patientFetch }: CredentialOptions
): Promise<CredentialResponse> => {
  const endpoint = openid_credential_issuer.credential_endpoint;
  const jwt = await createNonceProof(c_nonce, clientId, endpoint, credentialCryptoContext);
  const isAllowed = authorization_details.some(
    detail =>
      detail.credential_configuration_id === credential_configuration_id &&
      detail.format === format &&
      detail.type === type
  );
  if (!isAllowed) {
    throw new ValidationFailed(
      "The access token response does not contain the requested credential"
    );
  }
  const proof = await createDPopToken(
    { jti: random.uuid(), htm: "POST", htu: endpoint, ath: sha256ToBase64(access_token) },
    dPopCryptoContext
  );
  const response = await appFetch(endpoint, {
    method: "POST",
    headers: { ...JSON_BODY, DPoP: proof, Authorization: `${token_type} ${access_token}` },
    body: JSON.stringify({
      credential_definition: { type: [credential_configuration_id] },
      format,
      proof: { jwt, proof_type: "jwt" }
    })
  });
  try {
    hasStatus(200)(response);
  } catch (error) {
    throw await requestError(error, response);
  }
  return validAnswerOf(response, CredentialResponse);
};
