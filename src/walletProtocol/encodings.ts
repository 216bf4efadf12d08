/** Base64 and digests, as tokens write them. */
import { sha256 } from "@noble/hashes/sha2";
import { fromBase64, toBase64, toBase64Url } from "@/core/base64";

export const removePadding = (base64: string): string => base64.replace(/=+$/, "");

/** up to a length that is a multiple of 4 */
export const addPadding = (base64: string): string =>
  base64.padEnd(Math.ceil(base64.length / 4) * 4, "=");

export const encodeBase64 = (text: string): string => toBase64(new TextEncoder().encode(text));

/** also of the URL-safe alphabet, with or without padding */
export const bytesOfBase64 = (base64: string): Uint8Array<ArrayBuffer> =>
  fromBase64(addPadding(removePadding(base64).replace(/-/g, "+").replace(/_/g, "/")));

export const decodeBase64 = (base64: string): string =>
  new TextDecoder().decode(bytesOfBase64(base64));

/** in base64url, without padding */
export const sha256ToBase64 = (text: string): string => toBase64Url(sha256(text));
