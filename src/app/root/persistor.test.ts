import { configureStore } from "@reduxjs/toolkit";
import type { PersistConfig, StateStorage } from "@/app/store/persistence";
import { createPersistor, type PersistedEntry, stateRestored } from "./persistor";

interface State {
  root: { profile: string; theme: string; list: Record<string, number> };
  session: { kind: string; token?: string };
}
const initialState: State = {
  root: { profile: "", theme: "light", list: {} },
  session: { kind: "out" }
};

const launch = (
  disk: Map<string, string>,
  {
    config = {},
    failing = () => false
  }: { config?: Partial<PersistConfig>; failing?: (key: string) => boolean } = {}
) => {
  const writes: Array<string> = [];
  const storage: StateStorage = {
    getItem: async key => {
      if (failing(key)) {
        throw new Error("locked");
      }
      return disk.get(key);
    },
    setItem: async (key, value) => {
      writes.push(key);
      disk.set(key, value);
    },
    removeItem: async key => disk.delete(key)
  };
  const entries: ReadonlyArray<PersistedEntry> = [
    { path: ["session"], config: { key: "session", storage, urgent: true } },
    { path: ["root"], config: { key: "root", storage, blacklist: ["list"], ...config } }
  ];
  const store = configureStore({
    reducer: (state: State = initialState, action: { type: string; payload?: unknown }): State =>
      stateRestored.match(action)
        ? (action.payload as State)
        : action.type === "set"
          ? { ...state, ...(action.payload as Partial<State>) }
          : state
  });
  const persistor = createPersistor(store, entries);
  const set = (payload: Partial<State>) => store.dispatch({ type: "set", payload });
  return { store, persistor, set, writes };
};

const stored = (disk: Map<string, string>, key: string) =>
  JSON.parse(disk.get(`persist:${key}`) ?? "null");

describe("createPersistor", () => {
  it("brings back what an earlier run wrote, and leaves out what isn't written", async () => {
    const disk = new Map<string, string>();
    const first = launch(disk);
    await first.persistor.restored;
    first.set({
      root: { profile: "Ada", theme: "dark", list: { a: 1 } },
      session: { kind: "in", token: "t" }
    });
    await first.persistor.flush();
    expect(stored(disk, "root")).toEqual({
      profile: "Ada",
      theme: "dark",
      _persist: { version: -1, rehydrated: true }
    });

    const second = launch(disk);
    await second.persistor.restored;
    expect(second.store.getState()).toEqual({
      root: { profile: "Ada", theme: "dark", list: {} },
      session: { kind: "in", token: "t" }
    });
  });

  it("writes the session before anything else, and drops members that are gone", async () => {
    const disk = new Map([["persist:session", '{"kind":"in","token":"t"}']]);
    const { persistor, set, writes } = launch(disk);
    await persistor.restored;
    await persistor.flush();
    writes.length = 0;
    set({ root: { profile: "", theme: "x", list: {} }, session: { kind: "out" } });
    await persistor.flush();
    expect(writes).toEqual(["persist:session", "persist:root"]);
    expect(stored(disk, "session")).toEqual({ kind: "out", _persist: expect.anything() });
  });

  it("runs the migrations above the stored version, in order", async () => {
    const disk = new Map([
      ["persist:root", '{"profile":"a","_persist":{"version":1,"rehydrated":true}}']
    ]);
    const add = (text: string) => (value: Readonly<Record<string, unknown>>) => ({
      ...value,
      profile: `${value.profile}${text}`
    });
    const { store, persistor } = launch(disk, {
      config: {
        version: 3,
        migrations: { 0: add("0"), 1: add("1"), 2: add("2"), 3: add("3"), 4: add("4") }
      }
    });
    await persistor.restored;
    expect((store.getState() as State).root).toEqual({ profile: "a23", theme: "light", list: {} });
  });

  it("keeps what changed before the stored state was back", async () => {
    const disk = new Map([["persist:root", '{"profile":"old","theme":"dark"}']]);
    const { store, persistor, set } = launch(disk);
    set({ root: { ...initialState.root, profile: "fresh" } });
    await persistor.restored;
    expect((store.getState() as State).root).toMatchObject({ profile: "fresh", theme: "dark" });
  });

  it("never writes initial values over an entry that could not be read", async () => {
    const disk = new Map([["persist:root", '{"profile":"Ada","theme":"dark"}']]);
    let isLocked = true;
    const { persistor, set } = launch(disk, { failing: key => key === "persist:root" && isLocked });
    await persistor.restored;
    await persistor.flush();
    expect(stored(disk, "root")).toEqual({ profile: "Ada", theme: "dark" });
    isLocked = false;
    set({ root: { ...initialState.root, theme: "blue" } });
    await persistor.flush();
    expect(stored(disk, "root")).toMatchObject({ profile: "Ada", theme: "blue" });
  });
});
