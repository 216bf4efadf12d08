import { createPublicKey, verify as verifyWithNode } from "node:crypto";
import { exportJWK, generateKeyPair, SignJWT as Signer, UnsecuredJWT } from "jose";
import { keyStore } from "@/platform/keyStore";
import { createCryptoContextFor } from "@/walletProtocol/keys";
import type { JWK } from "@/walletProtocol/shapes";
import { decode } from "./decode";
import { SignJWT } from "./sign";
import { verify } from "./verify";

const NOW = Math.floor(Date.now() / 1000);

it("signs in the form that servers read, by a key that stays in the key store", async () => {
  const publicKey = await keyStore.generate("tag");
  const token = await new SignJWT(createCryptoContextFor("tag"))
    .setProtectedHeader({ typ: "JWT" })
    .setPayload({ name: "Niccolò" })
    .setExpirationTime("5min")
    .setIssuedAt()
    .sign();
  const [header = "", payload = "", text = ""] = token.split(".");
  const signature = Buffer.from(text, "base64url");
  expect(signature).toHaveLength(64);
  const key = createPublicKey({ key: publicKey, format: "jwk" });
  const input = Buffer.from(`${header}.${payload}`);
  expect(verifyWithNode("sha256", input, { key, dsaEncoding: "ieee-p1363" }, signature)).toBe(true);
  const { protectedHeader, payload: claims } = decode(token);
  expect(protectedHeader).toEqual({ alg: "ES256", typ: "JWT" });
  expect(Number(claims.exp) - Number(claims.iat)).toBe(300);
  expect(claims.name).toBe("Niccolò");
});

describe("verify", () => {
  let keys: Array<JWK>;
  let sign: (claims?: object, kid?: string) => Promise<string>;
  beforeAll(async () => {
    const pairs = await Promise.all([generateKeyPair("ES256"), generateKeyPair("ES256")]);
    keys = await Promise.all(
      pairs.map(async ({ publicKey }, i) => ({
        ...((await exportJWK(publicKey)) as JWK),
        kid: `key ${i}`
      }))
    );
    sign = (claims = {}, kid) =>
      new Signer({ sub: "RSSMRA", exp: NOW + 60, ...claims })
        .setProtectedHeader({ alg: "ES256", ...(kid && { kid }) })
        .sign(pairs[1]!.privateKey);
  });

  it("finds the key, named or not, among others, and bears with clocks that differ by a minute", async () => {
    const rsa = (await exportJWK((await generateKeyPair("RS256")).publicKey)) as JWK;
    for (const token of [await sign(), await sign({}, "key 1"), await sign({ exp: NOW - 30 })]) {
      expect((await verify(token, [rsa, ...keys])).payload.sub).toBe("RSSMRA");
    }
  });

  it.each<[string, () => Promise<string>, (() => ReadonlyArray<JWK>)?]>([
    ["expired", () => sign({ exp: NOW - 90 })],
    ["another key's name", () => sign({}, "key 0")],
    ["no signature", async () => new UnsecuredJWT({ sub: "RSSMRA" }).encode()],
    ["another text", async () => (await sign()).replace(/\..*\./, `.${btoa('{"sub":"RSSMRA"}')}.`)],
    [
      "the public key as a secret",
      () =>
        new Signer({ sub: "RSSMRA" })
          .setProtectedHeader({ alg: "HS256" })
          .sign(Buffer.from(keys[1]?.x ?? "", "base64url"))
    ],
    ["a key for encryption", () => sign(), () => [{ ...keys[1]!, use: "enc" }]],
    ["no key", () => sign(), () => []]
  ])("refuses %s, without a word of what the token says", async (_, token, its = () => keys) => {
    const error: unknown = await verify(await token(), its()).catch((failure: unknown) => failure);
    expect(error).toBeInstanceOf(Error);
    expect(JSON.stringify([error, String(error)])).not.toContain("RSSMRA");
  });
});
