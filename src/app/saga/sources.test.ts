import { type Action, configureStore, Tuple } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { watchSources } from "@/app/saga/sources";
import { applicationChangeState } from "@/app/store/applicationActions";
import { createSource, sourceHidden, sourceShown } from "@/app/store/sources";
import { asyncAction } from "@/core/actions";
import { changeSettings, moveAppTo } from "@/platform/simulated/phone";
import { identificationReducer } from "@/session/store/identification";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";

const load = asyncAction("RECEIPTS")<void, string, Error>();
const paid = { type: "PAID", match: ({ type }: Action) => type === "PAID" };
const receipts = createSource(load, { changedBy: [paid] });

const open = () => {
  const workers = createSagaMiddleware();
  const asked: Array<Action> = [];
  const store = configureStore({
    reducer: {
      identification: identificationReducer,
      asked: (_: null | undefined = null, action: Action) => {
        if (load.request.match(action)) {
          asked.push(action);
        }
        return null;
      }
    },
    middleware: () => new Tuple(workers)
  });
  workers.run(watchSources);
  return {
    dispatch: store.dispatch,
    /** how often it was asked for since the last look */
    asks: () => asked.splice(0).length,
    show: () => store.dispatch(sourceShown(receipts)),
    hide: () => store.dispatch(sourceHidden(receipts)),
    comeBack: () => {
      store.dispatch(sourceHidden(receipts));
      store.dispatch(sourceShown(receipts));
    }
  };
};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
const reconnect = () => {
  changeSettings({ isOnline: false });
  changeSettings({ isOnline: true });
};

it("asks once for all who show it, and again when an answer is a minute old", async () => {
  const { dispatch, asks, show, comeBack } = open();
  show();
  show();
  comeBack();
  expect(asks()).toBe(1);
  dispatch(load.success("one"));
  await wait(59);
  comeBack();
  expect(asks()).toBe(0);
  await wait(1);
  comeBack();
  expect(asks()).toBe(1);
  // an answer that never comes
  await wait(60);
  comeBack();
  expect(asks()).toBe(1);
  dispatch(load.success("two"));
  jest.setSystemTime(0);
  comeBack();
  expect(asks()).toBe(1);
});

it("tries what fails a few times more, ten seconds apart, after each return of citizen or network", async () => {
  const { dispatch, asks, show, comeBack } = open();
  /** how often it is asked for while each request is refused */
  const refusedFor = async (seconds: number) => {
    let count = 0;
    for (let second = 0; second < seconds; second++) {
      await wait(1);
      const asked = asks();
      count += asked;
      if (asked > 0) {
        dispatch(load.failure(new Error("refused")));
      }
    }
    return count;
  };
  show();
  expect(await refusedFor(9)).toBe(1);
  comeBack();
  expect(await refusedFor(1)).toBe(0);
  expect(await refusedFor(60)).toBe(3);
  comeBack();
  expect(await refusedFor(60)).toBe(3);
  // under way when the network comes back
  dispatch(load.request());
  reconnect();
  expect(await refusedFor(60)).toBe(4);
});

it("asks at once for what a lost network has kept, however it flickers, and for nothing else", async () => {
  const { dispatch, asks, show } = open();
  show();
  changeSettings({ isOnline: false });
  dispatch(load.failure(new Error("offline")));
  await wait(60);
  expect(asks()).toBe(1);
  changeSettings({ isOnline: true });
  expect(asks()).toBe(1);
  dispatch(load.failure(new Error("refused")));
  for (let flicker = 0; flicker < 15; flicker++) {
    await wait(0.5);
    reconnect();
  }
  expect(asks()).toBe(0);
  moveAppTo("background");
  await wait(60);
  reconnect();
  expect(asks()).toBe(0);
  moveAppTo("active");
  dispatch(applicationChangeState("active"));
  await wait(0);
  expect(asks()).toBe(1);
  dispatch(load.success("one"));
  reconnect();
  expect(asks()).toBe(0);
});

it("asks at once for what was changed in front, and on the return for the rest", async () => {
  const { dispatch, asks, show, hide } = open();
  show();
  // the answer under way doesn't know of it
  dispatch({ type: "PAID" });
  expect(asks()).toBe(1);
  dispatch(load.success("before"));
  expect(asks()).toBe(1);
  dispatch(load.success("after"));
  dispatch({ type: "PAID" });
  expect(asks()).toBe(1);
  dispatch(load.success("after"));
  hide();
  dispatch({ type: "PAID" });
  expect(asks()).toBe(0);
  show();
  expect(asks()).toBe(1);
});

it("asks after a return to the app, once that is unlocked, and only for what is in front", async () => {
  const { dispatch, asks, show, hide } = open();
  show();
  dispatch(load.success("one"));
  await wait(61);
  asks();
  dispatch(applicationChangeState("background"));
  await wait(0);
  expect(asks()).toBe(0);
  // another worker hears of the same return, and asks for the unlock
  dispatch(applicationChangeState("active"));
  dispatch(identificationRequest());
  await wait(0);
  expect(asks()).toBe(0);
  dispatch(identificationSuccess({ isBiometric: false }));
  await wait(0);
  expect(asks()).toBe(1);
  dispatch(load.success("two"));
  hide();
  await wait(61);
  dispatch(applicationChangeState("active"));
  await wait(0);
  expect(asks()).toBe(0);
});
