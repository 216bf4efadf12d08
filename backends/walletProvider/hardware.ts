/** What the phone's hardware signs, once it has vouched for its key. */
import { createHash, type KeyObject, verify } from "node:crypto";
import { isRecord } from "@/core/collections";
import { Refusal } from "../lib/tokens";

interface Iphone {
  platform: "ios";
  key: KeyObject;
  /** the digest that stands for the app in all that is signed */
  app: Buffer;
  /** the counter of the last text that the key has signed */
  counter: number;
}

interface AndroidPhone {
  platform: "android";
  key: KeyObject;
  isSimulated: boolean;
}

export type Hardware = Iphone | AndroidPhone;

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

export const appId = "it.zelvo.app";

export const sha256 = (...parts: ReadonlyArray<string | Buffer>) =>
  parts.reduce((hash, part) => hash.update(part), createHash("sha256")).digest();

const isSigned = ({ key }: Hardware, message: Buffer, signature: string) =>
  verify("sha256", message, key, Buffer.from(signature, "base64"));

/** In what iOS signs: the digest of the app's identifier, a byte of flags, the counter. */
const counterAt = 33;

const checkIos = (
  hardware: Iphone,
  { clientData, signature, authenticatorData }: HardwareSignature
) => {
  const data = Buffer.from(authenticatorData, "base64");
  check(data.length === counterAt + 4, "authenticator data");
  check(data.subarray(0, 32).equals(hardware.app), "app");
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
  hardware: AndroidPhone,
  { clientData, signature, authenticatorData }: HardwareSignature
) => {
  check(isSigned(hardware, Buffer.from(clientData), signature), "hardware signature");
  if (!hardware.isSimulated) {
    // only Google can read its store's word on the app, and debug builds have none
    return;
  }
  const { requestHash, appRecognitionVerdict } = integrityToken(authenticatorData);
  check(requestHash === sha256(clientData).toString("hex"), "request hash");
  check(appRecognitionVerdict === "PLAY_RECOGNIZED", "app recognition");
};

/** Throws a `Refusal` unless the hardware has signed the text just now. */
export const checkHardwareSignature = (hardware: Hardware, signed: HardwareSignature) =>
  hardware.platform === "ios" ? checkIos(hardware, signed) : checkAndroid(hardware, signed);
