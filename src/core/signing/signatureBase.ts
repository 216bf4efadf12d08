/** The texts of HTTP message signatures (RFC 9421): what is signed, and how it is announced. */
import type { KeyInfo } from "@/core/signing/keyInfo";

export type SignedHeaders = Readonly<Record<string, string>>;

/** what the main signature covers of every request, as headers */
export const METHOD_HEADER = "x-tallix-lollipop-original-method";
export const URL_HEADER = "x-tallix-lollipop-original-url";

export interface SignatureConfig {
  readonly signAlgorithm: string;
  readonly signKeyTag: string;
  readonly signKeyId: string;
  readonly nonce: string;
  /** names of the covered headers, in order */
  readonly signatureParams: ReadonlyArray<string>;
}

export interface SignatureBase {
  /** the text to sign */
  readonly signatureBase: string;
  /** the signature's member of "signature-input" */
  readonly signatureInput: string;
}

export const getSignAlgorithm = ({ kty }: { readonly kty: string }): string =>
  kty === "EC" ? "ecdsa-p256-sha256" : "rsa-pss-sha256";

export const forgeSignatureConfig = (
  { keyTag, publicKey, publicKeyThumbprint = "" }: KeyInfo & { readonly keyTag: string },
  nonce: string,
  signatureParams: ReadonlyArray<string>
): SignatureConfig => ({
  signAlgorithm: getSignAlgorithm(publicKey),
  signKeyTag: keyTag,
  signKeyId: publicKeyThumbprint,
  nonce,
  signatureParams
});

export const getUnixTimestamp = (): number => Math.floor(Date.now() / 1000);

const label = (number: number) => `sig${number}`;

export const toSignatureHeaderValue = (signature: string, number: number): string =>
  `${label(number)}=:${signature}:`;

/** Outside text must not end a line or a quotation early: it could forge what else is signed. */
const refuseControlCharacters = (what: string, text: string) => {
  if (/(?!\t)\p{Cc}/u.test(text)) {
    throw new Error(`${what} holds a line break or another control character`);
  }
};

const quoted = (text: string) => {
  refuseControlCharacters("A signature parameter", text);
  return `"${text.replace(/["\\]/g, "\\$&")}"`;
};

/** A header's value as it arrives: it loses outer blanks on its way, and can't bear letters beyond ASCII. */
export const toSentValue = (value: string): string =>
  value.replace(/^[\t ]+|[\t ]+$/g, "").replace(/[\u0080-\u{10ffff}]+/gu, encodeURIComponent);

const HEADER_NAME = /^[\w!#$%&'*+.^`|~-]+$/;
const OPTIONAL_HEADERS: ReadonlyArray<string> = ["Content-Digest", "Content-Type"];

const coveredLine = (name: string, headers: SignedHeaders): ReadonlyArray<[string, string]> => {
  const value = headers[name];
  if (value) {
    if (!HEADER_NAME.test(name)) {
      throw new Error(`${JSON.stringify(name)} can't name a header`);
    }
    refuseControlCharacters(`Header ${name}`, value);
    return [[quoted(name.toLowerCase()), value]];
  }
  if (OPTIONAL_HEADERS.includes(name)) {
    return [];
  }
  throw new Error(
    `Header ${name} not present in the HTTP request. Headers: ${JSON.stringify(headers)}`
  );
};

/** `headers` must stand as the request will carry them. */
export const generateSignatureBase = (
  headers: SignedHeaders,
  { signatureParams, nonce, signAlgorithm, signKeyId }: SignatureConfig,
  number: number
): SignatureBase => {
  try {
    const lines = signatureParams.flatMap(name => coveredLine(name, headers));
    const parameters =
      `(${lines.map(([name]) => name).join(" ")})` +
      `;created=${getUnixTimestamp()}` +
      `;nonce=${quoted(nonce)}` +
      `;alg=${quoted(signAlgorithm)}` +
      `;keyid=${quoted(signKeyId)}`;
    return {
      signatureBase:
        lines.map(([name, value]) => `${name}: ${value}\n`).join("") +
        `"@signature-params": ${parameters}`,
      signatureInput: `${label(number)}=${parameters}`
    };
  } catch (error) {
    const reason = error instanceof Error ? error.message : "unknown";
    throw new Error(`Error creating signature base: ${reason}`, { cause: error });
  }
};
