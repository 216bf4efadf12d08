/** The receiver's side of signed requests: whether a public key vouches for what came. */
import { sha256 } from "@noble/hashes/sha2";
import { fromBase64, toBase64 } from "@/core/base64";
import { METHOD_HEADER, URL_HEADER } from "@/core/signing/signatureBase";

export interface ReceivedRequest {
  readonly method: string;
  /** with or without an origin, which a proxy may have changed */
  readonly url: string;
  readonly header: (name: string) => string | undefined;
  readonly body?: string;
}

export interface VerifiedSignature {
  readonly label: string;
  /** names of the covered headers, in lower case */
  readonly covered: ReadonlyArray<string>;
  /** seconds since 1970 */
  readonly created: number;
  readonly nonce: string;
  readonly keyId: string;
}

export type SignatureCheck =
  | { readonly kind: "valid"; readonly signatures: ReadonlyArray<VerifiedSignature> }
  | { readonly kind: "missing" }
  | { readonly kind: "unknownKey"; readonly keyId: string }
  | { readonly kind: "invalid"; readonly reason: string };

const refuse = (reason: string): never => {
  throw new Error(reason);
};

interface InputMember extends VerifiedSignature {
  readonly algorithm: string;
  /** what follows the label, as it came */
  readonly parameters: string;
}

const TEXT = String.raw`"(?:[^"\\]|\\.)*"`;
const INPUT_MEMBER = new RegExp(
  String.raw`([\w.*-]+)=(\((${TEXT}(?: ${TEXT})*)\)((?:;[a-z]+=(?:\d+|${TEXT}))*))(?:,[ \t]*|$)`,
  "y"
);
const SIGNATURE_MEMBER = /([\w.*-]+)=:([\w+/=]*):(?:,[ \t]*|$)/y;

/** Every member of a header; fails where something else stands between them. */
const readMembers = (pattern: RegExp, text: string, name: string) => {
  const members: Array<ReadonlyArray<string>> = [];
  pattern.lastIndex = 0;
  while (pattern.lastIndex < text.length) {
    const member = pattern.exec(text) ?? refuse(`The header ${name} is malformed`);
    members.push(member.slice(1));
  }
  return members;
};

const unquote = (text: string) => text.slice(1, -1).replace(/\\(.)/g, "$1");

const readInput = (text: string): ReadonlyArray<InputMember> =>
  readMembers(INPUT_MEMBER, text, "signature-input").map(
    ([label = "", parameters = "", names = "", attributes = ""]) => {
      const values = new Map(
        [...attributes.matchAll(new RegExp(`;([a-z]+)=(\\d+|${TEXT})`, "g"))].map(
          ([, name = "", value = ""]) => [name, value.startsWith('"') ? unquote(value) : value]
        )
      );
      const value = (name: string) => values.get(name) ?? refuse(`The signature names no ${name}`);
      return {
        label,
        parameters,
        covered: [...names.matchAll(new RegExp(TEXT, "g"))].map(([name]) => unquote(name)),
        created: Number(value("created")),
        nonce: value("nonce"),
        keyId: value("keyid"),
        algorithm: value("alg")
      };
    }
  );

interface Algorithm {
  readonly name: string;
  readonly key: EcKeyImportParams | RsaHashedImportParams;
  readonly verify: EcdsaParams | RsaPssParams;
}

const ELLIPTIC: Algorithm = {
  name: "ecdsa-p256-sha256",
  key: { name: "ECDSA", namedCurve: "P-256" },
  verify: { name: "ECDSA", hash: "SHA-256" }
};
const RSA: Algorithm = {
  name: "rsa-pss-sha256",
  key: { name: "RSA-PSS", hash: "SHA-256" },
  verify: { name: "RSA-PSS", saltLength: 32 }
};

const pathOf = (url: string) => {
  const { pathname, search } = new URL(url, "http://localhost");
  return pathname + search;
};

const checkContent = ({ method, url, header, body }: ReceivedRequest) => {
  if (header(METHOD_HEADER) !== method.toUpperCase()) {
    refuse("The signed method isn't the request's");
  }
  if (pathOf(header(URL_HEADER) ?? "") !== pathOf(url)) {
    refuse("The signed address isn't the request's");
  }
  const digest = header("content-digest");
  if (digest !== undefined && digest !== `sha-256=:${toBase64(sha256(body ?? ""))}:`) {
    refuse("The digest isn't the body's");
  }
};

const verifyMember = async (
  { label, parameters, covered, algorithm }: InputMember,
  signature: string | undefined,
  { header }: ReceivedRequest,
  jwk: JsonWebKey
) => {
  const expected = jwk.kty === "EC" ? ELLIPTIC : RSA;
  if (algorithm !== expected.name) {
    refuse(`Expected the algorithm ${expected.name}, not ${algorithm}`);
  }
  const lines = covered.map(
    name => `"${name}": ${header(name) ?? refuse(`The signed header ${name} is missing`)}`
  );
  const base = [...lines, `"@signature-params": ${parameters}`].join("\n");
  const { kty, crv, x, y, n, e } = jwk;
  const key = await crypto.subtle.importKey("jwk", { kty, crv, x, y, n, e }, expected.key, false, [
    "verify"
  ]);
  const isValid = await crypto.subtle.verify(
    expected.verify,
    key,
    fromBase64(signature ?? refuse(`There is no signature ${label}`)),
    new TextEncoder().encode(base)
  );
  if (!isValid) {
    refuse(`The signature ${label} doesn't match the request`);
  }
};

/** All signatures of a request must hold, and the first must cover its method and address. */
export const verifySignatures = async (
  request: ReceivedRequest,
  keyOf: (keyId: string) => JsonWebKey | undefined
): Promise<SignatureCheck> => {
  const inputText = request.header("signature-input");
  const signatureText = request.header("signature");
  if (!inputText || !signatureText) {
    return { kind: "missing" };
  }
  try {
    const members = readInput(inputText);
    const signatures = new Map(
      readMembers(SIGNATURE_MEMBER, signatureText, "signature").map(([label, text]) => [
        label,
        text
      ])
    );
    const main = members[0] ?? refuse("The header signature-input is malformed");
    if (![METHOD_HEADER, URL_HEADER].every(name => main.covered.includes(name))) {
      refuse("The signature must cover the method and the address");
    }
    for (const member of members) {
      const key = keyOf(member.keyId);
      if (key === undefined) {
        return { kind: "unknownKey", keyId: member.keyId };
      }
      await verifyMember(member, signatures.get(member.label), request, key);
    }
    checkContent(request);
    return {
      kind: "valid",
      signatures: members.map(({ label, covered, created, nonce, keyId }) => ({
        label,
        covered,
        created,
        nonce,
        keyId
      }))
    };
  } catch (error) {
    return { kind: "invalid", reason: error instanceof Error ? error.message : String(error) };
  }
};
