import { type Action, configureStore, Tuple } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { cardReader, cardReaderState } from "@/platform/cardReader";
import { resetPhone } from "@/platform/simulated/phone";
import { watchCieAuthenticationSaga } from "@/session/saga/cie";
import { cieReducer } from "@/session/store/cie";
import { nfcIsEnabled } from "@/session/store/cieActions";

jest.mock("@/app/status/store/backendStatus", () => ({ backendStatusSelector: () => undefined }));

const start = () => {
  const answers: Array<unknown> = [];
  const sagas = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: ReturnType<typeof cieReducer> | undefined, action: Action) => {
      if (nfcIsEnabled.success.match(action)) {
        answers.push(action.payload);
      }
      return cieReducer(state, action);
    },
    middleware: () => new Tuple(sagas)
  });
  const login = sagas.run(watchCieAuthenticationSaga);
  return { store, answers, login };
};

beforeEach(() => {
  jest.useFakeTimers();
});

afterEach(async () => {
  jest.restoreAllMocks();
  jest.useRealTimers();
  await resetPhone();
});

it("finds out what the phone can do, and keeps what is known when a later question fails", async () => {
  cardReaderState.update(state => ({ ...state, isSystemSupported: false }));
  const { store, login } = start();
  await jest.advanceTimersByTimeAsync(0);
  expect(store.getState()).toMatchObject({
    isCieSupported: { kind: "PotSome", value: false },
    hasApiLevelSupport: { kind: "PotSome", value: false },
    hasNFCFeature: { kind: "PotSome", value: true },
    isNfcEnabled: { kind: "PotNone" }
  });

  store.dispatch(nfcIsEnabled.request());
  await jest.advanceTimersByTimeAsync(0);
  jest.spyOn(cardReader, "isNFCEnabled").mockRejectedValue("no answer");
  store.dispatch(nfcIsEnabled.request());
  await jest.advanceTimersByTimeAsync(0);
  expect(store.getState().isNfcEnabled).toEqual({
    kind: "PotSomeError",
    value: true,
    error: new Error("no answer")
  });
  login.cancel();
});

it("asks for NFC every 1500 ms until it is on; a new request asks at once", async () => {
  cardReaderState.update(state => ({ ...state, isNfcEnabled: false }));
  const { store, answers, login } = start();
  store.dispatch(nfcIsEnabled.request());
  await jest.advanceTimersByTimeAsync(1499);
  expect(answers).toEqual([false]);
  await jest.advanceTimersByTimeAsync(1);
  expect(answers).toEqual([false, false]);

  store.dispatch(nfcIsEnabled.request());
  await jest.advanceTimersByTimeAsync(0);
  expect(answers).toHaveLength(3);

  cardReaderState.update(state => ({ ...state, isNfcEnabled: true }));
  await jest.advanceTimersByTimeAsync(10_000);
  expect(answers).toEqual([false, false, false, true]);
  login.cancel();
});
