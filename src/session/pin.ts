/** The unlock code, kept by the phone's secure storage only. */
import * as O from "fp-ts/Option";
import { patiently } from "@/core/timers";
import { secureStorage } from "@/platform/secureStorage";

/** codes of older versions; new ones have six digits */
export const PIN_LENGTH = 5;
export const PIN_LENGTH_SIX = 6;

const ACCOUNT = "PIN";
const PIN = new RegExp(`^\\d{${PIN_LENGTH},${PIN_LENGTH_SIX}}$`);
const isPin = (text: string) => PIN.test(text);

/** None when no code is set. Rejects when the storage can't be read, which doesn't mean that there is none. */
export const getPin = async (): Promise<O.Option<string>> => {
  const credentials = await patiently(() => secureStorage.read());
  return O.fromPredicate(isPin)(credentials?.password ?? "");
};

export const setPin = (pin: string): Promise<void> => secureStorage.store(ACCOUNT, pin);

/** Only two tries, since the login waits for it. */
export const deletePin = (): Promise<void> => patiently(() => secureStorage.remove(), { tries: 2 });
