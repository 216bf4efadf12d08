/**
 * For entries that are secret and long: the phone's secure storage is made for short texts, and Android's
 * ordinary one holds 6 MB in all. So the first keeps a key, and a file what is encrypted with it.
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

const HEAD = /^key:(.+):([ab])$/;

/** A read that failed is tried again; a file that stays unreadable is damaged. */
const MOST_READS = 10;
const DAMAGED = "damaged";

export const createEncryptedStorage = (): StateStorage => {
  const secure = createSecureStorage();
  const pathOf = (key: string, generation: string) =>
    `${files.documentsDirectory}/state/${key.replace(/\W/g, "-")}.${generation}`;
  let failedReads = 0;

  return {
    getItem: async key => {
      const held = await secure.getItem(key);
      const [, secret, generation] = HEAD.exec(held ?? "") ?? [];
      if (secret === undefined || generation === undefined) {
        // as it was stored while entries were short
        return held;
      }
      try {
        return await decrypt(await files.readBase64(pathOf(key, generation)), secret);
      } catch (error) {
        failedReads++;
        if (failedReads < MOST_READS) {
          throw error;
        }
        return DAMAGED;
      }
    },
    setItem: async (key, value) => {
      const [, , former] = HEAD.exec((await secure.getItem(key)) ?? "") ?? [];
      const generation = former === "a" ? "b" : "a";
      const secret = toBase64(random.bytes(32));
      await files.writeBase64(pathOf(key, generation), await encrypt(value, secret));
      // until then the former text holds
      await secure.setItem(key, `key:${secret}:${generation}`);
      if (former) {
        await files.remove(pathOf(key, former)).catch(() => undefined);
      }
    },
    removeItem: async key => {
      await secure.removeItem(key);
      await Promise.all(["a", "b"].map(generation => files.remove(pathOf(key, generation))));
    }
  };
};
