/** Keeps whole entries of the state among the phone's generic passwords. */
import type { StateStorage } from "@/app/store/persistence";
import { secureStorage } from "@/platform/secureStorage";

const ACCOUNT = "REDUX_PERSIST";

// The last failure of each kind, until the startup has told of it.
export let getKeychainError: string | undefined;
export let setKeychainError: string | undefined;
export let removeKeychainError: string | undefined;

export const clearKeychainError = () => {
  getKeychainError = undefined;
  setKeychainError = undefined;
  removeKeychainError = undefined;
};

const describe = (error: unknown): string => {
  const { code = "", message = String(error) } = error as { code?: string; message?: string };
  return JSON.stringify({ code, message });
};

/**
 * A failed read is passed on, not taken for an empty entry: what is stored would be overwritten by the
 * initial state.
 */
export const createSecureStorage = (): StateStorage => ({
  getItem: async key => {
    try {
      return (await secureStorage.read(key))?.password;
    } catch (error) {
      getKeychainError = describe(error);
      throw error;
    }
  },
  setItem: async (key, value) => {
    try {
      await secureStorage.store(ACCOUNT, value, { service: key, whenUnlockedThisDeviceOnly: true });
    } catch (error) {
      setKeychainError = describe(error);
      throw error;
    }
  },
  removeItem: async key => {
    try {
      await secureStorage.remove(key);
    } catch (error) {
      removeKeychainError = describe(error);
      throw error;
    }
  }
});
