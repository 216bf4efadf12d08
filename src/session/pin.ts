/** The unlock code, kept by the phone's secure storage only. */
import * as O from "fp-ts/Option";
import { secureStorage } from "@/platform/secureStorage";

export const PIN_LENGTH = 5;
export const PIN_LENGTH_SIX = 6;

const ACCOUNT = "PIN";
const isPin = (text: string) => /^\d{5,6}$/.test(text);

/** None when no code is set; rejects when the storage can't be read. */
export const getPin = async (): Promise<O.Option<string>> => {
  const credentials = await secureStorage.read();
  return O.fromPredicate(isPin)(credentials?.password ?? "");
};

export const setPin = (pin: string): Promise<void> =>
  secureStorage.store(ACCOUNT, pin, { whenUnlockedThisDeviceOnly: true });

export const deletePin = (): Promise<void> => secureStorage.remove();
