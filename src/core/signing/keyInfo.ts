import { sha256 } from "@noble/hashes/sha2";
import * as O from "fp-ts/Option";
import { toBase64Url } from "@/core/base64";
import type { PublicKey } from "@/platform/types";

/** What signs a request; a phone without a usable key has none of it. */
export type KeyInfo =
  | {
      readonly keyTag: string;
      readonly publicKey: PublicKey;
      readonly publicKeyThumbprint: string | undefined;
    }
  | {
      readonly keyTag?: undefined;
      readonly publicKey?: undefined;
      readonly publicKeyThumbprint?: undefined;
    };

/** what a thumbprint covers (RFC 7638), in the order in which it is written */
const REQUIRED_MEMBERS = new Map([
  ["EC", ["crv", "kty", "x", "y"]],
  ["RSA", ["e", "kty", "n"]],
  ["oct", ["k", "kty"]]
]);

export interface AnyKey {
  readonly kty: string;
  readonly [member: string]: unknown;
}

/** The SHA-256 thumbprint in base64url; none for another kind of key. */
export const toBase64EncodedThumbprint = (key: AnyKey): string | undefined => {
  const members = REQUIRED_MEMBERS.get(key.kty);
  return (
    members &&
    toBase64Url(
      sha256(JSON.stringify(Object.fromEntries(members.map(member => [member, key[member]]))))
    )
  );
};

export const toThumbprint = (key: AnyKey | undefined): string | undefined =>
  key && toBase64EncodedThumbprint(key);

/** All of it, or nothing. */
export const generateKeyInfo = (
  keyTag: O.Option<string>,
  publicKey: O.Option<PublicKey>
): KeyInfo =>
  O.isSome(keyTag) && O.isSome(publicKey)
    ? {
        keyTag: keyTag.value,
        publicKey: publicKey.value,
        publicKeyThumbprint: toThumbprint(publicKey.value)
      }
    : {};

/** The backend's name for the digest of the key's thumbprint. */
export const DEFAULT_LOLLIPOP_HASH_ALGORITHM_SERVER = "sha256";

/** How the backend names this key. */
export const assertionRefOf = (publicKey: PublicKey): string =>
  `${DEFAULT_LOLLIPOP_HASH_ALGORITHM_SERVER}-${toThumbprint(publicKey)}`;
