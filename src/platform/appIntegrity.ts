import { sha256 } from "@noble/hashes/sha2";
import { concatBytes } from "@noble/hashes/utils";
import { fromBase64, toBase64, toBase64Url } from "@/core/base64";
import { toDer } from "@/core/signing/der";
import { decodeAssertion, notPrepared, onlyOn } from "@/platform/integrityAnswers";
import { keyStore } from "@/platform/keyStore";
import { os } from "@/platform/os";
import { createKeyPair, publicKeyOf, signWith } from "@/platform/simulated/keyPairs";
import { section } from "@/platform/simulated/phone";
import { records } from "@/platform/simulated/records";
import type { AppIntegrity, PublicKey } from "@/platform/types";

/** A phone without the service, or on which it fails, can be played. */
export const appIntegrityState = section("appIntegrity", {
  isWorking: true,
  /** iOS */
  isAvailable: true,
  /** Android */
  hasPlayServices: true
});

/** Android; the service forgets it after a while. */
export const isIntegrityTokenPrepared = section("integrityToken", false, { transient: true });

interface HardwareKey {
  readonly pair: CryptoKeyPair;
  readonly signatures: number;
}
const hardwareKeys = records<HardwareKey>("appIntegrity");

const APP_ID = "it.zelvo.app";
const IS_PRESENT = 1;

const utf8 = (text: string) => new TextEncoder().encode(text);

const requireWorking = () => {
  if (!appIntegrityState.get().isWorking) {
    throw new Error("The phone's integrity service does not work");
  }
};

const existing = async (keyId: string) => {
  requireWorking();
  const key = await hardwareKeys.get(keyId);
  if (!key) {
    throw Object.assign(new Error("There is no such key"), { code: "KEY_NOT_FOUND" });
  }
  return key;
};

/** The key vouches for itself: no maker's certificate stands behind it. The phone's clock plays no part. */
const attest = async (
  challenge: string,
  jwk: PublicKey,
  sign: (text: string) => Promise<Uint8Array>
) => {
  const parts = [
    { alg: "ES256", typ: "key-attestation+jwt", jwk },
    { challenge, platform: os.name }
  ];
  const content = parts.map(part => toBase64Url(utf8(JSON.stringify(part)))).join(".");
  return `${content}.${toBase64Url(await sign(content))}`;
};

const attestOnIos = async (challenge: string, keyId: string) => {
  const { pair } = await existing(keyId);
  return attest(challenge, await publicKeyOf(pair), text => signWith(pair, utf8(text)));
};

const attestOnAndroid = async (challenge: string, tag: string) => {
  requireWorking();
  const jwk = await keyStore.generate(tag);
  return attest(challenge, jwk, async text => fromBase64(await keyStore.sign(text, tag)));
};

export const appIntegrity: AppIntegrity = {
  generateHardwareKey: onlyOn("ios", async () => {
    requireWorking();
    const pair = await createKeyPair();
    const keyId = toBase64(sha256(JSON.stringify(await publicKeyOf(pair))));
    await hardwareKeys.put(keyId, { pair, signatures: 0 });
    return keyId;
  }),
  isAttestationServiceAvailable: onlyOn("ios", async () => appIntegrityState.get().isAvailable),
  getAttestation: (challenge, key) =>
    os.isIos ? attestOnIos(challenge, key) : attestOnAndroid(challenge, key),
  generateHardwareSignatureWithAssertion: onlyOn("ios", async (clientData, keyId) => {
    const { pair, signatures } = await existing(keyId);
    await hardwareKeys.put(keyId, { pair, signatures: signatures + 1 });
    const counter = new DataView(new ArrayBuffer(4));
    counter.setUint32(0, signatures + 1);
    const authenticatorData = concatBytes(
      sha256(APP_ID),
      Uint8Array.of(IS_PRESENT),
      new Uint8Array(counter.buffer)
    );
    const signed = new Uint8Array(sha256(concatBytes(authenticatorData, sha256(clientData))));
    const { encode } = await import("cborg");
    return toBase64(encode({ signature: toDer(await signWith(pair, signed)), authenticatorData }));
  }),
  decodeAssertion,
  isPlayServicesAvailable: onlyOn("android", async () => appIntegrityState.get().hasPlayServices),
  prepareIntegrityToken: onlyOn("android", async () => {
    requireWorking();
    if (!appIntegrityState.get().hasPlayServices) {
      throw new Error("This phone has no Play services");
    }
    isIntegrityTokenPrepared.set(true);
  }),
  requestIntegrityToken: onlyOn("android", async requestHash => {
    requireWorking();
    if (!isIntegrityTokenPrepared.get()) {
      throw notPrepared();
    }
    return toBase64Url(
      utf8(JSON.stringify({ requestHash, appRecognitionVerdict: "PLAY_RECOGNIZED" }))
    );
  })
};
