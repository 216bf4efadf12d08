import { section } from "@/platform/simulated/phone";
import type { Credentials, SecureStorage } from "@/platform/types";

const DEFAULT_SERVICE = "";

const credentials = section<Readonly<Record<string, Credentials>>>("secureStorage", {});

/** Operations that fail, to be set by tests and the panel: each with the failure's code and text. */
export const secureStorageFaults = section<
  Partial<Record<keyof SecureStorage, { code: string; message: string }>>
>("secureStorageFaults", {}, { transient: true });

const failIfAsked = (operation: keyof SecureStorage) => {
  const fault = secureStorageFaults.get()[operation];
  if (fault) {
    throw Object.assign(new Error(fault.message), { code: fault.code });
  }
};

export const secureStorage: SecureStorage = {
  read: async (service = DEFAULT_SERVICE) => {
    failIfAsked("read");
    return credentials.get()[service];
  },
  store: async (account, password, service = DEFAULT_SERVICE) => {
    failIfAsked("store");
    credentials.update(all => ({ ...all, [service]: { account, password } }));
  },
  remove: async (service = DEFAULT_SERVICE) => {
    failIfAsked("remove");
    credentials.update(({ [service]: _, ...others }) => others);
  }
};
