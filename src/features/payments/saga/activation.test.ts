import { type Action, configureStore, Tuple } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { rootReducer } from "@/app/root/reducer";
import type { NewTransactionResponse } from "@/features/payments/api/checkout/records";
import {
  paymentsCreateTransactionAction,
  paymentsGetPaymentTransactionInfoAction
} from "@/features/payments/store/checkoutActions";
import { waitForActivation } from "./activation";

const { request, success, failure } = paymentsGetPaymentTransactionInfoAction;
const transaction = (status: NewTransactionResponse["status"]): NewTransactionResponse => ({
  transactionId: "t",
  payments: [],
  status
});

const start = () => {
  const actions: Array<Action> = [];
  const workers = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: ReturnType<typeof rootReducer> | undefined, action: Action) => {
      actions.push(action);
      return rootReducer(state, action);
    },
    middleware: () => new Tuple(workers)
  });
  store.dispatch(paymentsCreateTransactionAction.success(transaction("ACTIVATION_REQUESTED")));
  workers.run(waitForActivation);
  return {
    count: (type: string) => actions.filter(action => action.type === type).length,
    answer: (status: NewTransactionResponse["status"]) =>
      store.dispatch(success(transaction(status)))
  };
};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

it("reads four times with ever longer pauses, and then gives up", async () => {
  const { count, answer } = start();
  for (const [reads, pause] of [250, 500, 1000, 2000].entries()) {
    await jest.advanceTimersByTimeAsync(pause - 1);
    expect(count(request.type)).toBe(reads);
    await jest.advanceTimersByTimeAsync(1);
    expect(count(request.type)).toBe(reads + 1);
    expect(count(failure.type)).toBe(0);
    answer("ACTIVATION_REQUESTED");
  }
  expect(count(failure.type)).toBe(1);
});

it("asks no more about an activated transaction", async () => {
  const { count, answer } = start();
  await jest.advanceTimersByTimeAsync(250);
  answer("ACTIVATED");
  await jest.runAllTimersAsync();
  expect([count(request.type), count(failure.type)]).toEqual([1, 0]);
});
