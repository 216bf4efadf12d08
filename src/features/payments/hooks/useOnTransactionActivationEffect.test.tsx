import { type Action, configureStore } from "@reduxjs/toolkit";
import { act, renderHook } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import type { NewTransactionResponse } from "@/features/payments/api/checkout/records";
import {
  paymentsCreateTransactionAction,
  paymentsGetPaymentTransactionInfoAction
} from "@/features/payments/store/checkoutActions";
import { useOnTransactionActivationEffect } from "./useOnTransactionActivationEffect";

const { request, success, failure } = paymentsGetPaymentTransactionInfoAction;
const transaction = (status: NewTransactionResponse["status"]): NewTransactionResponse => ({
  transactionId: "t",
  payments: [],
  status
});

const start = () => {
  const actions: Array<Action> = [];
  const store = configureStore({
    reducer: (state: ReturnType<typeof rootReducer> | undefined, action: Action) => {
      actions.push(action);
      return rootReducer(state, action);
    },
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  const onActivated = jest.fn();
  const { rerender } = renderHook(
    () => useOnTransactionActivationEffect(found => onActivated(found)),
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> }
  );
  const count = (type: string) => actions.filter(action => action.type === type).length;
  const answer = (status: NewTransactionResponse["status"]) =>
    act(() => store.dispatch(success(transaction(status))));
  act(() =>
    store.dispatch(paymentsCreateTransactionAction.success(transaction("ACTIVATION_REQUESTED")))
  );
  return { rerender, count, answer, onActivated };
};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

it("reads four times with ever longer pauses, which no redraw touches, and then gives up", () => {
  const { rerender, count, answer, onActivated } = start();
  for (const [reads, pause] of [250, 500, 1000, 2000].entries()) {
    act(() => jest.advanceTimersByTime(pause - 1));
    rerender({});
    expect(count(request.type)).toBe(reads);
    act(() => jest.advanceTimersByTime(1));
    expect(count(request.type)).toBe(reads + 1);
    expect(count(failure.type)).toBe(0);
    answer("ACTIVATION_REQUESTED");
  }
  expect([count(failure.type), onActivated.mock.calls]).toEqual([1, []]);
});

it("acts once on an activated transaction", () => {
  const { count, answer, onActivated } = start();
  answer("ACTIVATED");
  answer("ACTIVATED");
  act(() => jest.runAllTimers());
  expect([count(request.type), onActivated.mock.calls]).toEqual([0, [[transaction("ACTIVATED")]]]);
});
