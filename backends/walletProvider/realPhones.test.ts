/** The code of real phones, in a debug build, over hardware that writes what Android's and iOS's would. */
import {
  createHash,
  generateKeyPairSync,
  type KeyObject,
  type KeyPairKeyObjectResult,
  sign
} from "node:crypto";
import { encode } from "cborg";
import * as config from "@/app/config";
import { generateIntegrityHardwareKeyTag } from "@/features/dorvan/integrity";
import {
  getAttestation,
  isWalletInstanceAttestationValid,
  registerWalletInstance
} from "@/features/dorvan/walletProvider";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import { createSession, type Session } from "@/session/session";
import { expo } from "../../app.json";
import { type RunningBackend, startBackend } from "../testing";

jest.mock("@/app/config/environment", () => ({ isDevEnv: true }));
jest.mock("@/platform/appIntegrity", () => jest.requireActual("@/platform/appIntegrity.native"));
jest.mock("@/platform/keyStore", () => jest.requireActual("@/platform/keyStore.native"));
jest.mock("@/platform/hardwareKeys.native", () => ({
  get hardwareKeys() {
    return mockHardwareKeys;
  }
}));
jest.mock("@expo/app-integrity", () => mockAppIntegrity);
jest.mock("expo-secure-store", () => ({ deleteItemAsync: async () => undefined }));

const sha256 = (...parts: ReadonlyArray<string | Uint8Array>) =>
  parts.reduce((hash, part) => hash.update(part), createHash("sha256")).digest();
const createPair = () => generateKeyPairSync("ec", { namedCurve: "P-256" });
const pointOf = (key: KeyObject) => key.export({ type: "spki", format: "der" }).subarray(-65);

const der = (tag: string, ...parts: ReadonlyArray<string | Uint8Array>) => {
  const content = Buffer.concat(parts.map(part => Buffer.from(part)));
  const { length } = content;
  const longer = length < 0x100 ? [0x81, length] : [0x82, length >> 8, length & 0xff];
  const size = length < 0x80 ? [length] : longer;
  return Buffer.concat([Buffer.from(tag, "hex"), Buffer.from(size), content]);
};
const number = (value: number) => der("02", Buffer.of(value));
const identifier = (digits: string) => der("06", Buffer.from(digits, "hex"));

/** A certificate for the key, with an extension, and its issuer's. */
const certify = (key: KeyObject, extensionId: string, extension: Buffer) => {
  const algorithm = der("30", identifier("2a8648ce3d040302"));
  const name = der("30", der("31", der("30", identifier("550403"), der("0c", "Test"))));
  const validity = der("30", der("17", "200101000000Z"), der("17", "400101000000Z"));
  const usage = der(
    "30",
    identifier("551d0f"),
    der("01", Buffer.of(0xff)),
    der("04", "\x03\x02\x07\x80")
  );
  const more = der("30", identifier(extensionId), der("04", extension));
  const issuer = createPair();
  return [key, issuer.publicKey].map(subject => {
    const content = der(
      "30",
      der("a0", number(2)),
      number(1),
      algorithm,
      name,
      validity,
      name,
      subject.export({ type: "spki", format: "der" }),
      ...(subject === key ? [der("a3", der("30", usage, more))] : [])
    );
    const { privateKey } = mockSpoilt.issuer ?? issuer;
    const signature = sign("sha256", content, privateKey);
    return der("30", content, algorithm, der("03", Buffer.of(0), signature));
  });
};

/** What is wrong with the phone's next attestation. */
let mockSpoilt: {
  challenge?: string;
  app?: string;
  issuer?: KeyPairKeyObjectResult;
  key?: KeyPairKeyObjectResult;
} = {};
const mockPairs = new Map<string, KeyPairKeyObjectResult>();
let mockCounter = 0;

const pairOf = (id: string) => {
  const pair = mockPairs.get(id);
  if (pair === undefined) {
    throw Object.assign(new Error("No such key"), { code: "ERR_APP_INTEGRITY_INVALID_KEY" });
  }
  return pair;
};

const mockHardwareKeys = {
  generate: async (tag: string) => {
    const pair = createPair();
    mockPairs.set(tag, pair);
    return pointOf(pair.publicKey).toString("base64");
  },
  generateAttested: async (tag: string, nonce: string) => {
    await mockHardwareKeys.generate(tag);
    const { challenge = nonce, app = "it.zelvo.app" } = mockSpoilt;
    const packages = der("31", der("30", der("04", app), number(1)));
    const application = der("30", packages, der("31", der("04", sha256("the app's signer"))));
    const bySoftware = der(
      "30",
      der("bf853d", der("02", Buffer.from("018f0000000000", "hex"))),
      der("bf8545", der("04", application))
    );
    const byHardware = der("30", der("a1", der("31", number(2))), der("a2", number(3)));
    const level = der("0a", Buffer.of(1));
    const description = der(
      "30",
      ...[number(4), level, number(41), level],
      ...[der("04", challenge), der("04"), bySoftware, byHardware]
    );
    const chain = certify(pairOf(tag).publicKey, "2b06010401d679020111", description);
    return chain.map(certificate => certificate.toString("base64"));
  },
  getPublicKey: async (tag: string) => pointOf(pairOf(tag).publicKey).toString("base64"),
  sign: async (text: string, tag: string) =>
    sign("sha256", Buffer.from(text), pairOf(tag).privateKey).toString("base64"),
  deleteKey: async (tag: string) => {
    mockPairs.delete(tag);
  }
};

