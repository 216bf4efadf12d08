/**
 * How a branch of the state tree says what of it is stored. The entries themselves are listed in
 * `app/root/persistedEntries.ts`; `app/root/persistor.ts` reads and writes them.
 */
import * as O from "fp-ts/Option";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { isRecord } from "@/core/collections";
import * as pot from "@/core/pot";
import { keyValueStore } from "@/platform/keyValueStore";

export interface StateStorage {
  getItem(key: string): Promise<string | null | undefined>;
  /** false, or a rejection: nothing was written */
  setItem(key: string, value: string): Promise<unknown>;
  removeItem(key: string): Promise<unknown>;
}

export type StoredRecord = Readonly<Record<string, unknown>>;

/** Converts one member of an entry on its way to the storage and back. */
export interface Transform {
  write(value: unknown, member: string): unknown;
  read(value: unknown, member: string): unknown;
}

export interface PersistConfig {
  /** where the branch stands in the state tree */
  readonly path: ReadonlyArray<string>;
  /** stored under "persist:" and this key */
  readonly key: string;
  readonly storage: StateStorage;
  /** absent: unversioned, written as -1 */
  readonly version?: number;
  /** by number: run in ascending order on an entry stored with a lower version */
  readonly migrations?: Readonly<Record<number, (stored: StoredRecord) => StoredRecord>>;
  /** the only members that are written */
  readonly whitelist?: ReadonlyArray<string>;
  /** members that are never written */
  readonly blacklist?: ReadonlyArray<string>;
  /** applied in this order on writing, in reverse on reading */
  readonly transforms?: ReadonlyArray<Transform>;
  /** written at once instead of with the next batch: what a killed app must not forget */
  readonly urgent?: boolean;
}

// Android's storage refuses to read rows above 2 MB; a character takes up to four bytes.
const CHUNK_LENGTH = 400_000;
const CHUNKED = "chunked:";

/** The device's key-value storage; a long value is spread over several rows, the old ones staying valid until the last is written. */
export const keyValueStorage: StateStorage = {
  getItem: async key => {
    const head = await keyValueStore.getItem(key);
    if (!head?.startsWith(CHUNKED)) {
      return head;
    }
    const chunks = await Promise.all(chunkKeys(key, head).map(keyValueStore.getItem));
    // what lacks a part is no entry any more: reading it again wouldn't help
    return chunks.includes(null) ? head : chunks.join("");
  },
  setItem: async (key, value) => {
    const previous = await keyValueStore.getItem(key);
    if (value.length > CHUNK_LENGTH) {
      const count = Math.ceil(value.length / CHUNK_LENGTH);
      const generation = previous?.startsWith(`${CHUNKED}a`) ? "b" : "a";
      const head = `${CHUNKED}${generation}:${count}`;
      const keys = chunkKeys(key, head);
      for (const [index, chunkKey] of keys.entries()) {
        await keyValueStore.setItem(
          chunkKey,
          value.slice(index * CHUNK_LENGTH, (index + 1) * CHUNK_LENGTH)
        );
      }
      await keyValueStore.setItem(key, head);
    } else {
      await keyValueStore.setItem(key, value);
    }
    if (previous?.startsWith(CHUNKED)) {
      await keyValueStore.multiRemove(chunkKeys(key, previous));
    }
  },
  removeItem: async key => {
    const previous = await keyValueStore.getItem(key);
    await keyValueStore.removeItem(key);
    if (previous?.startsWith(CHUNKED)) {
      await keyValueStore.multiRemove(chunkKeys(key, previous));
    }
  }
};

const chunkKeys = (key: string, head: string): ReadonlyArray<string> => {
  const [generation, count] = head.slice(CHUNKED.length).split(":");
  return Array.from({ length: Number(count) }, (_, index) => `${key}:${generation}:${index}`);
};

/** Rebuilds a value that came out of JSON, innermost members first. */
const revive = (
  value: unknown,
  member: string,
  change: (value: unknown, member: string) => unknown
): unknown => {
  if (Array.isArray(value)) {
    return value.map((item, index) => revive(item, String(index), change));
  }
  if (isRecord(value)) {
    const revived: Record<string, unknown> = {};
    for (const key of Object.keys(value)) {
      revived[key] = revive(value[key], key, change);
    }
    return change(revived, member);
  }
  return change(value, member);
};

const DATED_BRANCHES = ["entities", "fail", "walletById"];
const DATE_MEMBERS = ["created_at", "due_date", "nextLegalAttempt", "lastUsage"];

/** Brings back the dates of the branches that hold some; JSON itself has written them as ISO 8601 texts. */
export const DateISO8601Transform: Transform = {
  write: value => value,
  read: (value, member) =>
    DATED_BRANCHES.includes(member)
      ? revive(value, member, (item, key) =>
          DATE_MEMBERS.includes(key)
            ? O.getOrElse<unknown>(() => item)(O.fromEither(UTCISODateFromString.decode(item)))
            : item
        )
      : value
};

/** Nothing is loading or failed after a launch: a stored remote value comes back with its value, or as none. */
export const PotTransform: Transform = {
  write: value => value,
  read: (value, member) =>
    revive(value, member, item =>
      pot.isPot(item) ? (pot.isSome(item) ? pot.some(item.value) : pot.none) : item
    )
};
