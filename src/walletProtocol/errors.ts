/**
 * What goes wrong between the wallet and its peers; callers tell the kinds apart by their class. None
 * shows a token, a code or a claim of the citizen's: analytics reads the messages.
 */
import { isRecord } from "@/core/collections";

/** Trust chains, tokens and status attestations that can't be believed. */
export class ZelvoWalletError extends Error {
  override readonly name: string = "ZelvoWalletError";
}

class ReasonedError extends Error {
  constructor(
    message: string,
    readonly reason?: string,
    options?: ErrorOptions
  ) {
    super(message, options);
  }
}

export class UnexpectedStatusCodeError extends Error {
  override readonly name = "UnexpectedStatusCodeError";
  constructor(
    message: string,
    readonly statusCode: number,
    readonly clockLead: number
  ) {
    super(message);
  }
}

const NOTABLE_CLOCK_LEAD_MS = 60_000;

/** Whether a peer that refused has another time than the phone, whose proofs it then takes for old or for forged. */
export const isClockWrong = (error: unknown): boolean =>
  isRecord(error) &&
  (Math.abs(Number(error.clockLead)) >= NOTABLE_CLOCK_LEAD_MS || isClockWrong(error.cause));

/** An answer or a token lacks what it must have. */
export class ValidationFailed extends ReasonedError {
  override readonly name = "ValidationFailed";
}

/** `claim` and `reason` are the problem's type and detail. */
class ProblemError extends ReasonedError {
  constructor(
    message: string,
    readonly claim?: string,
    reason?: string,
    options?: ErrorOptions
  ) {
    super(message, reason, options);
  }
}

export class WalletProviderResponseError extends ProblemError {
  override readonly name = "WalletProviderResponseError";
  constructor(
    message: string,
    claim: string | undefined,
    reason: string | undefined,
    readonly statusCode: number,
    readonly clockLead: number,
    /** a gateway before it may answer instead, and knows no wallet */
    readonly isOfProvider = true
  ) {
    super(message, claim, reason);
  }
}
export class WalletInstanceCreationIntegrityError extends ProblemError {
  override readonly name = "WalletInstanceCreationIntegrityError";
}
export class WalletInstanceCreationError extends ProblemError {
  override readonly name = "WalletInstanceCreationError";
}
export class WalletInstanceRevokedError extends ProblemError {
  override readonly name = "WalletInstanceRevokedError";
}
export class WalletInstanceNotFoundError extends ProblemError {
  override readonly name = "WalletInstanceNotFoundError";
}
export class WalletInstanceIntegrityFailedError extends ProblemError {
  override readonly name = "WalletInstanceIntegrityFailedError";
}
export class WalletInstanceAttestationIssuingError extends ProblemError {
  override readonly name = "WalletInstanceAttestationIssuingError";
}

export class AuthorizationError extends Error {
  override readonly name = "AuthorizationError";
}
/** The identity provider or the issuer refused, in the words of OAuth. */
export class AuthorizationIdpError extends Error {
  override readonly name = "AuthorizationIdpError";
  constructor(
    readonly error: string,
    readonly errorDescription?: string
  ) {
    super(`The authorization was refused: ${error}`);
  }
}
export class OperationAbortedError extends Error {
  override readonly name = "OperationAbortedError";
  constructor(readonly operation: string) {
    super(`The operation was aborted: ${operation}`);
  }
}

export class CredentialIssuingNotSynchronousError extends ReasonedError {
  override readonly name = "CredentialIssuingNotSynchronousError";
}
export class CredentialNotEntitledError extends ReasonedError {
  override readonly name = "CredentialNotEntitledError";
}
export class CredentialRequestError extends ReasonedError {
  override readonly name = "CredentialRequestError";
}

export class NoSuitableKeysFoundInEntityConfiguration extends Error {
  override readonly name = "NoSuitableKeysFoundInEntityConfiguration";
  constructor(readonly use: string) {
    super(`No key of the entity configuration is suitable: ${use}`);
  }
}

export class ClaimsNotFoundInToken extends Error {
  override readonly name = "ClaimsNotFoundInToken";
  constructor(readonly claim: string) {
    super(`The token announces no claim "${claim}"`);
  }
}
export class ClaimsNotFoundBetweenDislosures extends Error {
  override readonly name = "ClaimsNotFoundBetweenDislosures";
  constructor(readonly claim: string) {
    super(`No disclosure holds the claim "${claim}"`);
  }
}

export class AuthRequestDecodeError extends Error {
  override readonly name = "AuthRequestDecodeError";
  constructor(
    message: string,
    /** what was read */
    readonly url: string
  ) {
    super(message);
  }
}

export class StatusAttestationInvalid extends ReasonedError {
  override readonly name = "StatusAttestationInvalid";
}
export class StatusAttestationError extends ReasonedError {
  override readonly name = "StatusAttestationError";
}
