/**
 * Values by message id, for thousands of messages. A plain record is copied whole for each change; here a
 * change copies only the table's slots, whatever hangs on them.
 */
interface Entry<T> {
  readonly id: string;
  readonly value: T;
  /** the next entry in the same slot */
  readonly rest: Entry<T> | undefined;
}

export type MessageTable<T> = ReadonlyArray<Entry<T> | undefined>;

const SLOTS = 8192;

export const emptyMessageTable: MessageTable<never> = new Array(SLOTS).fill(undefined);

const slotOf = (id: string): number => {
  let hash = 0;
  for (let at = 0; at < id.length; at++) {
    hash = (Math.imul(hash, 31) + id.charCodeAt(at)) | 0;
  }
  return (hash ^ (hash >>> 15)) & (SLOTS - 1);
};

const find = <T>(first: Entry<T> | undefined, id: string): Entry<T> | undefined => {
  let entry = first;
  while (entry && entry.id !== id) {
    entry = entry.rest;
  }
  return entry;
};

const without = <T>(entry: Entry<T> | undefined, id: string): Entry<T> | undefined =>
  entry && (entry.id === id ? entry.rest : { ...entry, rest: without(entry.rest, id) });

export const readTable = <T>(table: MessageTable<T>, id: string): T | undefined =>
  find(table[slotOf(id)], id)?.value;

/** Of two entries with one id the later wins. */
export const writeTable = <T>(
  table: MessageTable<T>,
  entries: ReadonlyArray<readonly [id: string, value: T]>
): MessageTable<T> => {
  const changed = table.slice();
  for (const [id, value] of entries) {
    const slot = slotOf(id);
    const others = changed[slot];
    changed[slot] = { id, value, rest: find(others, id) ? without(others, id) : others };
  }
  return changed;
};
