import { calculateJwkThumbprint } from "jose";
import { fromBase64, toBase64 } from "@/core/base64";
import { toDer } from "@/core/signing/der";
import { toBase64EncodedThumbprint } from "@/core/signing/keyInfo";
import { lollipopFetch } from "@/core/signing/lollipopFetch";
import { type LollipopSigningConfig, lollipopRequestInit } from "@/core/signing/requestInit";
import { verifySignatures } from "@/core/signing/verify";
import { keyStore } from "@/platform/keyStore";
import type { PublicKey } from "@/platform/types";

const URL = "https://api.example/v1/things?x=a%20b";
const BODY = '{"title":"perché"}';
const METHOD = "x-tallix-lollipop-original-method";
const ADDRESS = "x-tallix-lollipop-original-url";

let publicKey: PublicKey;
const keyInfo = () => ({
  keyTag: "tag",
  publicKey,
  publicKeyThumbprint: toBase64EncodedThumbprint(publicKey)
});
beforeAll(async () => {
  publicKey = await keyStore.generate("tag");
});
afterEach(() => {
  jest.restoreAllMocks();
});

const sign = (config: Partial<LollipopSigningConfig> = {}, init: RequestInit = {}) =>
  lollipopRequestInit({ nonce: "n1", ...config }, keyInfo(), URL, {
    method: "post",
    headers: { "Content-Type": "application/json", [METHOD]: "placeholder" },
    body: BODY,
    ...init
  });

/** as the server sees what a request carries */
const verify = (
  init: RequestInit,
  { url = URL, key = publicKey }: { url?: string; key?: PublicKey } = {}
) => {
  const { method, headers, body } = init;
  const sent = new Headers(headers);
  return verifySignatures(
    {
      method: method ?? "",
      url,
      header: name => sent.get(name) ?? undefined,
      body: typeof body === "string" ? body : undefined
    },
    keyId => (keyId === keyInfo().publicKeyThumbprint ? key : undefined)
  );
};

const covered = async (init: RequestInit) => {
  const check = await verify(init);
  return check.kind === "valid" ? check.signatures.map(signature => signature.covered) : check;
};

it("names a key as the standard does", async () => {
  expect(toBase64EncodedThumbprint(publicKey)).toBe(await calculateJwkThumbprint(publicKey));
});

it.each<[string, Partial<LollipopSigningConfig>, RequestInit, unknown]>([
  ["the address alone", {}, {}, [[METHOD, ADDRESS]]],
  [
    "the body on demand",
    { signBody: true },
    {},
    [["content-digest", "content-type", METHOD, ADDRESS]]
  ],
  [
    "no body that isn't there",
    { signBody: true },
    { method: "get", body: undefined, headers: {} },
    [[METHOD, ADDRESS]]
  ],
  [
    "each text of its own",
    {
      customContentToSign: { b: " padded, with comma: è l’altro ", a: 'quo"te\\' },
      nonce: 'a"b\\c;keyid="x"'
    },
    {},
    [[METHOD, ADDRESS], ["x-tallix-lollipop-custom-b"], ["x-tallix-lollipop-custom-a"]]
  ]
])("signs %s, and the public key vouches for it", async (_, config, init, expected) => {
  const signed = await sign(config, init);
  expect(await covered(signed)).toEqual(expected);
  expect(await verify(signed)).toHaveProperty("signatures.0.nonce", config.nonce ?? "n1");
});

it("accepts what another library signed", async () => {
  const headers: Record<string, string> = {
    "content-type": "application/json",
    "content-digest": "sha-256=:0bAwPGxE4jB5dgkU6oV8rSHiq0V+6xsmi270Nfg9Cs8=:",
    [METHOD]: "POST",
    [ADDRESS]: "https://api.example.com/sign",
    "signature-input": `sig=("content-digest" "content-type" "${METHOD}" "${ADDRESS}");created=1718000001;nonce="aNonce";alg="ecdsa-p256-sha256";keyid="TaVqcab2mWCp2qeSPRHSizC0zrWwx0maFLBBoFP4ZBQ"`,
    signature:
      "sig=:MoeS9anGDms1IrVQMEDH7wWE+LCH1WQLHYgqW3RWZc6ljUpm2SfO4DSF+ucApehTLNGvGVvtURan48JtMDQOjA==:"
  };
  const key = {
    kty: "EC",
    crv: "P-256",
    x: "DIM8YD6SmhKY8b7jOWXU4o5_24D6OB4K9GVUJ7HIvBM",
    y: "8Zeu6BmG7S9Qc_QgsaeGQlCEbi2OcqMXW6tbm65I29E"
  };
  const body = '{"name":"Niccolò","city":"Forlì"}';
  const request = { method: "POST", url: "/sign", header: (name: string) => headers[name], body };
  expect(await verifySignatures(request, () => key)).toHaveProperty("kind", "valid");
});

