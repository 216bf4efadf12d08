import { createPublicKey, verify } from "node:crypto";
import { keyStore, keyStoreState } from "@/platform/keyStore";
import { resetPhone } from "@/platform/simulated/phone";

beforeEach(resetPhone);

test("a signature verifies with the public key, and only for its text", async () => {
  const jwk = await keyStore.generate("tag");
  const key = createPublicKey({ key: jwk, format: "jwk" });
  const text = "perché €";
  const signature = Buffer.from(await keyStore.sign(text, "tag"), "base64");
  const isValid = (signed: string) =>
    verify("sha256", Buffer.from(signed), { key, dsaEncoding: "ieee-p1363" }, signature);
  expect([isValid(text), isValid(`${text} `), signature.length]).toEqual([true, false, 64]);
  expect(await keyStore.getPublicKey("tag")).toEqual(jwk);
});

test("the key can't leave the store", async () => {
  const made = jest.spyOn(crypto.subtle, "generateKey");
  const jwk = await keyStore.generate("tag");
  expect(Object.keys(jwk).sort()).toEqual(["crv", "kty", "x", "y"]);
  const pair = (await made.mock.results[0]?.value) as CryptoKeyPair;
  await expect(crypto.subtle.exportKey("pkcs8", pair.privateKey)).rejects.toThrow();
  await expect(crypto.subtle.exportKey("jwk", pair.privateKey)).rejects.toThrow();
});

test("a key is replaced, deleted, and missed with a message", async () => {
  const first = await keyStore.generate("tag");
  expect(await keyStore.generate("tag")).not.toEqual(first);
  await keyStore.deleteKey("tag");
  for (const ask of [keyStore.getPublicKey, keyStore.isKeyStrongboxBacked]) {
    await expect(ask("tag")).rejects.toThrow("no key");
  }
  await expect(keyStore.sign("text", "tag")).rejects.toThrow("no key");

  keyStoreState.set({ isWorking: false, hasStrongbox: false });
  await expect(keyStore.generate("tag")).rejects.toThrow("does not work");
});
