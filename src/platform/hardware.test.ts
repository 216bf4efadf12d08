/** What the real phones' key hardware and integrity services leave to us. */
import { createSign, generateKeyPairSync, type KeyObject, verify } from "node:crypto";
import { changeSettings, moveAppTo, resetPhone, sleep } from "@/platform/simulated/phone";
import { appIntegrity } from "./appIntegrity.native";
import { keyStore } from "./keyStore.native";

const mockPairs = new Map<string, { publicKey: KeyObject; privateKey: KeyObject }>();
const mockGenerate = (tag: string) => {
  const pair = generateKeyPairSync("ec", { namedCurve: "P-256" });
  mockPairs.set(tag, pair);
  return pair.publicKey.export({ type: "spki", format: "der" }).subarray(-65).toString("base64");
};
const mockSign = (text: string, tag: string) =>
  createSign("sha256").update(text).sign(mockPairs.get(tag)!.privateKey, "base64");
let mockIsLocked = false;
const mockRequireUnlocked = () => {
  if (mockIsLocked) {
    throw new Error("The phone is locked");
  }
};
jest.mock("./hardwareKeys.native", () => ({
  hardwareKeys: {
    generate: async (tag: string) => {
      mockRequireUnlocked();
      return mockGenerate(tag);
    },
    sign: async (text: string, tag: string) => {
      mockRequireUnlocked();
      return mockSign(text, tag);
    }
  }
}));
const mockDelete = jest.fn();
jest.mock("expo-secure-store", () => ({ deleteItemAsync: (key: string) => mockDelete(key) }));

const mockService = {
  prepareIntegrityTokenProviderAsync: jest.fn(),
  requestIntegrityCheckAsync: jest.fn(),
  generateAssertionAsync: jest.fn()
};
jest.mock("@expo/app-integrity", () => mockService);
const refusal = (reason: string) =>
  Object.assign(new Error(reason), { code: `ERR_APP_INTEGRITY_${reason}` });

beforeEach(resetPhone);

test("a key of the hardware signs as servers read it, and the text kept before is gone", async () => {
  mockDelete.mockRejectedValue(new Error("locked"));
  const jwk = await keyStore.generate("tag");
  expect(jwk).toEqual(mockPairs.get("tag")?.publicKey.export({ format: "jwk" }));
  expect(mockDelete).toHaveBeenCalledWith("key.tag");
  const signature = Buffer.from(await keyStore.sign("perché", "tag"), "base64");
  const key = { key: mockPairs.get("tag")!.publicKey, dsaEncoding: "ieee-p1363" } as const;
  expect(verify("sha256", Buffer.from("perché"), key, signature)).toBe(true);
});

test("what needs a key of a locked phone goes on once it is unlocked", async () => {
  await keyStore.generate("tag");
  mockIsLocked = true;
  // refused for another reason: nobody would unlock anything
  await expect(keyStore.sign("text", "tag")).rejects.toThrow("locked");
  sleep();
  const work = [keyStore.sign("text", "tag"), keyStore.generate("other")];
  await new Promise(setImmediate);
  mockIsLocked = false;
  moveAppTo("active");
  expect(await Promise.all(work)).toEqual([
    expect.any(String),
    expect.objectContaining({ kty: "EC" })
  ]);
});

test("Android's service is prepared once, until it says that this has expired", async () => {
  const { prepareIntegrityTokenProviderAsync: prepare, requestIntegrityCheckAsync: request } =
    mockService;
  const notPrepared = { code: "NOT_PREPARED" };
  prepare.mockRejectedValueOnce(refusal("PLAY_STORE_NOT_FOUND"));
  expect(await appIntegrity.isPlayServicesAvailable()).toBe(false);
  prepare.mockRejectedValueOnce(refusal("NETWORK_ERROR"));
  expect(await appIntegrity.isPlayServicesAvailable()).toBe(true);
  await expect(appIntegrity.requestIntegrityToken("hash")).rejects.toMatchObject(notPrepared);

  expect(await appIntegrity.isPlayServicesAvailable()).toBe(true);
  await appIntegrity.prepareIntegrityToken("1");
  expect(prepare).toHaveBeenCalledTimes(3);
  request.mockResolvedValueOnce("token");
  expect(await appIntegrity.requestIntegrityToken("hash")).toBe("token");
  request.mockRejectedValueOnce(refusal("TOO_MANY_REQUESTS"));
  await expect(appIntegrity.requestIntegrityToken("hash")).rejects.toThrow("TOO_MANY");
  request.mockRejectedValueOnce(refusal("PROVIDER_INVALID"));
  await expect(appIntegrity.requestIntegrityToken("hash")).rejects.toMatchObject(notPrepared);
  await appIntegrity.prepareIntegrityToken("1");
  expect(prepare).toHaveBeenCalledTimes(4);
});

test("a key that an iPhone has lost is told apart", async () => {
  const assert = () => appIntegrity.generateHardwareSignatureWithAssertion("data", "key");
  await expect(assert()).rejects.toEqual({ message: "PLATFORM_NOT_SUPPORTED", userInfo: {} });
  changeSettings({ os: "ios" });
  mockService.generateAssertionAsync.mockRejectedValueOnce(refusal("INVALID_KEY"));
  await expect(assert()).rejects.toMatchObject({ code: "KEY_NOT_FOUND" });
  mockService.generateAssertionAsync.mockRejectedValueOnce(refusal("SYSTEM_FAILURE"));
  await expect(assert()).rejects.toThrow("SYSTEM_FAILURE");
});
