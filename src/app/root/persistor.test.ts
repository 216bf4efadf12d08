import { configureStore } from "@reduxjs/toolkit";
import type { PersistConfig, StateStorage } from "@/app/store/persistence";
import { moveAppTo } from "@/platform/simulated/phone";
import { createPersistor, stateRestored } from "./persistor";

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
  config: Partial<PersistConfig> = {},
  isClosed = () => false
) => {
  const writes: Array<string> = [];
  const failures: Array<string> = [];
  const failIfClosed = () => {
    if (isClosed()) {
      throw new Error("closed");
    }
  };
  const storage: StateStorage = {
    getItem: async key => {
      failIfClosed();
      return disk.get(key);
    },
    setItem: async (key, value) => {
      failIfClosed();
      writes.push(key);
      disk.set(key, value);
    },
    removeItem: async key => disk.delete(key)
  };
  const entries: ReadonlyArray<PersistConfig> = [
    { path: ["session"], key: "session", storage, urgent: true },
    { path: ["root"], key: "root", storage, blacklist: ["list"], ...config }
  ];
  const store = configureStore({
    reducer: (state: State = initialState, action: { type: string; payload?: unknown }): State =>
      stateRestored.match(action)
        ? (action.payload as State)
        : action.type === "set"
          ? { ...state, ...(action.payload as Partial<State>) }
          : state
  });
  const persistor = createPersistor(store, entries, (_, key) => failures.push(key));
  const set = (payload: Partial<State>) => store.dispatch({ type: "set", payload });
  return { store, persistor, set, writes, failures };
};

const stored = (disk: Map<string, string>, key: string) =>
  JSON.parse(disk.get(`persist:${key}`) ?? "null");

describe("createPersistor", () => {
  it("never calls stored what it doesn't store", async () => {
    const { persistor } = launch(new Map());
    await expect(persistor.saved("theme")).rejects.toThrow('stores no "theme"');
  });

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

  it("takes no change for written that comes just after the last look", async () => {
    const disk = new Map<string, string>();
    const { persistor, set } = launch(disk);
    await persistor.restored;
    await persistor.flush();
    void persistor.flush();
    set({ session: { kind: "in", token: "t" } });
    await persistor.flush();
    expect(stored(disk, "session")).toMatchObject({ token: "t" });
  });

  it("waits for no timer while the app is in the background", async () => {
    const { persistor, set, writes } = launch(new Map());
    await persistor.restored;
    await persistor.flush();
    writes.length = 0;
    moveAppTo("background");
    set({ root: { profile: "Ada", theme: "light", list: {} } });
    moveAppTo("active");
    expect(writes).toEqual(["persist:root"]);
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
      version: 3,
      migrations: { 0: add("0"), 1: add("1"), 2: add("2"), 3: add("3"), 4: add("4") }
    });
    await persistor.restored;
    expect((store.getState() as State).root).toEqual({ profile: "a23", theme: "light", list: {} });
  });

  describe("while the storage is closed", () => {
    beforeEach(() => {
      jest.useFakeTimers();
    });
    afterEach(() => {
      jest.useRealTimers();
    });
    const disk = () =>
      new Map([
        ["persist:session", '{"kind":"in","token":"t"}'],
        ["persist:root", '{"profile":"Ada","theme":"dark"}']
      ]);

    it("takes nothing for new, and stores nothing over it", async () => {
      let isClosed = true;
      const kept = disk();
      const { store, persistor, writes, failures } = launch(kept, {}, () => isClosed);
      let isRestored = false;
      void persistor.restored.then(() => {
        isRestored = true;
      });
      await jest.advanceTimersByTimeAsync(60_000);
      await persistor.flush();
      expect([isRestored, writes, kept]).toEqual([false, [], disk()]);

      isClosed = false;
      await jest.advanceTimersByTimeAsync(500);
      expect(isRestored).toBe(true);
      expect(store.getState()).toEqual({
        session: { kind: "in", token: "t" },
        root: { profile: "Ada", theme: "dark", list: {} }
      });
      expect(failures).toEqual(["session", "root"]);
    });

    it("writes what it could not, without a further change", async () => {
      let isClosed = false;
      const kept = disk();
      const { persistor, set, failures } = launch(kept, {}, () => isClosed);
      await persistor.restored;
      await persistor.flush();
      isClosed = true;
      set({ session: { kind: "out" } });
      await jest.advanceTimersByTimeAsync(60_000);
      expect(stored(kept, "session")).toMatchObject({ token: "t" });
      isClosed = false;
      await jest.advanceTimersByTimeAsync(500);
      expect(stored(kept, "session")).toEqual({ kind: "out", _persist: expect.anything() });
      expect(failures).toEqual(["session"]);
    });
  });

  it("goes on without an entry that holds no record", async () => {
    const disk = new Map([
      ["persist:root", '{"profile":"Ad'],
      ["persist:session", '{"kind":"in"}']
    ]);
    const { store, persistor, failures } = launch(disk);
    await persistor.restored;
    expect(store.getState()).toEqual({ ...initialState, session: { kind: "in" } });
    expect(failures).toEqual(["root"]);
  });
});
