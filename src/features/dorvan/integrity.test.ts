/** The phone's proofs, checked as the wallet's provider does. */
import { createHash, createPublicKey, type JsonWebKey, verify } from "node:crypto";
import { decodeProtectedHeader, EmbeddedJWK, jwtVerify } from "jose";
import {
  ensureIntegrityServiceIsReady,
  generateIntegrityHardwareKeyTag,
  getIntegrityContext,
  regenerateCryptoKey,
  WIA_KEYTAG
} from "@/features/dorvan/integrity";
import { appIntegrity, appIntegrityState, isIntegrityTokenPrepared } from "@/platform/appIntegrity";
import { keyStore, keyStoreState } from "@/platform/keyStore";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";

beforeEach(resetPhone);

const CLIENT_DATA = '{"challenge":"perché"}';
const sha256 = (...parts: ReadonlyArray<string | Buffer>) =>
  parts.reduce((hash, part) => hash.update(part), createHash("sha256")).digest();

const register = async () => {
  const context = getIntegrityContext(await generateIntegrityHardwareKeyTag());
  const attestation = await context.getAttestation("nonce");
  const { payload: claims } = await jwtVerify(attestation, EmbeddedJWK);
  const { typ, jwk } = decodeProtectedHeader(attestation);
  const key = createPublicKey({ key: jwk as JsonWebKey, format: "jwk" });
  const sign = async () => {
    const proof = await context.getHardwareSignatureWithAuthData(CLIENT_DATA);
    return {
      data: Buffer.from(proof.authenticatorData, "base64"),
      vouchesFor: (signed: Buffer) =>
        verify("sha256", signed, key, Buffer.from(proof.signature, "base64"))
    };
  };
  return { tag: context.getHardwareKeyTag(), typ, claims, sign };
};

test("on Android the attested key of the key store signs, beside a token for the same data", async () => {
  const { tag, typ, claims, sign } = await register();
  expect(tag).toMatch(/^[\da-f]{8}-[\da-f]{4}-4/);
  expect([typ, claims]).toEqual([
    "key-attestation+jwt",
    { challenge: "nonce", platform: "android" }
  ]);
  const { data, vouchesFor } = await sign();
  expect([vouchesFor(Buffer.from(CLIENT_DATA)), vouchesFor(Buffer.from("{}"))]).toEqual([
    true,
    false
  ]);
  expect(JSON.parse(String(data))).toEqual({
    requestHash: sha256(CLIENT_DATA).toString("hex"),
    appRecognitionVerdict: "PLAY_RECOGNIZED"
  });
});

test("on iOS each assertion covers the data, and counts", async () => {
  changeSettings({ os: "ios" });
  const { tag, claims, sign } = await register();
  expect(tag).toMatch(/^[\w+/]{43}$/);
  expect(claims).toMatchObject({ challenge: "nonce", platform: "ios" });
  for (const count of [1, 2]) {
    const { data, vouchesFor } = await sign();
    expect(vouchesFor(sha256(data, sha256(CLIENT_DATA)))).toBe(true);
    expect([data.length, data.readUInt32BE(33)]).toEqual([37, count]);
  }
  await expect(
    getIntegrityContext("lost").getHardwareSignatureWithAuthData(CLIENT_DATA)
  ).rejects.toMatchObject({ code: "KEY_NOT_FOUND" });
});

test("Android's service is prepared when a request finds that it isn't", async () => {
  const { sign } = await register();
  const prepare = jest.spyOn(appIntegrity, "prepareIntegrityToken");
  appIntegrityState.update(state => ({ ...state, isWorking: false }));
  await expect(ensureIntegrityServiceIsReady()).rejects.toThrow("does not work");
  await expect(sign()).rejects.toThrow("does not work");
  appIntegrityState.update(state => ({ ...state, isWorking: true }));
  prepare.mockClear();
  await sign();
  await sign();
  expect(prepare).toHaveBeenCalledTimes(1);
  isIntegrityTokenPrepared.set(false);
  await sign();
  expect(prepare).toHaveBeenCalledTimes(2);
});

test.each([
  ["android", {}, true],
  ["android", { hasPlayServices: false }, false],
  ["ios", {}, true],
  ["ios", { isAvailable: false }, false]
] as const)("the service of %s with %j is ready: %s", async (os, state, isReady) => {
  changeSettings({ os });
  appIntegrityState.update(before => ({ ...before, ...state }));
  expect(await ensureIntegrityServiceIsReady()).toBe(isReady);
});

test("a key is made anew whether there was one or not, and never silently missing", async () => {
  await regenerateCryptoKey(WIA_KEYTAG);
  const first = await keyStore.getPublicKey(WIA_KEYTAG);
  jest.spyOn(keyStore, "deleteKey").mockRejectedValueOnce(new Error("busy"));
  await regenerateCryptoKey(WIA_KEYTAG);
  expect(await keyStore.getPublicKey(WIA_KEYTAG)).not.toEqual(first);
  keyStoreState.update(state => ({ ...state, isWorking: false }));
  await expect(regenerateCryptoKey(WIA_KEYTAG)).rejects.toThrow("does not work");
});
