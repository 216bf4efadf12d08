/**
 * Keeps the listed branches of the state tree on the device: reads them all once at launch, then writes
 * what changed, in batches and one write at a time.
 */

import { type Action, createAction, type Store } from "@reduxjs/toolkit";
import type { PersistConfig, StoredRecord } from "@/app/store/persistence";
import { isRecord } from "@/core/collections";
import { delayAsync } from "@/core/timers";
import { appState } from "@/platform/appState";

export interface Persistor {
  /** Resolves when all that is stored is in the store. While the storage refuses to be read, it is asked again. */
  readonly restored: Promise<void>;
  /** writes all that changed so far */
  flush(): Promise<void>;
  /**
   * Resolves once the entry is stored as it is in the store. Gives false if its storage has refused so many times, as
   * on a full phone; without a number it waits however long that takes.
   */
  saved(key: string, mostRefusals?: number): Promise<boolean>;
}

/** The root reducer replaces the tree by the payload. */
export const stateRestored = createAction<unknown>("STATE_RESTORED");

const BATCH_MS = 100;
/** The storage may be closed for a moment, as while the phone is being unlocked. */
const RETRY_MS = 500;
const MARKER = "_persist";
const UNVERSIONED = -1;

type Tree = Record<string, unknown>;

/** What is known to be stored of an entry. */
interface Stored {
  readonly values: ReadonlyMap<string, unknown>;
  readonly texts: ReadonlyMap<string, string>;
}
const nothing: Stored = { values: new Map(), texts: new Map() };

export const createPersistor = (
  store: Store<unknown, Action>,
  entries: ReadonlyArray<PersistConfig>,
  onFailure: (error: unknown, key: string) => void = () => undefined
): Persistor => {
  const stored = new Map(entries.map(entry => [entry, nothing]));
  const failing = new Set<PersistConfig>();
  let isRestored = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isWriting = false;
  let written = Promise.resolve();

  /** Tells of the first failure in a row. */
  const fail = (entry: PersistConfig, error: unknown) => {
    if (!failing.has(entry)) {
      failing.add(entry);
      onFailure(error, entry.key);
    }
  };

  const isDirty = (entry: PersistConfig) => {
    const branch = branchAt(store.getState(), entry.path);
    const { values } = stored.get(entry) ?? nothing;
    const members = writtenMembers(entry, branch);
    return (
      members.length !== values.size ||
      members.some(member => !values.has(member) || !Object.is(values.get(member), branch[member]))
    );
  };

  const write = async (entry: PersistConfig) => {
    const branch = branchAt(store.getState(), entry.path);
    const { values, texts } = stored.get(entry) ?? nothing;
    const written = { values: new Map<string, unknown>(), texts: new Map<string, string>() };
    for (const member of writtenMembers(entry, branch)) {
      const value = branch[member];
      const isUnchanged = values.has(member) && Object.is(values.get(member), value);
      const known = isUnchanged ? texts.get(member) : undefined;
      const text = known ?? memberText(entry, member, value);
      written.values.set(member, value);
      if (text !== undefined) {
        written.texts.set(member, text);
      }
    }
    if ((await entry.storage.setItem(storageKey(entry), entryText(entry, written))) === false) {
      throw new Error("The entry could not be written");
    }
    stored.set(entry, written);
    failing.delete(entry);
  };

  // in the order of the list: the session goes before what depends on it
  const drain = async () => {
    const left = new Set<PersistConfig>();
    const next = () => entries.find(entry => !left.has(entry) && isDirty(entry));
    try {
      for (let entry = next(); entry; entry = next()) {
        try {
          await write(entry);
        } catch (error) {
          left.add(entry);
          fail(entry, error);
        }
      }
    } finally {
      // no `await` since the last look at the entries: a later change finds that nobody is writing, and is written
      isWriting = false;
    }
    if (left.size > 0) {
      timer ??= setTimeout(flush, RETRY_MS);
    }
  };

  const flush = (): Promise<void> => {
    clearTimeout(timer);
    timer = undefined;
    if (isRestored && !isWriting) {
      isWriting = true;
      written = drain();
    }
    return written;
  };

  const watch = () => {
    const urgent = entries.filter(entry => entry.urgent);
    store.subscribe(() => {
      // Android lets no timer run in the background, and may end the app there
      const due = appState.current() === "active" ? urgent : entries;
      // what fails to be written waits for its turn
      if (due.some(entry => !failing.has(entry) && isDirty(entry))) {
        void flush();
      } else {
        timer ??= setTimeout(flush, BATCH_MS);
      }
    });
    void flush();
  };

  const readText = async (entry: PersistConfig) => {
    while (true) {
      try {
        const text = await entry.storage.getItem(storageKey(entry));
        failing.delete(entry);
        return text;
      } catch (error) {
        fail(entry, error);
        await delayAsync(RETRY_MS);
      }
    }
  };

  const read = async (entry: PersistConfig): Promise<StoredRecord | undefined> => {
    const text = await readText(entry);
    try {
      if (!text) {
        return undefined;
      }
      const { value, isCurrent } = restoredValue(entry, text);
      if (isCurrent) {
        // what the store takes over as it is needn't be written again
        stored.set(entry, { values: new Map(Object.entries(value)), texts: new Map() });
      }
      return value;
    } catch (error) {
      // reading it again wouldn't help
      onFailure(error, entry.key);
      return undefined;
    }
  };

  const restore = async () => {
    const readings = await Promise.all(
      entries.map(async entry => ({ path: entry.path, value: await read(entry) }))
    );
    let tree = store.getState();
    // an older root entry may still hold members that have an entry of their own by now, which wins
    for (const { path, value } of readings.sort((a, b) => a.path.length - b.path.length)) {
      tree = value ? overlayAt(tree, path, value) : tree;
    }
    store.dispatch(stateRestored(tree));
    isRestored = true;
    watch();
  };

  const restored = restore();

  const saved = async (key: string, mostRefusals = Number.POSITIVE_INFINITY) => {
    await restored;
    const entry = entries.find(each => each.key === key);
    if (!entry) {
      throw new Error(`The phone stores no "${key}": persistedEntries.ts doesn't name it`);
    }
    for (let refusals = 0; isDirty(entry); ) {
      await flush();
      if (isDirty(entry)) {
        refusals++;
        if (refusals >= mostRefusals) {
          return false;
        }
        await delayAsync(RETRY_MS);
      }
    }
    return true;
  };

  return { restored, flush, saved };
};

