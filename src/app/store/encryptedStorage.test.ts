import { createSecureStorage } from "@/core/secureStorage";
import { files } from "@/platform/files";
import { secureStorageFaults } from "@/platform/secureStorage";
import { resetPhone } from "@/platform/simulated/phone";
import { createEncryptedStorage } from "./encryptedStorage";

beforeEach(async () => {
  await resetPhone();
  storage = createEncryptedStorage();
});

const KEY = "persist:documents";
const secure = createSecureStorage();
let storage: ReturnType<typeof createEncryptedStorage>;

const paths = ["a", "b"].map(name => `${files.documentsDirectory}/state/persist-documents.${name}`);

it("keeps a long entry out of the secure storage, unreadable outside of it, and only once", async () => {
  const entry = JSON.stringify({ photo: "perché".repeat(300_000) });
  await storage.setItem(KEY, entry);
  const start = (await files.readBase64(paths[0]!)).slice(0, 16);
  await storage.setItem(KEY, entry);
  // no two texts are encrypted alike
  expect((await files.readBase64(paths[1]!)).slice(0, 16)).not.toBe(start);
  expect(await createEncryptedStorage().getItem(KEY)).toBe(entry);
  expect((await secure.getItem(KEY))?.length).toBeLessThan(100);
  expect(await Promise.all(paths.map(files.exists))).toEqual([false, true]);
  expect(await files.readText(paths[1]!)).not.toContain("photo");
  await storage.removeItem(KEY);
  expect(await storage.getItem(KEY)).toBeUndefined();
  expect(await Promise.all(paths.map(files.exists))).toEqual([false, false]);
});

it("takes over an entry that was stored as short text, also when the app is killed meanwhile", async () => {
  await secure.setItem(KEY, '{"former":1}');
  expect(await storage.getItem(KEY)).toBe('{"former":1}');
  secureStorageFaults.set({ store: { code: "KILLED", message: "between the two writes" } });
  await expect(storage.setItem(KEY, '{"next":2}')).rejects.toThrow();
  secureStorageFaults.set({});
  expect(await storage.getItem(KEY)).toBe('{"former":1}');
  await storage.setItem(KEY, '{"next":2}');
  expect(await storage.getItem(KEY)).toBe('{"next":2}');
  expect(await secure.getItem(KEY)).not.toContain("former");
});

it("loses nothing to a read that fails for a moment, and doesn't wait for ever for a damaged file", async () => {
  await storage.setItem(KEY, '{"a":1}');
  jest.spyOn(crypto.subtle, "decrypt").mockRejectedValueOnce(new Error("out of memory"));
  await expect(storage.getItem(KEY)).rejects.toThrow("out of memory");
  expect(await storage.getItem(KEY)).toBe('{"a":1}');

  await files.writeText(paths[0]!, "?");
  let text: string | null | undefined;
  for (let i = 0; text === undefined && i < 20; i++) {
    text = await storage.getItem(KEY).catch(() => undefined);
  }
  expect(() => JSON.parse(text ?? "{}")).toThrow();
  await storage.setItem(KEY, '{"b":2}');
  expect(await storage.getItem(KEY)).toBe('{"b":2}');
});

it("a write that was broken off leaves the text before, and a phone without the file has none", async () => {
  await storage.setItem(KEY, '{"a":1}');
  await files.writeText(paths[1]!, "half of the next");
  const next = createEncryptedStorage();
  expect(await next.getItem(KEY)).toBe('{"a":1}');
  await next.setItem(KEY, '{"b":2}');
  expect(await createEncryptedStorage().getItem(KEY)).toBe('{"b":2}');
  // a reinstalled app finds its key again, but no file
  await Promise.all(paths.map(files.remove));
  expect(await createEncryptedStorage().getItem(KEY)).toBeUndefined();
});
