/** Keeps whole entries of the state among the phone's generic passwords. */
import type { StateStorage } from "@/app/store/persistence";
import { isRecord } from "@/core/collections";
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

const detailsOf = (error: unknown) => {
  const { code = "", message = "" } = isRecord(error) ? error : {};
  return { code: String(code), message: String(message) };
};

/** What a crash report shows of a failure: which operation it was, and the storage's own code. */
const named = (name: string, error: unknown): Error => {
  const { code, message } = detailsOf(error);
  return new Error(`${name} - code: ${code}, message: ${message}`, { cause: error });
};

const textOf = (error: unknown) => JSON.stringify(detailsOf(error));

/**
 * A failed read is passed on, not taken for an empty entry: what is stored would be overwritten by the
 * initial state.
 */
export const createSecureStorage = (): StateStorage => ({
  getItem: async key => {
    try {
      return (await secureStorage.read(key))?.password;
    } catch (error) {
      getKeychainError = textOf(error);
      throw named("KEY_CHAIN_GET_GENERIC_PASSWORD_FAILURE", error);
    }
  },
  setItem: async (key, value) => {
    try {
      await secureStorage.store(ACCOUNT, value, key);
    } catch (error) {
      setKeychainError = textOf(error);
      throw named("KEY_CHAIN_SET_GENERIC_PASSWORD_FAILURE", error);
    }
  },
  removeItem: async key => {
    try {
      await secureStorage.remove(key);
    } catch (error) {
      removeKeychainError = textOf(error);
      throw named("KEY_CHAIN_REMOVE_GENERIC_PASSWORD_FAILURE", error);
    }
  }
});