const storageKey = (entry: PersistConfig) => `persist:${entry.key}`;

const writtenMembers = (entry: PersistConfig, branch: StoredRecord) =>
  (entry.whitelist ?? Object.keys(branch)).filter(
    member => member in branch && !entry.blacklist?.includes(member)
  );

const memberText = (entry: PersistConfig, member: string, value: unknown): string | undefined =>
  JSON.stringify((entry.transforms ?? []).reduce((result, t) => t.write(result, member), value));

const entryText = (entry: PersistConfig, { texts }: Stored) => {
  const marker = { version: entry.version ?? UNVERSIONED, rehydrated: true };
  const members = [...texts].map(([member, text]) => `${JSON.stringify(member)}:${text}`);
  return `{${[...members, `"${MARKER}":${JSON.stringify(marker)}`].join(",")}}`;
};

const restoredValue = (
  entry: PersistConfig,
  text: string
): { readonly value: StoredRecord; readonly isCurrent: boolean } => {
  const { [MARKER]: marker, ...members } = parsedRecord(text);
  const value: Tree = {};
  for (const member of Object.keys(members)) {
    value[member] = (entry.transforms ?? []).reduceRight(
      (result, t) => t.read(result, member),
      members[member]
    );
  }
  const version =
    isRecord(marker) && typeof marker.version === "number" ? marker.version : UNVERSIONED;
  return {
    value: migrated(entry, value, version),
    isCurrent: version === (entry.version ?? UNVERSIONED)
  };
};

/** Throws an error of its own for a text that is no record: the parser's would quote the text in a report. */
const parsedRecord = (text: string): StoredRecord => {
  let value: unknown;
  try {
    value = JSON.parse(text);
  } catch {
    // told below
  }
  if (!isRecord(value)) {
    throw new Error("The stored entry is no record");
  }
  return value;
};

const migrated = (entry: PersistConfig, value: StoredRecord, from: number): StoredRecord =>
  Object.keys(entry.migrations ?? {})
    .map(Number)
    .filter(number => number > from && number <= (entry.version ?? UNVERSIONED))
    .sort((a, b) => a - b)
    .reduce((result, number) => entry.migrations?.[number]?.(result) ?? result, value);

const branchAt = (tree: unknown, path: ReadonlyArray<string>): StoredRecord => {
  const branch = path.reduce<unknown>(
    (parent, member) => (isRecord(parent) ? parent[member] : undefined),
    tree
  );
  return isRecord(branch) ? branch : {};
};

const overlayAt = (tree: unknown, path: ReadonlyArray<string>, value: StoredRecord): unknown => {
  const [member, ...rest] = path;
  if (member === undefined) {
    return overlay(tree, value);
  }
  const parent = isRecord(tree) ? tree : {};
  return { ...parent, [member]: overlayAt(parent[member], rest, value) };
};

/** A value with a tag (a remote or optional value, a state by kind) is one thing; other records are made of parts. */
const hasParts = (value: unknown): value is StoredRecord =>
  isRecord(value) && !("kind" in value) && !("_tag" in value);

/** Stored members over the initial ones, so that a member added since then has its initial value. */
const overlay = (base: unknown, value: unknown): unknown => {
  if (!hasParts(base) || !hasParts(value)) {
    return value;
  }
  const result: Tree = { ...base };
  for (const member of Object.keys(value)) {
    if (member !== MARKER) {
      result[member] = overlay(base[member], value[member]);
    }
  }
  return result;
};
