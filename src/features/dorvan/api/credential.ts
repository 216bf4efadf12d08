/** The documents that the wallet holds. */
import type { ParsedStatusAttestation } from "@/walletProtocol/credential/status";
import type { ParsedClaims } from "@/walletProtocol/credential/verification";
import type { IssuerConf } from "@/walletProtocol/trust/shapes";

/** as issuers know them */
export enum CredentialType {
  EUROPEAN_HEALTH_INSURANCE_CARD = "EuropeanHealthInsuranceCard",
  EUROPEAN_DISABILITY_CARD = "EuropeanDisabilityCard",
  DRIVING_LICENSE = "MDL",
  /** the citizen's identity, which all others need */
  PID = "PersonIdentificationData"
}

/** The claims that mean something to the app. */
export enum WellKnownClaim {
  unique_id = "unique_id",
  expiry_date = "expiry_date",
  /** a link that the card shows as a QR code */
  link_qr_code = "link_qr_code",
  /** an attached document */
  content = "content"
}

export type ParsedCredential = ParsedClaims;

export type StoredStatusAttestation =
  | {
      readonly credentialStatus: "valid";
      readonly statusAttestation: string;
      readonly parsedStatusAttestation: ParsedStatusAttestation["payload"];
    }
  /** "invalid": the issuer says so, which is final; "unknown": it couldn't be asked */
  | { readonly credentialStatus: "invalid" | "unknown" };

export interface StoredCredential {
  /** as the issuer gave it */
  readonly credential: string;
  readonly format: string;
  readonly parsedCredential: ParsedCredential;
  readonly credentialType: string;
  readonly issuerConf: IssuerConf;
  /** of the key to which it is bound */
  readonly keyTag: string;
  /** ISO 8601; `expiration` is missing where a former version of the app stored a format that it couldn't read */
  readonly jwt: { readonly expiration?: string; readonly issuedAt?: string };
  readonly storedStatusAttestation?: StoredStatusAttestation;
}

/** as cards and claims show it; "pending" only where a screen says so */
export type CredentialStatus = "valid" | "expiring" | "expired" | "pending";
