import { combineReducers, configureStore } from "@reduxjs/toolkit";
import { createPersistor, stateRestored } from "@/app/root/persistor";
import { createPinSuccess } from "@/features/onboarding/store/onboardingActions";
import { keyValueStore } from "@/platform/keyValueStore";
import { resetPhone } from "@/platform/simulated/phone";
import {
  type IdentificationState,
  identificationPersistConfig,
  identificationReducer,
  remainingLockMs
} from "./identification";
import {
  identificationCancel,
  identificationFailure,
  identificationHideLockModal,
  identificationPinReset,
  identificationRequest,
  identificationReset,
  identificationStart,
  identificationSuccess
} from "./identificationActions";

const NOW = Date.UTC(2025, 0, 1);
const STORED = "persist:identification";
const SECOND = 1000;

const launch = async () => {
  const reducer = combineReducers({ identification: identificationReducer });
  const store = configureStore({
    reducer: (state: { identification: IdentificationState } | undefined, action) =>
      stateRestored.match(action)
        ? (action.payload as typeof state & object)
        : reducer(state, action),
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  const persistor = createPersistor(store, [identificationPersistConfig]);
  await persistor.restored;
  return { dispatch: store.dispatch, fail: () => store.getState().identification.fail, store };
};

beforeEach(async () => {
  jest.useFakeTimers({ now: NOW });
  await resetPhone();
});
afterEach(() => {
  jest.useRealTimers();
});

it("counts wrong codes over cancelled prompts and killed apps, and makes the citizen wait longer", async () => {
  for (const [remainingAttempts, seconds] of [
    [7, 0],
    [6, 0],
    [5, 0],
    [4, 0],
    [3, 30],
    [2, 60],
    [1, 90],
    // never none: the last wrong code ends the session instead
    [1, 90]
  ] as const) {
    const { dispatch, fail } = await launch();
    dispatch(identificationStart("123456"));
    dispatch(identificationFailure());
    dispatch(identificationCancel());
    const expected = {
      remainingAttempts,
      timespanBetweenAttempts: seconds,
      nextLegalAttempt: new Date(NOW + seconds * SECOND),
      showLockModal: seconds > 0
    };
    expect(fail()).toEqual(expected);
    // no batch of writes has come up yet
    await Promise.resolve();
    await jest.advanceTimersByTimeAsync(0);
    expect((await launch()).fail()).toEqual(expected);
  }

  const { dispatch, fail } = await launch();
  dispatch(identificationHideLockModal());
  expect(fail()).toMatchObject({ remainingAttempts: 1, showLockModal: false });
  dispatch(identificationSuccess({ isBiometric: false }));
  await jest.advanceTimersByTimeAsync(0);
  expect((await launch()).fail()).toBeUndefined();
});

it("never shows the unlock code: not in the action, the state or what is stored", async () => {
  const { dispatch, store } = await launch();
  const start = dispatch(identificationStart("739146"));
  dispatch(identificationFailure());
  await jest.advanceTimersByTimeAsync(0);
  const { progress } = store.getState().identification;
  expect(JSON.stringify([start, store.getState()])).not.toContain("739146");
  expect(await keyValueStore.getItem(STORED)).not.toContain("started");
  expect(
    progress.kind === "started" && [progress.isPin("739146"), progress.isPin("739147")]
  ).toEqual([true, false]);
});

it.each([
  ["runs", 0, 60 * SECOND],
  ["is over", 61 * SECOND, 0],
  ["begins anew with a clock that was set back a day", -86_400 * SECOND, 60 * SECOND]
])("a wait of 60 seconds %s", (_, passed, expected) => {
  const fail = {
    remainingAttempts: 2,
    timespanBetweenAttempts: 60,
    nextLegalAttempt: new Date(NOW + 60 * SECOND),
    showLockModal: true
  };
  expect(remainingLockMs(fail, NOW + passed)).toBe(expected);
});

it.each([
  [3, 29, true],
  [3, 30, false],
  [4, 0, false]
])(
  "an older install's %i tries left, %i s after the wait: lock screen %s",
  async (remainingAttempts, seconds, showLockModal) => {
    const fail = {
      remainingAttempts,
      timespanBetweenAttempts: 30,
      nextLegalAttempt: new Date(NOW - seconds * SECOND)
    };
    await keyValueStore.setItem(STORED, JSON.stringify({ fail }));
    expect((await launch()).fail()).toEqual({ ...fail, showLockModal });
  }
);

it("a code that was given up stays so when the unlocking begins anew", () => {
  const givenUp = identificationReducer(undefined, identificationPinReset());
  expect(identificationReducer(givenUp, identificationReset()).isPinGivenUp).toBe(true);
});

it("a code that is chosen while the old one is asked for unlocks nothing", () => {
  const asked = identificationReducer(undefined, identificationRequest());
  expect(identificationReducer(asked, createPinSuccess())).toBe(asked);
});
