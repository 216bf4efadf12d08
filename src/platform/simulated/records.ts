/**
 * Large or binary things of the simulated phone: files, stored texts, keys. The browser keeps them in its
 * database, which also holds keys that can't be exported; elsewhere they live in memory.
 */
import { onReset } from "@/platform/simulated/phone";

export interface Records<T> {
  get(key: string): Promise<T | undefined>;
  put(key: string, value: T): Promise<void>;
  /** missing keys succeed */
  delete(keys: ReadonlyArray<string>): Promise<void>;
  keys(): Promise<ReadonlyArray<string>>;
}

const DATABASE = "phone";
const STORE = "records";
const SEPARATOR = "/";

const isInBrowser = typeof indexedDB !== "undefined";

export const records = <T>(name: string): Records<T> =>
  isInBrowser ? browserRecords(name) : memoryRecords();

const memoryRecords = <T>(): Records<T> => {
  const values = new Map<string, T>();
  onReset(() => values.clear());
  return {
    get: async key => values.get(key),
    put: async (key, value) => {
      values.set(key, value);
    },
    delete: async keys => {
      for (const key of keys) {
        values.delete(key);
      }
    },
    keys: async () => [...values.keys()]
  };
};

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

let database: Promise<IDBDatabase> | undefined;

const openDatabase = () => {
  database ??= (() => {
    const request = indexedDB.open(DATABASE, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    return settled(request);
  })();
  return database;
};

/** Resolves when the changes are stored, not only asked for. */
const change = async (work: (store: IDBObjectStore) => void) => {
  const transaction = (await openDatabase()).transaction(STORE, "readwrite");
  const done = new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
  work(transaction.objectStore(STORE));
  await done;
};

const readStore = async () =>
  (await openDatabase()).transaction(STORE, "readonly").objectStore(STORE);

const browserRecords = <T>(name: string): Records<T> => {
  const prefix = name + SEPARATOR;
  const range = () => IDBKeyRange.bound(prefix, `${prefix}\uffff`);
  onReset(() => change(store => store.delete(range())));
  return {
    get: async key => settled((await readStore()).get(prefix + key)),
    put: (key, value) => change(store => store.put(value, prefix + key)),
    delete: keys =>
      change(store => {
        for (const key of keys) {
          store.delete(prefix + key);
        }
      }),
    keys: async () =>
      (await settled((await readStore()).getAllKeys(range()))).map(key =>
        String(key).slice(prefix.length)
      )
  };
};
