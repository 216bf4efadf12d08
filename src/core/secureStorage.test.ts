import { secureStorage, secureStorageFaults } from "@/platform/secureStorage";
import { resetPhone } from "@/platform/simulated/phone";
import {
  clearKeychainError,
  createSecureStorage,
  getKeychainError,
  setKeychainError
} from "./secureStorage";

beforeEach(resetPhone);

it("keeps entries apart from the unlock code", async () => {
  const storage = createSecureStorage();
  await secureStorage.store("PIN", "123456");
  await storage.setItem("persist:authentication", "{}");
  await secureStorage.remove();
  expect(await storage.getItem("persist:authentication")).toBe("{}");
  await storage.removeItem("persist:authentication");
  expect(await storage.getItem("persist:authentication")).toBeUndefined();
});

it("passes failures on by name, and keeps the last of each kind until it is told", async () => {
  const storage = createSecureStorage();
  for (const code of ["E1", "E2"]) {
    secureStorageFaults.set({ read: { code, message: "closed" } });
    await expect(storage.getItem("a")).rejects.toThrow(
      `KEY_CHAIN_GET_GENERIC_PASSWORD_FAILURE - code: ${code}, message: closed`
    );
  }
  expect([getKeychainError, setKeychainError]).toEqual([
    '{"code":"E2","message":"closed"}',
    undefined
  ]);
  clearKeychainError();
  expect(getKeychainError).toBeUndefined();
});
