/** What the library's callers hand to it. It keeps nothing between two calls. */
import type { FetchFunction } from "@/core/http/request";
import type { JWK } from "@/walletProtocol/shapes";

/** A signing key of the phone's key store. */
export interface CryptoContext {
  /** with its thumbprint as `kid` */
  getPublicKey(): Promise<JWK & { readonly kid: string }>;
  /** r and s side by side, as Base64 */
  getSignature(text: string): Promise<string>;
}

/** The hardware key that the phone vouches for. */
export interface IntegrityContext {
  getHardwareKeyTag(): string;
  getAttestation(challenge: string): Promise<string>;
  getHardwareSignatureWithAuthData(
    clientData: string
  ): Promise<{ readonly signature: string; readonly authenticatorData: string }>;
}

export interface FetchOptions {
  /** adds what the endpoint asks for, such as a session's token; the phone's own when absent */
  readonly appFetch?: FetchFunction;
}
