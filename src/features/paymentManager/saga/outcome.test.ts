import { runSaga } from "redux-saga";
import { rootReducer } from "@/app/root/reducer";
import { DeferredPromise } from "@/core/deferred";
import { NothingDoneError } from "@/core/http/fetch";
import { outcomeOf, type PaymentManager } from "./outcome";

const mockSession = { token: "former" };
jest.mock("@/session/store/authentication", () => ({
  ...jest.requireActual("@/session/store/authentication"),
  sessionTokenSelector: () => mockSession.token
}));
jest.mock("@/session/saga/refreshApiCall", () => ({
  checkAndRenewSession: () => {
    mockSession.token += " renewed";
    return [];
  }
}));

it.each([
  ["what nobody awaits any more isn't done after a login", false, 0],
  ["what insists is", true, 1]
])("%s", async (_, insists, times) => {
  const { e1: token, e2: bringToken } = DeferredPromise<string>();
  const ends: Array<Promise<unknown>> = [];
  const withRefresh = (ask: (token: string) => Promise<unknown>) => async () => {
    ends.push(ends.length === 0 ? Promise.reject(new NothingDoneError("")) : token.then(ask));
    return ends.at(-1);
  };
  const ask = jest.fn(async () => ({}) as never);
  const state = rootReducer(undefined, { type: "" });
  const task = runSaga(
    { getState: () => state, dispatch: jest.fn() },
    outcomeOf<never>,
    { manager: { withRefresh } } as unknown as PaymentManager,
    ask,
    { answers: {}, failure: () => ({ type: "" }), insists }
  );
  await ends[0]?.catch(() => undefined);
  await new Promise(setImmediate);
  expect(ends).toHaveLength(2);
  task.cancel();
  bringToken("token");
  await Promise.allSettled(ends);
  expect(ask).toHaveBeenCalledTimes(times);
});
