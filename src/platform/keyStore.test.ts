import { createPublicKey, verify } from "node:crypto";
import { keyStore, keyStoreState } from "@/platform/keyStore";
import { derSignature } from "@/platform/simulated/ecdsa";
import { resetPhone } from "@/platform/simulated/phone";

beforeEach(resetPhone);

test("a signature verifies with the public key, and only for its text", async () => {
  const jwk = await keyStore.generate("tag");
  const key = createPublicKey({ key: jwk, format: "jwk" });
  const isValid = (text: string, signature: string) =>
    verify("sha256", Buffer.from(text), key, Buffer.from(signature, "base64"));

  // enough of them to meet r and s that need a leading zero
  for (let i = 0; i < 20; i++) {
    const text = `perché ${i} €`;
    const signature = await keyStore.sign(text, "tag");
    expect(isValid(text, signature)).toBe(true);
    expect(isValid(`${text} `, signature)).toBe(false);
  }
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

test("numbers of a signature are as short as they can be and never negative", () => {
  expect([...derSignature(Uint8Array.of(0, 0, 5, 0x80, 0, 1))]).toEqual([
    0x30, 9, 0x02, 1, 5, 0x02, 4, 0, 0x80, 0, 1
  ]);
  expect([...derSignature(new Uint8Array(4))]).toEqual([0x30, 6, 2, 1, 0, 2, 1, 0]);
});
