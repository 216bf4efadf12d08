/** Adds the proof that a request comes from the device key. */
import { sha256 } from "@noble/hashes/sha2";
import { toBase64 } from "@/core/base64";
import type { KeyInfo } from "@/core/signing/keyInfo";
import {
  forgeSignatureConfig,
  generateSignatureBase,
  METHOD_HEADER,
  type SignatureBase,
  type SignatureConfig,
  type SignedHeaders,
  toSentValue,
  toSignatureHeaderValue,
  URL_HEADER
} from "@/core/signing/signatureBase";
import { keyStore } from "@/platform/keyStore";

export interface LollipopSigningConfig {
  readonly nonce: string;
  /** each entry becomes a header of its own with a signature of its own */
  readonly customContentToSign?: Readonly<Record<string, string>>;
  /** whether the main signature also covers the body's digest and type */
  readonly signBody?: boolean;
  /** each time that a request is signed, and goes out */
  readonly onSend?: () => void;
}

const CUSTOM = "x-tallix-lollipop-custom-";
const BODY_HEADERS = ["Content-Digest", "Content-Type"];

type UsableKey = Extract<KeyInfo, { keyTag: string }>;

interface SignableRequest {
  readonly keyInfo: UsableKey;
  readonly url: string;
  readonly method: string;
  readonly headers: HeadersInit;
  readonly body?: string;
}

const toRequestAndKeyInfoForLPFetch = (
  keyInfo: KeyInfo,
  url: unknown,
  init: RequestInit | undefined
): SignableRequest => {
  if (
    keyInfo.keyTag === undefined ||
    keyInfo.publicKey === undefined ||
    typeof url !== "string" ||
    !init?.headers ||
    !init.method
  ) {
    throw new Error("Bad input parameters, unable to compose RequestAndKeyInfoForLPFetch");
  }
  const { method, headers, body } = init;
  return {
    keyInfo,
    url: new URL(url).toString(),
    method: method.toUpperCase(),
    headers,
    ...(typeof body === "string" && body !== "" && { body })
  };
};

const entriesOf = (headers: HeadersInit): ReadonlyArray<readonly [string, string]> => {
  if (headers instanceof Headers) {
    const entries: Array<[string, string]> = [];
    headers.forEach((value, name) => {
      entries.push([name, value]);
    });
    return entries;
  }
  return Array.isArray(headers) ? (headers as Array<[string, string]>) : Object.entries(headers);
};

/** An added header replaces one of the same name, however that is spelled. */
const withHeaders = (headers: SignedHeaders, added: SignedHeaders): SignedHeaders => {
  const names = new Set(Object.keys(added).map(name => name.toLowerCase()));
  return {
    ...Object.fromEntries(
      Object.entries(headers).filter(([name]) => !names.has(name.toLowerCase()))
    ),
    ...added
  };
};

const contentDigest = (body: string): SignedHeaders => ({
  "Content-Digest": `sha-256=:${toBase64(sha256(body))}:`
});

/** As they will be sent, with the names of covered headers as the signature looks them up. */
const extractHeaders = ({ headers, body, method, url }: SignableRequest): SignedHeaders => {
  const own = entriesOf(headers).map(([name, value]) => [
    BODY_HEADERS.find(known => known.toLowerCase() === name.toLowerCase()) ?? name,
    toSentValue(value)
  ]);
  return withHeaders(Object.fromEntries(own), {
    ...(body !== undefined && contentDigest(body)),
    [METHOD_HEADER]: method,
    [URL_HEADER]: url
  });
};

interface CustomSignature extends SignatureBase {
  readonly number: number;
  readonly headerName: string;
  readonly headerValue: string;
}

const customContentSignatureBases = (
  entries: Readonly<Record<string, string>>,
  configFor: (covered: ReadonlyArray<string>) => SignatureConfig
): ReadonlyArray<CustomSignature> =>
  Object.entries(entries).map(([name, value], i) => {
    const headerName = CUSTOM + name;
    const headerValue = toSentValue(value);
    // the main signature is number 1
    const number = i + 2;
    return {
      number,
      headerName,
      headerValue,
      ...generateSignatureBase({ [headerName]: headerValue }, configFor([headerName]), number)
    };
  });

type Signed = CustomSignature & { readonly signature: string };

const customContentToSignPromises = (
  bases: ReadonlyArray<CustomSignature>,
  keyTag: string
): ReadonlyArray<Promise<Signed>> =>
  bases.map(async base => ({
    ...base,
    signature: toSignatureHeaderValue(await keyStore.sign(base.signatureBase, keyTag), base.number)
  }));

/** All of them or none. */
const chainSignPromises = <T>(promises: ReadonlyArray<Promise<T>>): Promise<ReadonlyArray<T>> =>
  Promise.all(promises).catch(() => []);

/** The request with its signatures; it must be sent as it is. */
export const lollipopRequestInit = async (
  { nonce, customContentToSign = {}, signBody = false }: LollipopSigningConfig,
  keyInfo: KeyInfo,
  url: string,
  init: RequestInit | undefined
): Promise<RequestInit & { readonly headers: Record<string, string> }> => {
  const request = toRequestAndKeyInfoForLPFetch(keyInfo, url, init);
  const { keyTag } = request.keyInfo;
  const headers = extractHeaders(request);
  const configFor = (covered: ReadonlyArray<string>) =>
    forgeSignatureConfig(request.keyInfo, nonce, covered);

  const main = generateSignatureBase(
    headers,
    configFor([...(signBody ? BODY_HEADERS : []), METHOD_HEADER, URL_HEADER]),
    1
  );
  const mainSignature = toSignatureHeaderValue(await keyStore.sign(main.signatureBase, keyTag), 1);
  const custom = await chainSignPromises(
    customContentToSignPromises(customContentSignatureBases(customContentToSign, configFor), keyTag)
  );

  return {
    ...init,
    headers: withHeaders(headers, {
      ...Object.fromEntries(custom.map(({ headerName, headerValue }) => [headerName, headerValue])),
      "signature-input": [main, ...custom].map(({ signatureInput }) => signatureInput).join(","),
      signature: [mainSignature, ...custom.map(({ signature }) => signature)].join(",")
    })
  };
};
