/**
 * For entries that are secret and long: the phone's secure storage is made for short texts, so it keeps
 * their key, and the ordinary storage holds them encrypted.
 */
import { fromBase64, toBase64 } from "@/core/base64";
import { createSecureStorage } from "@/core/secureStorage";
import { random } from "@/platform/random";
import { keyValueStorage, type StateStorage } from "./persistence";

const CIPHER = "AES-GCM";
const IV_LENGTH = 12;
const KEY = "key:";

const bodyOf = (key: string) => `encrypted:${key}`;

const importKey = (text: string) =>
  crypto.subtle.importKey("raw", fromBase64(text.slice(KEY.length)), CIPHER, false, [
    "encrypt",
    "decrypt"
  ]);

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

const decrypt = async (text: string, key: string) => {
  const bytes = fromBase64(text);
  const plain = await crypto.subtle.decrypt(
    { name: CIPHER, iv: bytes.subarray(0, IV_LENGTH) },
    await importKey(key),
    bytes.subarray(IV_LENGTH)
  );
  return new TextDecoder().decode(plain);
};

export const createEncryptedStorage = (): StateStorage => {
  const secure = createSecureStorage();
  return {
    getItem: async key => {
      const held = await secure.getItem(key);
      if (!held?.startsWith(KEY)) {
        // as it was stored while entries were short
        return held;
      }
      const text = await keyValueStorage.getItem(bodyOf(key));
      // what is damaged is no entry any more: reading it again wouldn't help
      return text && decrypt(text, held).catch(() => text);
    },
    setItem: async (key, value) => {
      const held = await secure.getItem(key);
      const isKey = held?.startsWith(KEY) ?? false;
      const secret = held && isKey ? held : KEY + toBase64(random.bytes(32));
      await keyValueStorage.setItem(bodyOf(key), await encrypt(value, secret));
      if (!isKey) {
        // only now: until then the former text holds
        await secure.setItem(key, secret);
      }
    },
    removeItem: async key => {
      await secure.removeItem(key);
      await keyValueStorage.removeItem(bodyOf(key));
    }
  };
};
