/**
 * How a phone's hardware first vouches for its key: Android and iOS each in their own form, the simulated phone
 * in another. Only the makers can tell whether a chain ends in a root of theirs, with nothing withdrawn, and
 * whether the phone's system is untouched: none of it is asked here, where emulators are welcome too.
 */
import { createPublicKey, X509Certificate } from "node:crypto";
import { isRecord } from "@/core/collections";
import { expo } from "../../app.json";
import { Refusal, verifyToken } from "../lib/tokens";
import { findInDer, readDer } from "./der";
import { appId, type Hardware, sha256 } from "./hardware";

const check = (holds: boolean | undefined, name: string) => {
  if (!holds) {
    throw new Refusal(name, "key attestation");
  }
};

/** The phone's own certificate, the first; each is signed by the next, and the last by whom only its maker knows. */
const readChain = (chain: ReadonlyArray<Uint8Array>) => {
  const certificates = chain.map(bytes => new X509Certificate(bytes));
  const [own, ...issuers] = certificates;
  if (own === undefined || issuers.length === 0) {
    throw new Refusal("certificates", "key attestation");
  }
  check(
    issuers.every((issuer, index) => certificates[index]?.verify(issuer.publicKey)),
    "certificates"
  );
  return own;
};

/** `id`: as DER writes it, in hexadecimal digits */
const readExtension = ({ raw }: X509Certificate, id: string) => {
  const extensions = findInDer(raw, "30", "30", "a3", "30") ?? Buffer.of();
  const found = readDer(extensions).find(
    ({ content }) => findInDer(content, "06")?.toString("hex") === id
  );
  return (found && findInDer(found.content, "04")) ?? Buffer.of();
};

/** 1.3.6.1.4.1.11129.2.1.17 */
const androidExtension = "2b06010401d679020111";
/** There: what the system adds to the hardware's word, the app that asked (709), its packages, the name of the first. */
const packageName = ["30", "30", "bf8545", "04", "30", "31", "30", "04"];

/** The certificates as Base64, with commas between them. */
const readAndroid = (attestation: string, challenge: string): Hardware => {
  const certificate = readChain(attestation.split(",").map(text => Buffer.from(text, "base64")));
  const description = readExtension(certificate, androidExtension);
  check(findInDer(description, "30", "04")?.equals(Buffer.from(challenge)), "challenge");
  // old phones don't name it
  const app = findInDer(description, ...packageName);
  check(app === undefined || app.toString() === appId, "app");
  return { platform: "android", key: certificate.publicKey, isSimulated: false };
};

/** 1.2.840.113635.100.8.2 */
const iosExtension = "2a864886f763640802";

const isBytes = (value: unknown): value is Uint8Array => value instanceof Uint8Array;

const readAttestationObject = async (attestation: string) => {
  // the server runs as CommonJS, which can only load it like this
  const { decode } = await import("cborg");
  const object: unknown = decode(Buffer.from(attestation, "base64"));
  const { fmt, attStmt, authData } = isRecord(object) ? object : {};
  const chain = isRecord(attStmt) ? attStmt.x5c : undefined;
  if (fmt !== "apple-appattest" || !isBytes(authData) || !Array.isArray(chain)) {
    throw new Refusal("form", "key attestation");
  }
  return { chain: chain.filter(isBytes), data: Buffer.from(authData) };
};

/** iOS puts the team that signs the app before its name. Unless the build is told, only its developer knows which. */
const isOurApp = (digest: Buffer) => {
  const { appleTeamId }: { bundleIdentifier: string; appleTeamId?: string } = expo.ios;
  return appleTeamId === undefined || digest.equals(sha256(`${appleTeamId}.${appId}`));
};

/** `keyId`: the digest of the key, as Base64 */
const readIos = async (
  attestation: string,
  challenge: string,
  keyId: string
): Promise<Hardware> => {
  const { chain, data } = await readAttestationObject(attestation);
  const certificate = readChain(chain);
  const nonce = findInDer(readExtension(certificate, iosExtension), "30", "a1", "04");
  check(nonce?.equals(sha256(data, sha256(challenge))), "challenge");
  const key = certificate.publicKey;
  const point = key.export({ type: "spki", format: "der" }).subarray(-65);
  check(sha256(point).equals(Buffer.from(keyId, "base64")), "key");
  const app = data.subarray(0, 32);
  check(isOurApp(app), "app");
  return { platform: "ios", key, app, counter: 0 };
};

const readSimulated = async (attestation: string, challenge: string): Promise<Hardware> => {
  const typ = "key-attestation+jwt";
  const { header, payload } = await verifyToken(attestation, token => token.header.jwk, { typ });
  if (payload.challenge !== challenge) {
    throw new Refusal("challenge", typ);
  }
  const key = createPublicKey({ key: { ...header.jwk }, format: "jwk" });
  switch (payload.platform) {
    case "ios":
      return { platform: "ios", key, app: sha256(appId), counter: 0 };
    case "android":
      return { platform: "android", key, isSimulated: true };
    default:
      throw new Refusal("platform", typ);
  }
};

/** Throws a `Refusal` unless the hardware vouches for a key, and does so for this challenge. */
export const readKeyAttestation = async (
  attestation: string,
  challenge: string,
  keyTag: string
): Promise<Hardware> => {
  if (attestation.includes(".")) {
    return readSimulated(attestation, challenge);
  }
  try {
    return attestation.includes(",")
      ? readAndroid(attestation, challenge)
      : await readIos(attestation, challenge, keyTag);
  } catch (error) {
    // whatever can't be read
    throw error instanceof Refusal ? error : new Refusal("form", "key attestation");
  }
};
