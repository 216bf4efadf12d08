/** Keys in the phone's hardware, and what vouches for them: here each key does so itself, as in a browser. */
const { Buffer } = require("node:buffer");
const crypto = require("node:crypto");

const APP_ID = "it.zelvo.app";
const IS_PRESENT = 1;

const failure = (code, message) => Object.assign(new Error(message), { code });
const sha256 = (...parts) => crypto.createHash("sha256").update(Buffer.concat(parts)).digest();
const part = value => Buffer.from(JSON.stringify(value)).toString("base64url");

/** CBOR: a record of short names and byte strings. */
const record = members =>
  Buffer.concat([
    Buffer.of(0xa0 + members.length),
    ...members.flatMap(([name, bytes]) => [
      Buffer.of(0x60 + name.length),
      Buffer.from(name),
      Buffer.of(0x58, bytes.length),
      bytes
    ])
  ]);

/** `keys` outlast the app. */
module.exports = ({ os, keys }) => {
  const make = tag => {
    keys.set(tag, { ...crypto.generateKeyPairSync("ec", { namedCurve: "P-256" }), signatures: 0 });
  };
  const keyOf = (tag, code = "KEY_NOT_FOUND") => {
    const key = keys.get(tag);
    if (!key) {
      throw failure(code, "There is no such key");
    }
    return key;
  };
  // its last bytes are the point; Node may lock up when it exports a new key as JWK
  const pointOf = tag => keyOf(tag).publicKey.export({ type: "spki", format: "der" }).subarray(-65);
  const publicKeyOf = tag => {
    const point = pointOf(tag);
    const [x, y] = [point.subarray(1, 33), point.subarray(33)];
    return { kty: "EC", crv: "P-256", x: x.toString("base64url"), y: y.toString("base64url") };
  };
  const attest = (tag, challenge) => {
    const header = part({ alg: "ES256", typ: "key-attestation+jwt", jwk: publicKeyOf(tag) });
    const content = `${header}.${part({ challenge, platform: os })}`;
    const key = { key: keyOf(tag).privateKey, dsaEncoding: "ieee-p1363" };
    return `${content}.${crypto.sign("sha256", Buffer.from(content), key).toString("base64url")}`;
  };

  return {
    HardwareKeys: {
      generate: async tag => {
        make(tag);
        return pointOf(tag).toString("base64");
      },
      generateAttested: async (tag, challenge) => {
        make(tag);
        return [attest(tag, challenge)];
      },
      getPublicKey: async tag => pointOf(tag).toString("base64"),
      sign: async (text, tag) =>
        crypto.sign("sha256", Buffer.from(text), keyOf(tag).privateKey).toString("base64"),
      deleteKey: async tag => void keys.delete(tag),
      hasKey: async tag => keys.has(tag),
      isStrongboxBacked: async () => false
    },
    ExpoAppIntegrity:
      os === "ios"
        ? {
            isSupported: true,
            generateKeyAsync: async () => {
              const id = crypto.randomBytes(32).toString("base64");
              make(id);
              return id;
            },
            attestKeyAsync: async (id, challenge) => attest(id, challenge),
            generateAssertionAsync: async (id, clientData) => {
              const key = keyOf(id, "ERR_APP_INTEGRITY_INVALID_KEY");
              key.signatures += 1;
              const counter = Buffer.alloc(4);
              counter.writeUInt32BE(key.signatures);
              const app = sha256(Buffer.from(APP_ID));
              const data = Buffer.concat([app, Buffer.of(IS_PRESENT), counter]);
              const signed = sha256(data, sha256(Buffer.from(clientData)));
              return record([
                ["signature", crypto.sign("sha256", signed, key.privateKey)],
                ["authenticatorData", data]
              ]).toString("base64");
            }
          }
        : {
            prepareIntegrityTokenProviderAsync: async () => undefined,
            requestIntegrityCheckAsync: async requestHash =>
              part({ requestHash, appRecognitionVerdict: "PLAY_RECOGNIZED" })
          }
  };
};
