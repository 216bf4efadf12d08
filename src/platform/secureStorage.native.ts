import * as SecureStore from "expo-secure-store";
import { hardwareKeys } from "@/platform/hardwareKeys.native";
import { os } from "@/platform/os";
import { requireRoom } from "@/platform/room";
import type { Credentials, SecureStorage } from "@/platform/types";

const DEFAULT_KEY = "credentials";

/** Android: the store's own key. The store makes a new one only if it is gone, and then drops what it can't read. */
const STORE_KEY = "AES/GCM/NoPadding:key_v1:keystoreUnauthenticated";
/** Its key for what only an enrolled finger or face may read. */
const BIOMETRIC_KEY = "AES/GCM/NoPadding:key_v1:keystoreAuthenticated";

/** While the phone can't find the key, the store would take it for lost: then nothing may be read or written. */
const requireKeyStore = async () => {
  if (os.isAndroid) {
    await hardwareKeys.hasKey(STORE_KEY);
  }
};

// the store takes letters, digits, ".", "-" and "_" only
const keyOf = (service?: string) =>
  service === undefined
    ? DEFAULT_KEY
    : `${DEFAULT_KEY}.${service.replace(/[^A-Za-z0-9]/g, c => `_${c.charCodeAt(0).toString(16)}_`)}`;

export const secureStorage: SecureStorage = {
  read: async service => {
    await requireKeyStore();
    const text = await SecureStore.getItemAsync(keyOf(service));
    return text === null ? undefined : (JSON.parse(text) as Credentials); // written below
  },
  store: async (account, password, service) => {
    await requireKeyStore();
    if (os.isAndroid) {
      // the store doesn't tell of a value that the phone couldn't keep, and reads it back until the app ends
      await requireRoom();
    }
    await SecureStore.setItemAsync(keyOf(service), JSON.stringify({ account, password }), {
      keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY
    });
  },
  remove: service => SecureStore.deleteItemAsync(keyOf(service)),
  renew: async () => {
    await hardwareKeys.deleteKey(STORE_KEY);
    await hardwareKeys.deleteKey(BIOMETRIC_KEY);
  }
};
