/**
 * The card that the citizen is adding, for as long as they do. Its number and its security code stay out of the
 * routes, the state and the actions, which logs, storage and crash reports may carry.
 */
import { hmac } from "@noble/hashes/hmac";
import { sha256 } from "@noble/hashes/sha2";
import { bytesToHex, hexToBytes, utf8ToBytes } from "@noble/hashes/utils";
import { random } from "@/platform/random";
import { secureStorage } from "@/platform/secureStorage";
import type { CreditCard } from "./api/methods";
import type { CardTraces } from "./store/walletsActions";

let held: CreditCard | undefined;

export const newCard = {
  hold: (card: CreditCard) => {
    held = card;
  },
  get: () => held,
  /** another one may have taken its place */
  forget: (card = held) => {
    held = held === card ? undefined : held;
  }
};

const SERVICE = "CARD_INSERTIONS";
const KEY_LENGTH = 32;

let key: string | undefined;

/** Of this phone. While its storage fails, of this run of the app. */
const getKey = async (): Promise<string> => {
  if (key === undefined) {
    const fresh = bytesToHex(random.bytes(KEY_LENGTH));
    try {
      key = (await secureStorage.read(SERVICE))?.password;
      if (key === undefined) {
        key = fresh;
        await secureStorage.store(SERVICE, fresh, SERVICE);
      }
    } catch {
      key ??= fresh;
    }
  }
  return key;
};

/** Without the key, the few digits that are missing would be found by trying them all. */
export const tracesOf = async ({
  pan,
  expireMonth,
  expireYear
}: CreditCard): Promise<CardTraces> => ({
  hashedPan: bytesToHex(hmac(sha256, hexToBytes(await getKey()), utf8ToBytes(pan))),
  blurredPan: pan.slice(-4),
  expireMonth,
  expireYear
});
