import { configureStore } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import { keyValueStore } from "@/platform/keyValueStore";
import { resetPhone } from "@/platform/simulated/phone";
import { ROOT_VERSION } from "./migrations";
import { persistedEntries } from "./persistedEntries";
import { createPersistor } from "./persistor";
import { rootReducer } from "./reducer";

/** As every version so far wrote it: each member a text of its own. */
const entry = (members: object, version: number) =>
  JSON.stringify({ ...members, _persist: { version, rehydrated: true } });

const launch = async (stored: Readonly<Record<string, string>>) => {
  await resetPhone();
  for (const [key, text] of Object.entries(stored)) {
    await keyValueStore.setItem(`persist:${key}`, text);
  }
  const store = configureStore({
    reducer: rootReducer,
    middleware: defaults => defaults({ serializableCheck: false, immutableCheck: false })
  });
  const failures: Array<unknown> = [];
  const persistor = createPersistor(store, persistedEntries, error => failures.push(error));
  await persistor.restored;
  await persistor.flush();
  expect(failures).toEqual([]);
  return store.getState();
};

const versions = Array.from({ length: ROOT_VERSION + 1 }, (_, version) => version - 1);

it("a state of any earlier version arrives with what the citizen had chosen", async () => {
  for (const version of versions) {
    const state = await launch({
      root: entry(
        {
          persistedPreferences: { preferredLanguage: "de", isFingerprintEnabled: true },
          onboarding: { isFingerprintAcknowledged: true }
        },
        version
      )
    });
    expect([version, state.persistedPreferences.preferredLanguage]).toEqual([version, "de"]);
    expect(state.persistedPreferences.isFingerprintEnabled).toBe(true);
    expect(state.onboarding.isFingerprintAcknowledged).toBe(true);
  }
});

it("an empty one, or one that lacks most, is as good as new", async () => {
  const fresh = await launch({});
  for (const version of versions) {
    const { lollipop, installation, ...state } = await launch({ root: entry({}, version) });
    expect(Object.keys(state).sort()).toEqual(
      Object.keys(fresh)
        .filter(name => name !== "lollipop" && name !== "installation")
        .sort()
    );
    expect(lollipop.keyTag).toEqual(O.none);
    expect(installation.appVersionHistory).toEqual([]);
  }
});

it("what a branch has stored itself wins over what an older root entry held of it", async () => {
  const state = await launch({
    root: entry({ lollipop: { keyTag: "old" }, debug: { isDebugModeEnabled: false } }, 21),
    lollipop: entry({ keyTag: { _tag: "Some", value: "own" } }, 1)
  });
  expect(state.lollipop.keyTag).toEqual(O.some("own"));
  const migrated = await launch({ root: entry({ lollipop: { keyTag: "old" } }, 21) });
  expect(migrated.lollipop.keyTag).toEqual(O.some("old"));
});