describe("a receiver refuses", () => {
  it.each<[string, (init: Awaited<ReturnType<typeof sign>>) => RequestInit, string]>([
    ["another method", init => ({ ...init, method: "put" }), "method"],
    ["another body", init => ({ ...init, body: "{}" }), "digest"],
    [
      "another nonce",
      ({ headers, ...init }) => ({
        ...init,
        headers: {
          ...headers,
          "signature-input": String(headers["signature-input"]).replace("n1", "n2")
        }
      }),
      "match"
    ],
    [
      "a broken signature",
      init => ({ ...init, headers: { ...init.headers, signature: "sig1=:AAAA:" } }),
      "match"
    ],
    [
      "the signature as phones write it",
      ({ headers, ...init }) => ({
        ...init,
        headers: {
          ...headers,
          signature: String(headers.signature).replace(
            /:(.*):/,
            (_, text: string) => `:${toBase64(toDer(fromBase64(text)))}:`
          )
        }
      }),
      "match"
    ]
  ])("%s", async (_, change, reason) => {
    expect(await verify(change(await sign()))).toEqual({
      kind: "invalid",
      reason: expect.stringContaining(reason)
    });
  });

  it("another address, key or none", async () => {
    const signed = await sign();
    expect(await verify(signed, { url: "/v1/others" })).toMatchObject({ kind: "invalid" });
    const other = await keyStore.generate("other");
    expect(await verify(signed, { key: other })).toMatchObject({ kind: "invalid" });
    expect(await verify({ method: "post" })).toEqual({ kind: "missing" });
  });
});

it.each<[string, () => Promise<unknown>, string]>([
  ["a line break in the nonce", () => sign({ nonce: "a\nb" }), "Error creating signature base: "],
  ["a line break in a text", () => sign({ customContentToSign: { a: "a\r\nb: c" } }), "line break"],
  ["a name that no header can have", () => sign({ customContentToSign: { "a: b": "x" } }), "name"],
  [
    "an empty text",
    () => sign({ customContentToSign: { a: "" } }),
    'Error creating signature base: Header x-tallix-lollipop-custom-a not present in the HTTP request. Headers: {"x-tallix-lollipop-custom-a":""}'
  ],
  ["no headers", () => sign({}, { headers: undefined }), "Bad input parameters"],
  ["no key", () => lollipopRequestInit({ nonce: "" }, {}, URL, {}), "Bad input parameters"]
])("fails on %s", async (_, attempt, message) => {
  await expect(attempt()).rejects.toThrow(message);
});

it("keeps the main signature when the others can't be made", async () => {
  const { sign: original } = keyStore;
  jest
    .spyOn(keyStore, "sign")
    .mockImplementationOnce(original)
    .mockRejectedValueOnce(new Error("busy"));
  const signed = await sign({ customContentToSign: { a: "1", b: "2" } });
  expect(await covered(signed)).toEqual([[METHOD, ADDRESS]]);
  expect(Object.keys(signed.headers).filter(name => name.includes("custom"))).toEqual([]);
});

it("signs a repeated request anew, with the same nonce", async () => {
  jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask", "setImmediate"] });
  const fetch = jest
    .spyOn(globalThis, "fetch")
    .mockImplementationOnce(async () => new Response("", { status: 429 }))
    .mockImplementationOnce(async () => new Response("", { status: 200 }));
  const answer = lollipopFetch({ nonce: "same" }, keyInfo())(URL, { method: "get", headers: {} });
  while (fetch.mock.calls.length < 2) {
    await jest.advanceTimersByTimeAsync(1000);
    await new Promise(setImmediate);
  }
  jest.useRealTimers();
  expect((await answer).status).toBe(200);
  const sent = fetch.mock.calls.map(([, init]) => new Headers(init?.headers));
  expect(sent[0]?.get("signature")).not.toBe(sent[1]?.get("signature"));
  expect(
    sent.map(headers => /nonce="(\w+)"/.exec(headers.get("signature-input") ?? "")?.[1])
  ).toEqual(["same", "same"]);
});

it("doesn't repeat a request that can't be signed", async () => {
  const fetch = jest.spyOn(globalThis, "fetch");
  await expect(
    lollipopFetch({ nonce: "" }, {})(URL, { method: "get", headers: {} })
  ).rejects.toThrow("Promise has been rejected");
  expect(fetch).not.toHaveBeenCalled();
});
