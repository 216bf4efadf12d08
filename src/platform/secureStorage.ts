import { os } from "@/platform/os";
import { requireRoom } from "@/platform/room";
import { section } from "@/platform/simulated/phone";
import type { Credentials, SecureStorage } from "@/platform/types";

const DEFAULT_SERVICE = "";

const credentials = section<Readonly<Record<string, Credentials>>>("secureStorage", {});

type Operation = "read" | "store" | "remove";

/** Operations that fail, to be set by tests and the panel: each with the failure's code and text. */
export const secureStorageFaults = section<
  Partial<Record<Operation, { code: string; message: string }>>
>("secureStorageFaults", {}, { transient: true });

/** Android refuses it for good: nothing that was stored can be read, and nothing new is taken. */
export const isStorageKeyLost = section("isStorageKeyLost", false);

const requireKey = () => {
  if (isStorageKeyLost.get()) {
    throw new Error("The key can't be used");
  }
};

const failIfAsked = (operation: Operation) => {
  const fault = secureStorageFaults.get()[operation];
  if (fault) {
    throw Object.assign(new Error(fault.message), { code: fault.code });
  }
};

export const secureStorage: SecureStorage = {
  read: async (service = DEFAULT_SERVICE) => {
    failIfAsked("read");
    const found = credentials.get()[service];
    if (found) {
      requireKey();
    }
    return found;
  },
  store: async (account, password, service = DEFAULT_SERVICE) => {
    failIfAsked("store");
    requireKey();
    if (os.isAndroid) {
      await requireRoom();
    }
    credentials.update(all => ({ ...all, [service]: { account, password } }));
  },
  remove: async (service = DEFAULT_SERVICE) => {
    failIfAsked("remove");
    credentials.update(({ [service]: _, ...others }) => others);
  },
  renew: async () => {
    credentials.set({});
    isStorageKeyLost.set(false);
  }
};
