/** The issuer's word, for a short time, that a credential is still valid. */
import { sha256 } from "@noble/hashes/sha2";
import { bytesToHex } from "@noble/hashes/utils";
import * as t from "io-ts";
import { closedRecord } from "@/core/codecs/records";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { random } from "@/platform/random";
import {
  StatusAttestationError,
  StatusAttestationInvalid,
  UnexpectedStatusCodeError,
  ZelvoWalletError
} from "@/walletProtocol/errors";
import { SignJWT } from "@/walletProtocol/jwt/sign";
import { verify } from "@/walletProtocol/jwt/verify";
import {
  answerOf,
  defaultFetch,
  hasStatus,
  isOwnRefusal,
  JSON_BODY
} from "@/walletProtocol/requests";
import { split } from "@/walletProtocol/sdJwt/sdJwt";
import { JWK } from "@/walletProtocol/shapes";
import type { IssuerConf } from "@/walletProtocol/trust/shapes";
import type { CryptoContext } from "@/walletProtocol/types";

const StatusAttestationResponse = closedRecord("StatusAttestationResponse", {
  status_attestation: t.string
});

const ParsedStatusAttestation = closedRecord("ParsedStatusAttestation", {
  header: closedRecord("header", { alg: t.string }, { typ: t.string, kid: t.string }),
  payload: closedRecord(
    "payload",
    { exp: t.number, cnf: closedRecord("cnf", { jwk: JWK }), credential_hash: t.string },
    { iat: t.number, credential_hash_alg: t.string }
  )
});
export type ParsedStatusAttestation = t.TypeOf<typeof ParsedStatusAttestation>;

const hashOf = (credential: string) => bytesToHex(sha256(split(credential)[0]));

const statusError = async (error: unknown, response: Response) => {
  if (!(error instanceof UnexpectedStatusCodeError)) {
    return error;
  }
  const { statusCode, message } = error;
  return statusCode === 404 && isOwnRefusal(await response.text())
    ? new StatusAttestationInvalid("Invalid status found for the given credential", message)
    : new StatusAttestationError(
        `Unable to obtain the status attestation for the given credential [response status code: ${statusCode}]`,
        message
      );
};

export const statusAttestation = async (
  { openid_credential_issuer: { status_attestation_endpoint: endpoint } }: IssuerConf,
  credential: string,
  credentialCryptoContext: CryptoContext,
  appFetch = defaultFetch
): Promise<{ readonly statusAttestation: string }> => {
  const { kid } = await credentialCryptoContext.getPublicKey();
  const credential_pop = await new SignJWT(credentialCryptoContext)
    .setProtectedHeader({ alg: "ES256", typ: "status-attestation-request+jwt", kid })
    .setPayload({
      aud: endpoint,
      jti: random.uuid(),
      credential_hash: hashOf(credential),
      credential_hash_alg: "S256"
    })
    .setIssuedAt()
    .setExpirationTime("5min")
    .sign();
  const response = await appFetch(endpoint, {
    method: "POST",
    headers: JSON_BODY,
    body: JSON.stringify({ credential_pop })
  });
  try {
    hasStatus(201)(response);
  } catch (error) {
    throw await statusError(error, response);
  }
  const { status_attestation } = await answerOf(response, StatusAttestationResponse);
  return { statusAttestation: status_attestation };
};

interface StatusOptions {
  readonly credential: string;
  readonly credentialCryptoContext: CryptoContext;
}

const verifyAttestation = async (
  { openid_credential_issuer }: IssuerConf,
  attestation: string,
  { credential, credentialCryptoContext }: StatusOptions
) => {
  const { protectedHeader: header, payload } = await verify(
    attestation,
    openid_credential_issuer.jwks.keys
  );
  const parsed = decodedOrThrow(ParsedStatusAttestation.decode({ header, payload }));
  const { kid } = await credentialCryptoContext.getPublicKey();
  const bound = parsed.payload.cnf.jwk.kid;
  if (bound !== kid) {
    throw new ZelvoWalletError(
      `Failed to verify holder binding for status attestation, expected kid: ${kid}, got: ${bound}`
    );
  }
  if (parsed.payload.credential_hash !== hashOf(credential)) {
    throw new ZelvoWalletError("The status attestation is of another credential");
  }
  return parsed;
};

export const verifyAndParseStatusAttestation = async (
  issuerConf: IssuerConf,
  { statusAttestation: attestation }: { readonly statusAttestation: string },
  options: StatusOptions
): Promise<{ readonly parsedStatusAttestation: ParsedStatusAttestation }> => {
  try {
    return {
      parsedStatusAttestation: await verifyAttestation(issuerConf, attestation, options)
    };
  } catch (error) {
    const { name, message } = error instanceof Error ? error : new Error(String(error));
    throw new ZelvoWalletError(
      `Failed to verify status attestation: ${JSON.stringify({ name, message })}`
    );
  }
};
