/**
 * For entries that are secret and long: the phone's secure storage is made for short texts, and Android's
 * ordinary one holds 6 MB in all. So the secure storage keeps a key, and a file the entry encrypted with it.
 */
import { fromBase64, toBase64 } from "@/core/base64";
import { createSecureStorage } from "@/core/secureStorage";
import { files } from "@/platform/files";
import { random } from "@/platform/random";
import type { StateStorage } from "./persistence";

const CIPHER = "AES-GCM";
const IV_LENGTH = 12;

const importKey = (key: string) =>
  crypto.subtle.importKey("raw", fromBase64(key), CIPHER, false, ["encrypt", "decrypt"]);

const encrypt = async (text: string, key: string) => {
  const iv = Uint8Array.from(random.bytes(IV_LENGTH));
  const encrypted = await crypto.subtle.encrypt(
    { name: CIPHER, iv },
    await importKey(key),
    new TextEncoder().encode(text)
  );
  const bytes = new Uint8Array(IV_LENGTH + encrypted.byteLength);
  bytes.set(iv);
  bytes.set(new Uint8Array(encrypted), IV_LENGTH);
  return toBase64(bytes);
};

const decrypt = async (base64: string, key: string) => {
  const bytes = fromBase64(base64);
  const plain = await crypto.subtle.decrypt(
    { name: CIPHER, iv: bytes.subarray(0, IV_LENGTH) },
    await importKey(key),
    bytes.subarray(IV_LENGTH)
  );
  return new TextDecoder().decode(plain);
};

const KEY = "key:";

/** Each text has a number, and the highest counts: a write that was broken off leaves the one before. */
interface Version {
  readonly path: string;
  readonly number: number;
  readonly text: string;
}

/** Reading may fail for lack of memory; a file that fails this often counts as damaged. */
const MOST_FAILURES = 10;
const DAMAGED = "damaged";

export const createEncryptedStorage = (): StateStorage => {
  const secure = createSecureStorage();
  const pathsOf = (key: string) =>
    ["a", "b"].map(name => `${files.documentsDirectory}/state/${key.replace(/\W/g, "-")}.${name}`);
  const newest = new Map<string, Omit<Version, "text">>();
  let failures = 0;

  const readVersion = async (path: string, secret: string): Promise<Version | undefined> => {
    if (!(await files.exists(path))) {
      return undefined;
    }
    const plain = await decrypt(await files.readBase64(path), secret);
    const end = plain.indexOf("\n");
    return { path, number: Number(plain.slice(0, end)), text: plain.slice(end + 1) };
  };

  /** Of two versions one may be half written. */
  const readNewest = async (key: string, secret: string) => {
    const readings = await Promise.allSettled(pathsOf(key).map(path => readVersion(path, secret)));
    const versions = readings.flatMap(reading =>
      reading.status === "fulfilled" && reading.value ? [reading.value] : []
    );
    const failed = readings.find(({ status }) => status === "rejected");
    if (failed?.status === "rejected" && versions.length === 0) {
      throw failed.reason;
    }
    const found = versions.sort((a, b) => b.number - a.number)[0];
    if (found) {
      newest.set(key, { path: found.path, number: found.number });
    }
    return found?.text;
  };

  return {
    getItem: async key => {
      const held = await secure.getItem(key);
      if (!held?.startsWith(KEY)) {
        // as it was stored while entries were short
        return held;
      }
      try {
        return await readNewest(key, held.slice(KEY.length));
      } catch (error) {
        failures++;
        if (failures < MOST_FAILURES) {
          throw error;
        }
        // out of the way of what is written next, and not deleted
        for (const path of pathsOf(key)) {
          await files.move(path, `${path}.damaged`).catch(() => undefined);
        }
        return DAMAGED;
      }
    },
    setItem: async (key, value) => {
      const held = await secure.getItem(key);
      const isKey = held?.startsWith(KEY) ?? false;
      const secret = held && isKey ? held.slice(KEY.length) : toBase64(random.bytes(32));
      const former = newest.get(key);
      const path = pathsOf(key).find(each => each !== former?.path) ?? "";
      const number = (former?.number ?? 0) + 1;
      await files.writeBase64(path, await encrypt(`${number}\n${value}`, secret));
      if (!isKey) {
        // only now: until then the short text holds
        await secure.setItem(key, KEY + secret);
      }
      newest.set(key, { path, number });
      if (former) {
        await files.remove(former.path).catch(() => undefined);
      }
    },
    removeItem: async key => {
      await secure.removeItem(key);
      newest.delete(key);
      await Promise.all(pathsOf(key).map(files.remove));
    }
  };
};
