/** Credentials as ISO/IEC 18013-5 writes them: CBOR, signed over the digests of its items. */
import { sha256, sha384, sha512 } from "@noble/hashes/sha2";
import { type DecodeOptions, decode, encode, Tokenizer } from "cborg";
import { toBase64, toBase64Url } from "@/core/base64";
import { bytesOfBase64 } from "@/walletProtocol/encodings";
import { ZelvoWalletError } from "@/walletProtocol/errors";
import { CLOCK_TOLERANCE, canVerify } from "@/walletProtocol/jwt/verify";
import { publicPart } from "@/walletProtocol/keys";
import type { JWK } from "@/walletProtocol/shapes";
import type { VerifiedCredential } from "./verification";

const refuse = (reason: string): never => {
  throw new ZelvoWalletError(`The credential was refused: ${reason}`);
};

const mapOf = (value: unknown): ReadonlyMap<unknown, unknown> =>
  value instanceof Map ? value : refuse("malformed");
const listOf = (value: unknown): ReadonlyArray<unknown> =>
  Array.isArray(value) ? value : refuse("malformed");
const bytesOf = (value: unknown): Uint8Array<ArrayBuffer> =>
  value instanceof Uint8Array ? Uint8Array.from(value) : refuse("malformed");
const textOf = (value: unknown): string =>
  typeof value === "string" ? value : refuse("malformed");

const DATE_TIME = 0;
const EMBEDDED = 24;
const FULL_DATE = 1004;

/** CBOR inside a byte string, and all bytes of it as they came: digests cover them with their tag. */
class Embedded {
  constructor(
    readonly content: Uint8Array,
    readonly received: Uint8Array
  ) {}
}

class Reader extends Tokenizer {
  /** where the newest token begins */
  start = 0;
  override next() {
    this.start = this.pos();
    return super.next();
  }
}

const read = (bytes: Uint8Array): unknown => {
  const tags: DecodeOptions["tags"] = {
    [DATE_TIME]: text => new Date(textOf(text())),
    [FULL_DATE]: text => text(),
    [EMBEDDED]: content => {
      const { start } = reader;
      return new Embedded(bytesOf(content()), bytes.subarray(start, reader.pos()));
    }
  };
  const options = { useMaps: true, rejectDuplicateMapKeys: true, tags };
  const reader = new Reader(bytes, options);
  return decode(bytes, { ...options, tokenizer: reader });
};

const embeddedOf = (value: unknown): Embedded =>
  value instanceof Embedded ? value : refuse("malformed");

const PICTURES: ReadonlyArray<readonly [type: string, ...start: ReadonlyArray<number>]> = [
  ["jpeg", 0xff, 0xd8, 0xff],
  ["png", 0x89, 0x50, 0x4e, 0x47],
  ["bmp", 0x42, 0x4d]
];

/** The value as the app's other credentials would write it. */
const asClaim = (value: unknown): unknown => {
  if (value instanceof Date) {
    // claims name days, never times
    return value.toISOString().slice(0, 10);
  }
  if (value instanceof Uint8Array) {
    const [type] =
      PICTURES.find(([, ...start]) => start.every((byte, i) => value[i] === byte)) ?? [];
    return (type ? `data:image/${type};base64,` : "") + toBase64(value);
  }
  if (value instanceof Map) {
    return Object.fromEntries([...value].map(([key, each]) => [String(key), asClaim(each)]));
  }
  return Array.isArray(value) ? value.map(asClaim) : value;
};

const ES256 = -7;
const ALGORITHM = 1;

/** What one of the issuer's keys signed. */
const verifySignature = async (
  issuerAuth: unknown,
  keys: ReadonlyArray<JWK>
): Promise<Uint8Array> => {
  const [protectedHeader, , payload, signature] = listOf(issuerAuth);
  const header = bytesOf(protectedHeader);
  if (mapOf(read(header)).get(ALGORITHM) !== ES256) {
    refuse("unknown algorithm");
  }
  const signed = encode(["Signature1", header, new Uint8Array(), bytesOf(payload)]);
  for (const key of keys.filter(each => canVerify(each) && each.crv === "P-256")) {
    const algorithm = { name: "ECDSA", namedCurve: "P-256", hash: "SHA-256" };
    const imported = await crypto.subtle.importKey("jwk", publicPart(key), algorithm, false, [
      "verify"
    ]);
    if (
      await crypto.subtle.verify(algorithm, imported, bytesOf(signature), Uint8Array.from(signed))
    ) {
      return bytesOf(payload);
    }
  }
  return refuse("signature");
};

const DIGESTS = new Map<unknown, (bytes: Uint8Array) => Uint8Array>([
  ["SHA-256", sha256],
  ["SHA-384", sha384],
  ["SHA-512", sha512]
]);

const isSame = (one: Uint8Array, other: Uint8Array) =>
  one.length === other.length && one.every((byte, i) => byte === other[i]);

/** The items whose digests the issuer signed; one that differs refuses all. */
const readItems = (nameSpaces: unknown, security: ReadonlyMap<unknown, unknown>) => {
  const digest = DIGESTS.get(security.get("digestAlgorithm")) ?? refuse("unknown digest");
  const digests = mapOf(security.get("valueDigests"));
  const claims = new Map<string, unknown>();
  for (const [nameSpace, items] of mapOf(nameSpaces)) {
    const expected = mapOf(digests.get(nameSpace));
    for (const tagged of listOf(items)) {
      const { content, received } = embeddedOf(tagged);
      const item = mapOf(read(content));
      if (!isSame(digest(received), bytesOf(expected.get(item.get("digestID"))))) {
        refuse("digest");
      }
      const name = textOf(item.get("elementIdentifier"));
      if (claims.has(name)) {
        refuse("a claim stands twice");
      }
      claims.set(name, asClaim(item.get("elementValue")));
    }
  }
  return claims;
};

const COSE_KEY = { x: -2, y: -3 };

const holderKeyOf = (security: ReadonlyMap<unknown, unknown>): JWK => {
  const key = mapOf(mapOf(security.get("deviceKeyInfo")).get("deviceKey"));
  const number = (label: number) => toBase64Url(bytesOf(key.get(label)));
  return { kty: "EC", crv: "P-256", x: number(COSE_KEY.x), y: number(COSE_KEY.y) };
};

const validityOf = (security: ReadonlyMap<unknown, unknown>) => {
  const validity = mapOf(security.get("validityInfo"));
  const date = (name: string) => {
    const value = validity.get(name);
    return value instanceof Date ? value : refuse("malformed");
  };
  const [signed, from, until] = [date("signed"), date("validFrom"), date("validUntil")];
  const tolerance = CLOCK_TOLERANCE * 1000;
  if (Date.now() + tolerance < from.getTime() || Date.now() - tolerance >= until.getTime()) {
    refuse("validity");
  }
  return { issuedAt: signed, expiration: until };
};

/** `credential`: the structure IssuerSigned in base64url. The certificate that it carries proves nothing here. */
export const readMdoc = async (
  credential: string,
  keys: ReadonlyArray<JWK>
): Promise<VerifiedCredential> => {
  const issuerSigned = mapOf(read(bytesOfBase64(credential)));
  const payload = await verifySignature(issuerSigned.get("issuerAuth"), keys);
  const security = mapOf(read(embeddedOf(read(payload)).content));
  return {
    type: textOf(security.get("docType")),
    claims: readItems(issuerSigned.get("nameSpaces"), security),
    holderKey: holderKeyOf(security),
    ...validityOf(security)
  };
};