const authenticatorData = (app = "TEAM123456.it.zelvo.app") => {
  const data = Buffer.concat([sha256(app), Buffer.of(0x40, 0, 0, 0, 0)]);
  data.writeUInt32BE(mockCounter, 33);
  return data;
};

const mockAppIntegrity = {
  prepareIntegrityTokenProviderAsync: async () => {
    throw new Error("Google knows no such project");
  },
  generateKeyAsync: async () => {
    const pair = createPair();
    const id = sha256(pointOf(pair.publicKey)).toString("base64");
    mockPairs.set(id, pair);
    return id;
  },
  attestKeyAsync: async (id: string, nonce: string) => {
    const { challenge = nonce, app, key = pairOf(id) } = mockSpoilt;
    const keyId = Buffer.from(id, "base64");
    const publicKey = encode(new Map([[1, 2]]));
    const parts = ["appattestdevelop", Buffer.of(0, keyId.length), keyId, publicKey];
    const authData = Buffer.concat([
      authenticatorData(app),
      ...parts.map(part => Buffer.from(part))
    ]);
    const extension = der("30", der("a1", der("04", sha256(authData, sha256(challenge)))));
    const x5c = certify(key.publicKey, "2a864886f763640802", extension);
    const attStmt = { x5c, receipt: Buffer.from("for Apple") };
    return Buffer.from(encode({ fmt: "apple-appattest", attStmt, authData })).toString("base64");
  },
  generateAssertionAsync: jest.fn(async (id: string, text: string) => {
    mockCounter += 1;
    const data = authenticatorData();
    const signature = sign("sha256", sha256(data, sha256(text)), pairOf(id).privateKey);
    return Buffer.from(encode({ signature, authenticatorData: data })).toString("base64");
  })
};

let backend: RunningBackend;
let session: Session;
beforeAll(async () => {
  backend = await startBackend();
  Object.assign(config, {
    dorvanWalletProviderBaseUrl: `${backend.url}/dorvan/wallet-provider`
  });
});
afterAll(() => backend.close());
afterEach(() => jest.restoreAllMocks());
beforeEach(async () => {
  await resetPhone();
  mockSpoilt = {};
  mockCounter = 0;
  session = createSession(await backend.signIn(), {}, backend.url);
});

type Platform = "android" | "ios";

const register = async (os: Platform) => {
  changeSettings({ os });
  const tag = await generateIntegrityHardwareKeyTag();
  await registerWalletInstance(tag, session);
  return tag;
};

test.each<Platform>(["android", "ios"])("a wallet on a real phone is attested (%s)", async os => {
  const tag = await register(os);
  for (const _ of [1, 2]) {
    expect(isWalletInstanceAttestationValid(await getAttestation(tag, session))).toBe(true);
  }
});

test.each<[string, Platform, typeof mockSpoilt]>([
  ["challenge", "android", { challenge: "yesterday's" }],
  ["challenge", "ios", { challenge: "yesterday's" }],
  ["certificates", "android", { issuer: createPair() }],
  ["certificates", "ios", { issuer: createPair() }],
  ["app", "android", { app: "com.example.other" }],
  ["app", "ios", { app: "TEAM123456.com.example.other" }],
  ["key", "ios", { key: createPair() }]
])("no phone is registered that fails the check of its %s (%s)", async (check, os, spoilt) => {
  jest.replaceProperty(expo, "ios", Object.assign({ appleTeamId: "TEAM123456" }, expo.ios));
  await register(os);
  mockSpoilt = spoilt;
  await expect(register(os)).rejects.toMatchObject({ reason: `${check} of key attestation` });
});

const replaceKeys = () => {
  for (const id of mockPairs.keys()) {
    mockPairs.set(id, createPair());
  }
};

const resetCounter = () => {
  mockCounter = 0;
};

const repeatAssertion = () => {
  const { generateAssertionAsync } = mockAppIntegrity;
  generateAssertionAsync.mockReturnValueOnce(generateAssertionAsync.mock.results.at(-1)?.value);
};

test.each<[string, Platform, string, () => void]>([
  ["another key", "android", "hardware signature", replaceKeys],
  ["another key", "ios", "hardware signature", replaceKeys],
  ["an assertion of before", "ios", "hardware signature", repeatAssertion],
  ["a counter of before", "ios", "counter", resetCounter]
])("no attestation for %s (%s)", async (_, os, reason, spoil) => {
  const tag = await register(os);
  await getAttestation(tag, session);
  spoil();
  await expect(getAttestation(tag, session)).rejects.toMatchObject({ reason });
});
