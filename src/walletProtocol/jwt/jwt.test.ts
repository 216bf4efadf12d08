/** Tokens as Node's own cryptography signs and verifies them. */
import {
  createHmac,
  createPublicKey,
  generateKeyPairSync,
  type KeyObject,
  sign as signBytes,
  verify as verifyBytes
} from "node:crypto";
import { inspect } from "node:util";
import { jwkOf } from "@/../backends/lib/tokens";
import { withEphemeralKey } from "@/walletProtocol/keys";
import type { JWK } from "@/walletProtocol/shapes";
import { SignJWT } from "./sign";
import { verify } from "./verify";

it("what the key store signs are r and s side by side, over header and claims", () =>
  withEphemeralKey(async context => {
    const jwk = await context.getPublicKey();
    const token = await new SignJWT(context)
      .setProtectedHeader({ typ: "JWT", kid: jwk.kid })
      .setPayload({ given_name: "Niccolò" })
      .setIssuedAt()
      .setExpirationTime("5min")
      .sign();
    const [header = "", payload = "", signature = ""] = token.split(".");
    const bytes = Buffer.from(signature, "base64url");
    const key = createPublicKey({ key: { ...jwk }, format: "jwk" });
    const input = Buffer.from(`${header}.${payload}`);
    expect(verifyBytes("sha256", input, { key, dsaEncoding: "ieee-p1363" }, bytes)).toBe(true);
    expect(bytes).toHaveLength(64);

    const read = (segment: string) => JSON.parse(Buffer.from(segment, "base64url").toString());
    expect(read(header)).toEqual({ alg: "ES256", typ: "JWT", kid: jwk.kid });
    const { iat, exp, ...claims } = read(payload);
    expect([exp - iat, claims]).toEqual([300, { given_name: "Niccolò" }]);
    expect(await verify(token, jwk)).toMatchObject({ payload: claims });
  }));

const { publicKey, privateKey } = generateKeyPairSync("ec", { namedCurve: "P-256" });
const stranger = generateKeyPairSync("ec", { namedCurve: "P-256" });
const namedKey = (key: KeyObject) => ({ ...jwkOf(key), kid: "k" }) as JWK;
const key = namedKey(publicKey);

const encode = (members: object) => Buffer.from(JSON.stringify(members)).toString("base64url");
const inputOf = (claims: object, header: object = {}) =>
  `${encode({ alg: "ES256", kid: "k", ...header })}.${encode({ sub: "RSSMRA85D52H501R", ...claims })}`;
const signatureOf = (
  input: string,
  signer = privateKey,
  dsaEncoding: "der" | "ieee-p1363" = "ieee-p1363"
) => signBytes("sha256", Buffer.from(input), { key: signer, dsaEncoding }).toString("base64url");

const input = inputOf({});
const signature = signatureOf(input);
const expiredFor = (seconds: number) => {
  const old = inputOf({ exp: Math.floor(Date.now() / 1000) - seconds });
  return `${old}.${signatureOf(old)}`;
};
const secret = publicKey.export({ format: "pem", type: "spki" });
const symmetric = inputOf({}, { alg: "HS256" });
const unnamed = inputOf({}, { kid: undefined });
const rsa = generateKeyPairSync("rsa", { modulusLength: 2048 });
const bringsItsKey = inputOf({}, { jwk: namedKey(stranger.publicKey) });

it.each<[string, string, JWK | ReadonlyArray<JWK>]>([
  ["by the key", `${input}.${signature}`, key],
  ["by a key meant for it", `${input}.${signature}`, { ...key, use: "sig", key_ops: ["verify"] }],
  ["by the named one of several", `${input}.${signature}`, [{ ...key, kid: "other" }, key]],
  [
    "by the fitting one of several",
    `${unnamed}.${signatureOf(unnamed)}`,
    [namedKey(rsa.publicKey), namedKey(stranger.publicKey), key]
  ],
  ["expired for less than a minute", expiredFor(30), key]
])("believed: %s", async (_, token, keys) => {
  expect((await verify(token, keys)).payload.sub).toBe("RSSMRA85D52H501R");
});

it.each<[string, string, (JWK | ReadonlyArray<JWK>)?]>([
  ["other claims", `${inputOf({ sub: "BNCNNA90A41F205X" })}.${signature}`],
  ["claims that are no JSON", `${encode({})}.${Buffer.from("{RSSMRA85").toString("base64url")}.`],
  ["no signature", `${input}.`],
  ["a signature of zeros", `${input}.${Buffer.alloc(64).toString("base64url")}`],
  ["a signature as DER", `${input}.${signatureOf(input, privateKey, "der")}`],
  ["a stranger's signature", `${input}.${signatureOf(input, stranger.privateKey)}`],
  ["a key of its own", `${bringsItsKey}.${signatureOf(bringsItsKey, stranger.privateKey)}`],
  ["no algorithm", `${inputOf({}, { alg: "none" })}.`],
  [
    "the public key as a shared secret",
    `${symmetric}.${createHmac("sha256", secret).update(symmetric).digest("base64url")}`
  ],
  ["a key meant for encryption", `${input}.${signature}`, { ...key, use: "enc" }],
  ["a key for other operations", `${input}.${signature}`, [{ ...key, key_ops: ["encrypt"] }]],
  ["a key of another name", `${input}.${signature}`, [{ ...key, kid: "other" }]],
  ["an end more than a minute ago", expiredFor(61)]
])("refused, without its claims: %s", async (_, token, keys = key) => {
  const failure: unknown = await verify(token, keys).catch((error: unknown) => error);
  expect(failure).toMatchObject({ name: "ZelvoWalletError" });
  expect(inspect(failure, { depth: 9 })).not.toMatch(/RSSMRA|BNCNNA|eyJ/);
});
