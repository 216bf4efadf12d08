/** What the phone's hardware vouches for: its key, once, and later each text that this key has signed. */
import { createHash, createPublicKey, verify } from "node:crypto";
import type { JWK } from "jose";
import { isRecord } from "@/core/collections";
import { Refusal, verifyToken } from "../lib/tokens";

export interface Hardware {
  platform: "ios" | "android";
  key: JWK;
  /** iOS: how many texts the key had signed by the last one */
  counter: number;
}

export interface HardwareSignature {
  clientData: string;
  /** DER, as Base64 */
  signature: string;
  /** iOS: the bytes signed along with the text; Android: what the app's store says of the app */
  authenticatorData: string;
}

const check = (holds: boolean, name: string) => {
  if (!holds) {
    throw new Refusal(name);
  }
};

export const readKeyAttestation = async (
  attestation: string,
  challenge: string
): Promise<Hardware> => {
  const typ = "key-attestation+jwt";
  const { header, payload } = await verifyToken(attestation, token => token.header.jwk, { typ });
  const { platform } = payload;
  if (payload.challenge !== challenge) {
    throw new Refusal("challenge", typ);
  }
  if (header.jwk === undefined || (platform !== "ios" && platform !== "android")) {
    throw new Refusal("platform", typ);
  }
  return { platform, key: header.jwk, counter: 0 };
};

const sha256 = (...parts: ReadonlyArray<string | Buffer>) =>
  parts.reduce((hash, part) => hash.update(part), createHash("sha256")).digest();

const isSigned = ({ key }: Hardware, message: Buffer, signature: string) =>
  verify(
    "sha256",
    message,
    createPublicKey({ key, format: "jwk" }),
    Buffer.from(signature, "base64")
  );

const appId = "it.zelvo.app";
/** In what iOS signs: the digest of the app's identifier, a byte of flags, the counter. */
const counterAt = 33;

const checkIos = (
  hardware: Hardware,
  { clientData, signature, authenticatorData }: HardwareSignature
) => {
  const data = Buffer.from(authenticatorData, "base64");
  check(data.length === counterAt + 4, "authenticator data");
  check(data.subarray(0, 32).equals(sha256(appId)), "app");
  check(isSigned(hardware, sha256(data, sha256(clientData)), signature), "hardware signature");
  const counter = data.readUInt32BE(counterAt);
  check(counter > hardware.counter, "counter");
  hardware.counter = counter;
};

const integrityToken = (text: string) => {
  try {
    const token: unknown = JSON.parse(Buffer.from(text, "base64url").toString("utf8"));
    return isRecord(token) ? token : {};
  } catch {
    return {};
  }
};

const checkAndroid = (
  hardware: Hardware,
  { clientData, signature, authenticatorData }: HardwareSignature
) => {
  check(isSigned(hardware, Buffer.from(clientData), signature), "hardware signature");
  const { requestHash, appRecognitionVerdict } = integrityToken(authenticatorData);
  check(requestHash === sha256(clientData).toString("hex"), "request hash");
  check(appRecognitionVerdict === "PLAY_RECOGNIZED", "app recognition");
};

/** Throws a `Refusal` unless the hardware has signed the text just now. */
export const checkHardwareSignature = (hardware: Hardware, signed: HardwareSignature) =>
  hardware.platform === "ios" ? checkIos(hardware, signed) : checkAndroid(hardware, signed);
