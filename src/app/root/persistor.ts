/**
 * Keeps the listed branches of the state tree on the device: reads them all once at launch, then writes
 * what changed, in batches and one write at a time.
 */

import { type Action, createAction, type Store } from "@reduxjs/toolkit";
import type { PersistConfig, StoredRecord } from "@/app/store/persistence";
import { isRecord } from "@/core/collections";

/** A stored entry and where its branch stands in the tree; the root entry has the empty path. */
export interface PersistedEntry {
  readonly path: ReadonlyArray<string>;
  readonly config: PersistConfig;
}

export interface Persistor {
  /** resolves when the stored state is in the store, at the latest after every entry was tried */
  readonly restored: Promise<void>;
  isRestored(): boolean;
  /** writes all that changed so far */
  flush(): Promise<void>;
}

/** The root reducer replaces the tree by the payload. */
export const stateRestored = createAction<unknown>("STATE_RESTORED");

const BATCH_MS = 100;
const MARKER = "_persist";
const UNVERSIONED = -1;

type Tree = Record<string, unknown>;

/** What is known to be stored of an entry. */
interface Stored {
  values: Map<string, unknown>;
  texts: Map<string, string>;
}

export const createPersistor = (
  store: Store<unknown, Action>,
  entries: ReadonlyArray<PersistedEntry>,
  onFailure: (error: unknown, key: string) => void = () => undefined
): Persistor => {
  const initial = store.getState();
  const stored = new Map(
    entries.map(entry => [entry, { values: new Map(), texts: new Map() } as Stored])
  );
  // entries whose reading failed: what they hold is neither known nor given up
  const unread = new Set<PersistedEntry>();
  let isRestored = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing: Promise<void> | undefined;

  const isDirty = (entry: PersistedEntry) => {
    const branch = branchAt(store.getState(), entry.path);
    const { values } = stored.get(entry)!;
    const members = writtenMembers(entry.config, branch);
    return (
      members.length !== values.size ||
      members.some(member => !values.has(member) || values.get(member) !== branch[member])
    );
  };

  const write = async (entry: PersistedEntry) => {
    const { config } = entry;
    const branch = branchAt(store.getState(), entry.path);
    const { values, texts } = stored.get(entry)!;
    const members = writtenMembers(config, branch);
    const next: Stored = {
      values: new Map(members.map(member => [member, branch[member]])),
      texts: new Map()
    };
    try {
      const older = unread.has(entry) ? ((await readEntry(config)).value ?? {}) : {};
      for (const member of members) {
        const isUnchanged = values.has(member) && values.get(member) === branch[member];
        const text =
          (isUnchanged ? texts.get(member) : undefined) ??
          memberText(
            config,
            member,
            isUnchanged && member in older ? older[member] : branch[member]
          );
        if (text !== undefined) {
          next.texts.set(member, text);
        }
      }
      if ((await config.storage.setItem(storageKey(config), entryText(config, next))) === false) {
        throw new Error("The entry could not be written");
      }
      unread.delete(entry);
    } catch (error) {
      // asked again by the next change, not in a circle
      next.texts.clear();
      onFailure(error, config.key);
    }
    stored.set(entry, next);
  };

  // in the order of the list: the session goes before what depends on it
  const drain = async () => {
    for (let entry = entries.find(isDirty); entry; entry = entries.find(isDirty)) {
      await write(entry);
    }
  };

  const flush = (): Promise<void> => {
    clearTimeout(timer);
    timer = undefined;
    if (!isRestored) {
      return Promise.resolve();
    }
    writing ??= drain().finally(() => {
      writing = undefined;
    });
    return writing;
  };

  const watch = () => {
    const urgent = entries.filter(({ config }) => config.urgent);
    store.subscribe(() => {
      if (urgent.some(isDirty)) {
        void flush();
      } else {
        timer ??= setTimeout(flush, BATCH_MS);
      }
    });
    void flush();
  };

  const restore = async () => {
    const readings = await Promise.all(
      entries.map(async entry => {
        try {
          return { entry, ...(await readEntry(entry.config)) };
        } catch (error) {
          onFailure(error, entry.config.key);
          return { entry, failed: true as const };
        }
      })
    );
    let tree = initial;
    // an older root entry may still hold members that have an entry of their own by now, which wins
    const outerFirst = [...readings].sort((a, b) => a.entry.path.length - b.entry.path.length);
    for (const reading of outerFirst) {
      if ("value" in reading && reading.value) {
        tree = overlayAt(tree, reading.entry.path, reading.value);
      }
    }
    store.dispatch(stateRestored(keepFresh(tree, store.getState(), initial)));
    for (const reading of readings) {
      if ("failed" in reading) {
        const branch = branchAt(store.getState(), reading.entry.path);
        const members = writtenMembers(reading.entry.config, branch);
        stored.get(reading.entry)!.values = new Map(members.map(m => [m, branch[m]]));
        unread.add(reading.entry);
      }
    }
    isRestored = true;
    watch();
  };

  return { restored: restore(), isRestored: () => isRestored, flush };
};

const storageKey = (config: PersistConfig) => `persist:${config.key}`;

const writtenMembers = (config: PersistConfig, branch: StoredRecord) =>
  (config.whitelist ?? Object.keys(branch)).filter(
    member => member in branch && !config.blacklist?.includes(member)
  );

const memberText = (config: PersistConfig, member: string, value: unknown): string | undefined =>
  JSON.stringify((config.transforms ?? []).reduce((result, t) => t.write(result, member), value));

const entryText = (config: PersistConfig, { texts }: Stored) => {
  const marker = { version: config.version ?? UNVERSIONED, rehydrated: true };
  const members = [...texts].map(([member, text]) => `${JSON.stringify(member)}:${text}`);
  return `{${[...members, `"${MARKER}":${JSON.stringify(marker)}`].join(",")}}`;
};

const readEntry = async (config: PersistConfig): Promise<{ value?: StoredRecord }> => {
  const text = await config.storage.getItem(storageKey(config));
  if (!text) {
    return {};
  }
  const read = parsedRecord(text);
  if (!read) {
    return {};
  }
  const { [MARKER]: marker, ...members } = read;
  const value: Tree = {};
  for (const member of Object.keys(members)) {
    value[member] = (config.transforms ?? []).reduceRight(
      (result, t) => t.read(result, member),
      members[member]
    );
  }
  const version =
    isRecord(marker) && typeof marker.version === "number" ? marker.version : UNVERSIONED;
  return { value: migrated(config, value, version) };
};

/** A text that is no record holds nothing that could be saved. */
const parsedRecord = (text: string): StoredRecord | undefined => {
  try {
    const value: unknown = JSON.parse(text);
    return isRecord(value) ? value : undefined;
  } catch {
    return undefined;
  }
};

const migrated = (config: PersistConfig, value: StoredRecord, from: number): StoredRecord =>
  Object.keys(config.migrations ?? {})
    .map(Number)
    .filter(number => number > from && number <= (config.version ?? UNVERSIONED))
    .sort((a, b) => a - b)
    .reduce((result, number) => config.migrations?.[number]?.(result) ?? result, value);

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

/** What changed since the launch is newer than what was stored before it. */
const keepFresh = (restored: unknown, current: unknown, initial: unknown): unknown => {
  if (current === initial) {
    return restored;
  }
  if (!hasParts(restored) || !hasParts(current) || !hasParts(initial)) {
    return current;
  }
  const result: Tree = { ...restored };
  for (const member of Object.keys(current)) {
    result[member] = keepFresh(restored[member], current[member], initial[member]);
  }
  return result;
};
