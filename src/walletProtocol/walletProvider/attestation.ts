/** The provider's word, for an hour or a day, that a key belongs to a genuine wallet. */
import * as t from "io-ts";
import { closedRecord, intersection, record } from "@/core/codecs/records";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { random } from "@/platform/random";
import {
  WalletInstanceAttestationIssuingError,
  WalletInstanceIntegrityFailedError,
  WalletInstanceNotFoundError,
  WalletInstanceRevokedError,
  WalletProviderResponseError
} from "@/walletProtocol/errors";
import { decode as decodeJwt } from "@/walletProtocol/jwt/decode";
import { SignJWT } from "@/walletProtocol/jwt/sign";
import { fixBase64EncodingOnKey, thumbprint } from "@/walletProtocol/keys";
import { JWK, texts, UnixTime } from "@/walletProtocol/shapes";
import type { CryptoContext, IntegrityContext } from "@/walletProtocol/types";
import { getWalletProviderClient, type WalletProviderOptions } from "./client";
import { getNonce } from "./nonce";

const TokenResponse = closedRecord("TokenResponse", { wallet_attestation: t.string });

const algorithms = closedRecord("algorithms", { "sd-jwt_alg_values": texts });

export const WalletInstanceAttestationJwt = closedRecord("WalletInstanceAttestationJwt", {
  header: closedRecord(
    "header",
    { alg: t.string, kid: t.string, typ: t.literal("wallet-attestation+jwt") },
    { x5c: texts, trust_chain: texts }
  ),
  payload: closedRecord("payload", {
    iss: t.string,
    iat: UnixTime,
    exp: UnixTime,
    cnf: closedRecord("cnf", {
      jwk: intersection("JWK with a kid", JWK, record("kid", { kid: t.string }))
    }),
    sub: t.string,
    aal: t.string,
    authorization_endpoint: t.string,
    response_types_supported: texts,
    vp_formats_supported: closedRecord(
      "vp_formats_supported",
      {},
      { "vc+sd-jwt": algorithms, "vp+sd-jwt": algorithms }
    ),
    request_object_signing_alg_values_supported: texts,
    presentation_definition_uri_supported: t.boolean
  })
});
export type WalletInstanceAttestationJwt = t.TypeOf<typeof WalletInstanceAttestationJwt>;

/** Doesn't check the signature: that is for those to whom the attestation is shown. */
export const decode = (attestation: string): WalletInstanceAttestationJwt => {
  const { protectedHeader: header, payload } = decodeJwt(attestation);
  return decodedOrThrow(WalletInstanceAttestationJwt.decode({ header, payload }));
};

/** `challenge`: the provider's nonce */
export const getAttestationRequest = async (
  challenge: string,
  wiaCryptoContext: CryptoContext,
  integrityContext: IntegrityContext,
  walletProviderBaseUrl: string
): Promise<string> => {
  const key = decodedOrThrow(JWK.decode(await wiaCryptoContext.getPublicKey()));
  const kid = thumbprint(key);
  const hardware_key_tag = integrityContext.getHardwareKeyTag();
  const { signature, authenticatorData } = await integrityContext.getHardwareSignatureWithAuthData(
    JSON.stringify({ challenge, jwk_thumbprint: kid })
  );
  return new SignJWT(wiaCryptoContext)
    .setProtectedHeader({ kid, typ: "war+jwt" })
    .setPayload({
      iss: kid,
      sub: walletProviderBaseUrl,
      challenge,
      hardware_signature: signature,
      integrity_assertion: authenticatorData,
      hardware_key_tag,
      cnf: { jwk: fixBase64EncodingOnKey({ ...key, kid }) }
    })
    .setIssuedAt()
    .setExpirationTime("1h")
    .sign();
};

const attestationError = (error: unknown) => {
  if (!(error instanceof WalletProviderResponseError)) {
    return error;
  }
  const { claim, reason, statusCode, isOfProvider } = error;
  switch (isOfProvider && statusCode) {
    case 403:
      return new WalletInstanceRevokedError(
        "Unable to get an attestation for a revoked Wallet Instance",
        claim,
        reason
      );
    case 404:
      return new WalletInstanceNotFoundError(
        "Unable to get an attestation for a Wallet Instance that does not exist",
        claim,
        reason
      );
    case 409:
      return new WalletInstanceIntegrityFailedError(
        "Unable to get an attestation for a Wallet Instance that failed the integrity check",
        claim,
        reason
      );
    default:
      return new WalletInstanceAttestationIssuingError(
        `Unable to obtain wallet instance attestation [response status code: ${statusCode}]`,
        claim,
        reason,
        { cause: error }
      );
  }
};

export const getAttestation = async ({
  wiaCryptoContext,
  integrityContext,
  ...provider
}: WalletProviderOptions & {
  /** the key that the attestation will vouch for */
  readonly wiaCryptoContext: CryptoContext;
  readonly integrityContext: IntegrityContext;
}): Promise<string> => {
  const client = getWalletProviderClient(provider);
  const assertion = await getAttestationRequest(
    await getNonce(client),
    wiaCryptoContext,
    integrityContext,
    provider.walletProviderBaseUrl
  );
  const answer = await client
    .post("/token", {
      body: { grant_type: "urn:ietf:params:oauth:grant-type:jwt-bearer", assertion }
    })
    .catch((error: unknown) => {
      throw attestationError(error);
    });
  return decodedOrThrow(TokenResponse.decode(answer)).wallet_attestation;
};

interface PoPPayload {
  readonly jti: string;
  readonly aud: string;
  readonly iss: string;
}

/** Proves that the wallet holds the key of its attestation. */
export const createPopToken = async (
  payload: PoPPayload,
  context: CryptoContext
): Promise<string> =>
  new SignJWT(context)
    .setProtectedHeader({
      typ: "jwt-client-attestation-pop",
      kid: (await context.getPublicKey()).kid
    })
    .setPayload({ ...payload })
    .setIssuedAt()
    .setExpirationTime("5min")
    .sign();

export const ASSERTION_TYPE = "urn:ietf:params:oauth:client-assertion-type:jwt-client-attestation";

/** How the wallet shows itself to an issuer: the attestation, and a new proof. */
export const createClientAssertion = async (
  attestation: string,
  aud: string,
  context: CryptoContext
): Promise<string> => {
  const iss = decode(attestation).payload.cnf.jwk.kid;
  return `${attestation}~${await createPopToken({ jti: random.uuid(), aud, iss }, context)}`;
};
