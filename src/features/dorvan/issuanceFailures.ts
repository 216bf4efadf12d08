/** Why an issuance ended; screens choose their words by it. */
import * as t from "io-ts";
import { enumeration, record } from "@/core/codecs/records";
import {
  WalletInstanceCreationIntegrityError,
  WalletInstanceIntegrityFailedError
} from "@/walletProtocol/errors";

/** The phone hasn't stored what the citizen has taken into the wallet: it is full, or refuses. */
export class NotStoredError extends Error {
  override readonly name = "NotStoredError";
}

/** The phone no longer has the key by which the wallet provider knows it. */
export class WalletKeyLostError extends Error {
  override readonly name = "WalletKeyLostError";
}

/** An issuer doesn't take the wallet's identity, or the phone no longer has the key to it. */
export class IdentityRefusedError extends Error {
  override readonly name = "IdentityRefusedError";
}

/** The phone lacks the service that vouches for it, as those without Google's do. */
export class IntegrityServiceMissingError extends Error {
  override readonly name = "IntegrityServiceMissingError";
}

/** No later try helps. */
export const isDeviceUnsupported = (error: unknown): boolean =>
  error instanceof IntegrityServiceMissingError ||
  error instanceof WalletInstanceCreationIntegrityError ||
  error instanceof WalletInstanceIntegrityFailedError;

/** of the identity, and of the wallet's deactivation */
export enum IssuanceFailureType {
  GENERIC = "GENERIC",
  ISSUER_GENERIC = "ISSUER_GENERIC",
  /** the wallet provider doesn't trust this phone */
  UNSUPPORTED_DEVICE = "UNSUPPORTED_DEVICE",
  /** the identity is somebody else's than the logged-in citizen's */
  NOT_MATCHING_IDENTITY = "NOT_MATCHING_IDENTITY",
  /** the wallet provider no longer knows this phone's wallet, or the phone has lost the key to it */
  WALLET_GONE = "WALLET_GONE",
  NOT_STORED = "NOT_STORED",
  WALLET_REVOCATION_GENERIC = "WALLET_REVOCATION_GENERIC"
}

export interface IssuanceFailure {
  readonly type: IssuanceFailureType;
  /** the error; none when the identities differ */
  readonly reason?: unknown;
}

/** of all other documents */
export enum CredentialIssuanceFailureTypeEnum {
  GENERIC = "GENERIC",
  NOT_ENTITLED = "NOT_ENTITLED",
  /** it comes later, by a message */
  ASYNC_ISSUANCE = "ASYNC_ISSUANCE",
  /** issuers don't take the wallet's identity any more */
  IDENTITY_EXPIRED = "IDENTITY_EXPIRED",
  UNSUPPORTED_DEVICE = "UNSUPPORTED_DEVICE",
  WALLET_GONE = "WALLET_GONE",
  NOT_STORED = "NOT_STORED"
}

export const CredentialIssuanceFailureType = enumeration(
  "CredentialIssuanceFailureTypeEnum",
  CredentialIssuanceFailureTypeEnum
);

export const CredentialIssuanceFailure = record(
  "CredentialIssuanceFailure",
  { type: CredentialIssuanceFailureType },
  { reason: t.unknown }
);
export type CredentialIssuanceFailure = t.TypeOf<typeof CredentialIssuanceFailure>;
