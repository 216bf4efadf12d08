import { type Action, combineReducers, configureStore, Tuple } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import createSagaMiddleware from "redux-saga";
import { paymentDeletePayment } from "@/features/paymentManager/store/paymentsActions";
import { secureStorage, secureStorageFaults } from "@/platform/secureStorage";
import { resetPhone } from "@/platform/simulated/phone";
import { getPin, setPin } from "@/session/pin";
import {
  startAndReturnIdentificationResult,
  watchIdentification
} from "@/session/saga/identification";
import { authenticationReducer } from "@/session/store/authentication";
import { loginSuccess, sessionExpired } from "@/session/store/authenticationActions";
import { identificationReducer } from "@/session/store/identification";
import {
  identificationCancel,
  identificationFailure,
  identificationForceLogout,
  identificationPinReset,
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";

const mockOpenPendingMessage = jest.fn();
jest.mock("@/features/notifications/saga/pendingMessage", () => ({
  handlePendingMessageStateIfAllowed: () => mockOpenPendingMessage()
}));
let mockIsFastLoginOn = true;
jest.mock("@/session/store/fastLogin", () => ({
  isFastLoginEnabledSelector: () => mockIsFastLoginOn
}));

const PIN = "123456";
const idp = { id: "posteid", name: "Poste ID", logo: "", profileUrl: "" };
const LOCKED = { code: "LOCKED", message: "The storage is closed" };
const SUCCESS = identificationSuccess({ isBiometric: false });
const START = "START_APPLICATION_INITIALIZATION";
const UNGUARDED = ["SESSION_INVALID", "IDENTIFICATION_RESET", START];
const LOGIN = ["SESSION_INVALID", "STARTUP_LOAD_SUCCESS"];
const ENDED = [...LOGIN, "IDENTIFICATION_RESET", START];
/** How the storage takes the session's end. */
let mockSaved: () => Promise<void>;

const settle = () => jest.advanceTimersByTimeAsync(0);

const start = async (payment = "UNSTARTED") => {
  const types: Array<string> = [];
  const sagas = createSagaMiddleware({ context: { saved: () => mockSaved() } });
  const store = configureStore({
    reducer: combineReducers({
      authentication: authenticationReducer,
      identification: identificationReducer,
      payments: () => ({ current: { kind: payment } })
    }),
    preloadedState: {
      authentication: { kind: "LoggedInWithoutSessionInfo", idp, sessionToken: "token" }
    },
    middleware: () =>
      new Tuple(
        () => (next: (action: unknown) => unknown) => (action: unknown) => {
          types.push((action as Action).type); // only actions are dispatched here
          return next(action);
        },
        sagas
      )
  });
  sagas.run(watchIdentification);
  const dispatch = async (action: Action) => {
    store.dispatch(action);
    await settle();
  };
  return {
    types,
    dispatch,
    run: sagas.run,
    progress: () => store.getState().identification.progress,
    fail: () => store.getState().identification.fail
  };
};

beforeEach(async () => {
  jest.useFakeTimers();
  mockOpenPendingMessage.mockClear();
  mockIsFastLoginOn = true;
  mockSaved = async () => undefined;
  await resetPhone();
  secureStorageFaults.set({});
  await setPin(PIN);
});
afterEach(() => {
  jest.useRealTimers();
});

it.each([true, false])("a right code unlocks (fast login: %s)", async isFastLoginOn => {
  mockIsFastLoginOn = isFastLoginOn;
  const { dispatch, types, progress } = await start();
  await dispatch(identificationRequest());
  expect(progress()).toMatchObject({ kind: "started", isValidatingTask: false });
  await dispatch(SUCCESS);
  expect(mockOpenPendingMessage).toHaveBeenCalledTimes(1);
  expect(types.includes("CHECK_CURRENT_SESSION_REQUEST")).toBe(!isFastLoginOn);
});

it("a plain unlock never completes a confirmation that waits", async () => {
  const { dispatch, types, run } = await start();
  const onCancel = jest.fn();
  await dispatch(
    identificationRequest({
      isValidatingTask: true,
      identificationCancelData: { label: "", onCancel }
    })
  );
  await dispatch(identificationRequest());
  expect(onCancel).toHaveBeenCalledTimes(1);
  await dispatch(SUCCESS);
  const cancelled = types.indexOf("IDENTIFICATION_CANCEL");
  expect(cancelled).toBeGreaterThan(0);
  expect(cancelled).toBeLessThan(types.lastIndexOf("IDENTIFICATION_START"));

  await dispatch(identificationRequest({ isValidatingTask: true }));
  const unlock = run(startAndReturnIdentificationResult, PIN).toPromise();
  expect(types.slice(-2)).toEqual(["IDENTIFICATION_CANCEL", "IDENTIFICATION_START"]);
  await dispatch(SUCCESS);
  expect(await unlock).toBe("success");
});

it("a code that is typed to get in confirms nothing that is asked for meanwhile", async () => {
  const { dispatch, progress, run } = await start();
  const onSuccess = jest.fn();
  const onCancel = jest.fn();
  const confirmation = identificationRequest({
    isValidatingTask: true,
    identificationSuccessData: { onSuccess },
    identificationCancelData: { label: "", onCancel }
  });
  const unlocks = [
    () => dispatch(identificationRequest()),
    async () => void run(startAndReturnIdentificationResult, PIN)
  ];
  for (const unlock of unlocks) {
    onCancel.mockClear();
    await unlock();
    await dispatch(confirmation);
    expect(progress()).toMatchObject({ kind: "started", isValidatingTask: false });
    expect(onCancel).toHaveBeenCalledTimes(1);
    await dispatch(SUCCESS);
  }
  expect(mockOpenPendingMessage).toHaveBeenCalledTimes(1);

  await dispatch(confirmation);
  expect(progress()).toMatchObject({ kind: "started", identificationSuccessData: { onSuccess } });
  onCancel.mockClear();
  await dispatch(identificationCancel());
  expect(progress()).toEqual({ kind: "unidentified" });
  expect(onCancel).toHaveBeenCalledTimes(1);
});

it("the last wrong code ends the session and takes the unlock code with it", async () => {
  const { dispatch, types } = await start();
  await dispatch(identificationRequest());
  await dispatch(identificationForceLogout());
  expect(types.slice(-4)).toEqual(ENDED);
  expect(await getPin()).toEqual(O.none);
});

describe("a forgotten code", () => {
  it("is deleted with the session, whether or not the payment under way can be given up", async () => {
    for (const isAnswered of [true, false]) {
      await setPin(PIN);
      const { dispatch, types } = await start("ACTIVATED");
      await dispatch(identificationRequest());
      await dispatch(identificationPinReset());
      expect(types.at(-1)).toBe("PAYMENT_RUN_DELETE_ACTIVE_PAYMENT_SAGA");
      if (isAnswered) {
        await dispatch(paymentDeletePayment.failure(new Error("refused")));
      } else {
        await jest.advanceTimersByTimeAsync(3000);
      }
      expect(types.slice(-4)).toEqual(ENDED);
      expect(await getPin()).toEqual(O.none);
    }
  });

  it("ends the session even if the storage won't delete it", async () => {
    const { dispatch, types } = await start();
    await dispatch(identificationRequest());
    secureStorageFaults.set({ remove: LOCKED });
    await dispatch(identificationPinReset());
    await jest.advanceTimersByTimeAsync(1000);
    expect(types.slice(-3)).toEqual([...LOGIN, START]);
  });
});

it.each([
  ["a forgotten code", identificationPinReset],
  ["after the last wrong one the code", identificationForceLogout]
])("%s stays, without new tries, while the storage still holds the session", async (_, answer) => {
  const { dispatch, types, fail } = await start();
  await dispatch(identificationRequest());
  await dispatch(identificationFailure());
  mockSaved = () => new Promise(() => undefined);
  await dispatch(answer());
  expect(types.slice(-2)).toEqual(LOGIN);
  await jest.advanceTimersByTimeAsync(3000);
  expect(types.slice(-3)).toEqual([...LOGIN, START]);
  expect(await getPin()).toEqual(O.some(PIN));
  expect(fail()).toMatchObject({ remainingAttempts: 7 });
});

describe("a code that can't be read", () => {
  it("is read again", async () => {
    const { dispatch, progress } = await start();
    secureStorageFaults.set({ read: LOCKED });
    await dispatch(identificationRequest());
    await jest.advanceTimersByTimeAsync(20_000);
    secureStorageFaults.set({});
    await jest.advanceTimersByTimeAsync(1000);
    expect(progress().kind).toBe("started");
  });

  it("opens no prompt over the login when the session ended meanwhile", async () => {
    const { dispatch, progress } = await start();
    secureStorageFaults.set({ read: LOCKED });
    await dispatch(identificationRequest());
    secureStorageFaults.set({});
    await dispatch(sessionExpired());
    await jest.advanceTimersByTimeAsync(1000);
    expect(progress().kind).toBe("unidentified");
  });

  it("ends the session in the end, and the next request is served again", async () => {
    const { dispatch, types, progress } = await start();
    secureStorageFaults.set({ read: LOCKED });
    await dispatch(identificationRequest());
    await jest.advanceTimersByTimeAsync(30_000);
    expect(types).toEqual(["IDENTIFICATION_REQUEST", ...UNGUARDED]);
    secureStorageFaults.set({});
    await dispatch(loginSuccess({ token: "next", idp: idp.id }));
    await dispatch(identificationRequest());
    expect(progress().kind).toBe("started");
  });
});

it.each([
  ["12345", true],
  ["1234", false],
  ["1234567", false],
  ["12a45", false],
  ["", false]
])("the stored text %j counts as a code: %s", async (text, isCode) => {
  await secureStorage.store("PIN", text);
  expect(await getPin()).toEqual(isCode ? O.some(text) : O.none);
  const { dispatch, progress } = await start();
  await dispatch(identificationRequest());
  expect(progress().kind).toBe(isCode ? "started" : "unidentified");
});
