/** Android's key store and the package's own storage answer as they do on real phones. */
import { readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { deviceState } from "@/platform/device";
import { resetPhone } from "@/platform/simulated/phone";
import { secureStorage } from "./secureStorage.native";

/** What the package calls its keys: it has no way to give one up. */
const sources = join(
  dirname(require.resolve("expo-secure-store/package.json")),
  "android/src/main/java/expo/modules/securestore"
);
const named = (file: string, constant: string) =>
  new RegExp(`const val ${constant} = "(.+)"`).exec(readFileSync(join(sources, file), "utf8"))?.[1];
const keyOf = (kind: string) =>
  [
    named("encryptors/AESEncryptor.kt", "AES_CIPHER"),
    named("SecureStoreModule.kt", "DEFAULT_KEYSTORE_ALIAS"),
    named("SecureStoreModule.kt", `${kind}_KEYSTORE_SUFFIX`)
  ].join(":");

const mockPhone = {
  keys: new Set<string>(),
  entries: new Map<string, string>(),
  isKeyStoreBusy: false
};
/** By `containsAlias`, which can't fail. */
const mockFindsKey = () => mockPhone.keys.size > 0 && !mockPhone.isKeyStoreBusy;
jest.mock("expo-secure-store", () => ({
  WHEN_UNLOCKED_THIS_DEVICE_ONLY: 6,
  getItemAsync: async (name: string) => {
    if (!mockFindsKey()) {
      mockPhone.entries.delete(name);
    }
    return mockPhone.entries.get(name) ?? null;
  },
  setItemAsync: async (
    name: string,
    value: string,
    options?: { readonly keychainAccessible?: number }
  ) => {
    // no backup takes it to another phone
    expect(options?.keychainAccessible).toBe(6);
    if (!mockFindsKey()) {
      // what the former key has closed stays closed
      mockPhone.entries.clear();
    }
    mockPhone.entries.set(name, value);
  }
}));
jest.mock("./hardwareKeys.native", () => ({
  hardwareKeys: {
    hasKey: async (tag: string) => {
      if (mockPhone.isKeyStoreBusy) {
        throw new Error("The key store is busy");
      }
      return mockPhone.keys.has(tag);
    },
    deleteKey: async (tag: string) => void mockPhone.keys.delete(tag)
  }
}));

beforeEach(async () => {
  await resetPhone();
  mockPhone.keys = new Set([keyOf("UNAUTHENTICATED"), keyOf("AUTHENTICATED")]);
});

it("what is stored outlasts a moment in which Android doesn't find its key", async () => {
  await secureStorage.store("PIN", "162534");
  mockPhone.isKeyStoreBusy = true;
  await expect(secureStorage.read()).rejects.toThrow("busy");
  await expect(secureStorage.store("CARDS", "1", "cards")).rejects.toThrow("busy");
  mockPhone.isKeyStoreBusy = false;
  expect(await secureStorage.read()).toEqual({ account: "PIN", password: "162534" });
});

it("a full phone takes nothing: it would forget that, and not say so", async () => {
  await secureStorage.store("PIN", "162534");
  deviceState.update(state => ({ ...state, freeDiskStorage: 4096 }));
  await expect(secureStorage.store("PIN", "999999")).rejects.toThrow("no room");
  expect(await secureStorage.read()).toEqual({ account: "PIN", password: "162534" });
});

it("a renewed storage has given up its keys, that of the enrolled finger included", async () => {
  await secureStorage.renew();
  expect([...mockPhone.keys]).toEqual([]);
});
