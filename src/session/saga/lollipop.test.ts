import { combineReducers, configureStore, Tuple } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import createSagaMiddleware from "redux-saga";
import { PublicSession } from "@/api/backend/session";
import type { StoredRecord } from "@/app/store/persistence";
import { assertionRefOf } from "@/core/signing/keyInfo";
import { keyStore, keyStoreState } from "@/platform/keyStore";
import { resetPhone } from "@/platform/simulated/phone";
import {
  checkLollipopSessionAssertionAndInvalidateIfNeeded,
  checkPublicKeyAndBlockIfNeeded,
  deleteCurrentLollipopKeyAndGenerateNewKeyTag,
  generateLollipopKeySaga,
  getKeyInfo
} from "@/session/saga/lollipop";
import { lollipopPersistConfig, lollipopReducer } from "@/session/store/lollipop";
import { lollipopKeyTagSave } from "@/session/store/lollipopActions";

const mockRestart = jest.fn();
jest.mock("@/session/saga/sessionExpired", () => ({
  restartCleanApplication: () => mockRestart()
}));

const start = () => {
  const sagas = createSagaMiddleware();
  const store = configureStore({
    reducer: combineReducers({
      lollipop: lollipopReducer,
      persistedPreferences: () => ({ isMixpanelEnabled: null }),
      leftSessions: () => ({ sessions: [] })
    }),
    middleware: () => new Tuple(sagas)
  });
  const startup = async () => {
    await sagas.run(generateLollipopKeySaga).toPromise();
    return sagas.run(checkPublicKeyAndBlockIfNeeded).toPromise();
  };
  const keyInfo = () => sagas.run(getKeyInfo).toPromise();
  return { store, run: sagas.run, startup, keyInfo, state: () => store.getState().lollipop };
};

beforeEach(resetPhone);

it("keeps one key over launches, and makes another only when the phone has lost it", async () => {
  const first = start();
  // the key store may be busy at first, here and below
  jest.spyOn(keyStore, "generate").mockRejectedValueOnce(new Error("Busy"));
  expect(await first.startup()).toBe(false);
  const made = await first.keyInfo();
  const keyTag = made.keyTag ?? "";
  expect(made.publicKey).toEqual(await keyStore.getPublicKey(keyTag));

  const relaunch = start();
  relaunch.store.dispatch(lollipopKeyTagSave({ keyTag }));
  jest.spyOn(keyStore, "getPublicKey").mockRejectedValueOnce(new Error("Busy"));
  await relaunch.startup();
  expect(await relaunch.keyInfo()).toEqual(made);

  await keyStore.deleteKey(keyTag);
  await relaunch.startup();
  const renewed = await relaunch.keyInfo();
  expect(renewed.keyTag).toBe(keyTag);
  expect(renewed.publicKeyThumbprint).not.toBe(made.publicKeyThumbprint);
});

it("a phone whose key store fails isn't supported, but keeps its tag for the next launch", async () => {
  keyStoreState.update(state => ({ ...state, isWorking: false }));
  const { startup, state, keyInfo } = start();
  expect(await startup()).toBe(true);
  expect(state()).toMatchObject({ supportedDevice: false, publicKey: O.none });
  expect(O.isSome(state().keyTag)).toBe(true);
  expect(await keyInfo()).toEqual({});
});

it("nothing of the key outlives a logout", async () => {
  const { startup, run, keyInfo } = start();
  await startup();
  const { keyTag = "" } = await keyInfo();
  await run(deleteCurrentLollipopKeyAndGenerateNewKeyTag).toPromise();
  await expect(keyStore.getPublicKey(keyTag)).rejects.toThrow();
  expect(await keyInfo()).toEqual({});
  await startup();
  expect((await keyInfo()).keyTag).not.toBe(keyTag);
});

describe("a session", () => {
  afterEach(() => {
    jest.useRealTimers();
  });

  it.each([
    ["of this key goes on", (ref: string) => ref, true],
    ["of another key ends", () => "sha256-other", false],
    ["of another spelling ends", (ref: string) => ref.toLowerCase(), false],
    ["of no key ends", () => undefined, false]
  ])("%s", async (_, change, isAccepted) => {
    const publicKey = await keyStore.generate("device");
    jest.useFakeTimers();
    mockRestart.mockClear();
    const outcome = start()
      .run(
        checkLollipopSessionAssertionAndInvalidateIfNeeded,
        O.some(publicKey),
        O.fromEither(
          PublicSession.decode({ lollipopAssertionRef: change(assertionRefOf(publicKey)) })
        )
      )
      .toPromise();
    await jest.advanceTimersByTimeAsync(999);
    expect(mockRestart).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(await outcome).toBe(isAccepted);
    expect(mockRestart).toHaveBeenCalledTimes(isAccepted ? 0 : 1);
  });
});

it.each([
  ["a plain text", -1, "tag", O.some("tag")],
  ["nothing", -1, null, O.none],
  ["a value inside another", 0, O.some(O.some("tag")), O.some("tag")],
  ["none inside another", 0, O.some(O.none), O.none],
  ["a value", 0, O.some("tag"), O.some("tag")]
])("reads the tag of an older install: %s", (_, from, keyTag, expected) => {
  const { migrations = {} } = lollipopPersistConfig;
  const migrated = [0, 1]
    .filter(version => version > from)
    .reduce<StoredRecord>((stored, version) => migrations[version]?.(stored) ?? stored, { keyTag });
  expect(migrated).toEqual({ keyTag: expected });
});
