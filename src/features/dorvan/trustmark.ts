import { sha256 } from "@noble/hashes/sha2";
import { bytesToHex } from "@noble/hashes/utils";
import { decode } from "@/walletProtocol/jwt/decode";
import { encodeForm } from "@/walletProtocol/requests";
import { getCredentialStatus } from "./api/claims";
import { CredentialType, type StoredCredential } from "./api/credential";

const vouchedFor: ReadonlyArray<string> = [
  CredentialType.DRIVING_LICENSE,
  CredentialType.EUROPEAN_DISABILITY_CARD,
  CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD
];

/** Whether others can check that it is authentic: not the identity, nor what has expired or was withdrawn. */
export const hasTrustmark = (credential: StoredCredential, now: Date): boolean =>
  vouchedFor.includes(credential.credentialType) &&
  getCredentialStatus(credential, now) !== "expired";

const keyIdentifierOf = (token: string): unknown => {
  try {
    return decode(token).protectedHeader.kid;
  } catch {
    return undefined;
  }
};

/**
 * The address at which a verifier learns that a document is authentic. Only a signed token with
 * disclosures behind it, which names its key, has one.
 */
export const generateTrustmarkUrl = (
  { credential }: Pick<StoredCredential, "credential">,
  baseUrl: string
): string | undefined => {
  const end = credential.indexOf("~");
  const token = credential.slice(0, Math.max(0, end));
  const [header, payload, signature = ""] = token.split(".");
  const kid = keyIdentifierOf(token);
  if (typeof kid !== "string") {
    return undefined;
  }
  const query = encodeForm([
    ["data_hash", bytesToHex(sha256(`${header}.${payload}`))],
    ["signature", signature],
    ["kid", kid]
  ]);
  return `${baseUrl}?${query}`;
};
