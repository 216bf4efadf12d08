import type { Action } from "@reduxjs/toolkit";
import { right } from "fp-ts/Either";
import { runSaga, stdChannel } from "redux-saga";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import {
  paymentCompletedSuccess,
  paymentDeletePayment,
  paymentFoundClosed,
  paymentIdPolling,
  paymentVerifica
} from "@/features/paymentManager/store/paymentsActions";
import type { Session } from "@/session/session";
import { sessionExpired } from "@/session/store/authenticationActions";
import { paymentsDeleteUncompletedSaga, watchDeletions } from "./givingUp";
import type { PaymentManager } from "./outcome";

const notice = (digit: number) => {
  const rptId = RptIdFromString.decode(`9000000001930200000000000000${digit}`);
  return (rptId as { readonly right: RptId }).right;
};
const pay = (digit: number) => [
  paymentVerifica.request({ rptId: notice(digit), startOrigin: "message", lookUpId: undefined }),
  paymentIdPolling.success(`payment ${digit}`)
];

it.each<[string, ReadonlyArray<Action>, ReadonlyArray<string>]>([
  ["is about to be confirmed", [], []],
  ["was under way in a session that has ended", [sessionExpired()], ["payment 1"]],
  ["was left for another one", pay(2), ["payment 1"]],
  ["is paid", [paymentCompletedSuccess({ kind: "COMPLETED", rptId: notice(1) })], []],
  ["is deleted already", [paymentFoundClosed("payment 1"), ...pay(2)], []]
])("of payments that %s these are deleted", (_, since, deleted) => {
  const state = [...pay(1), ...since].reduce<GlobalState | undefined>(rootReducer, undefined);
  const asked: Array<string> = [];
  const dispatch = (action: Action) =>
    paymentDeletePayment.request.match(action) && asked.push(action.payload.paymentId);
  runSaga({ dispatch, getState: () => state }, paymentsDeleteUncompletedSaga);
  expect(asked).toEqual(deleted);
});

it("the citizen's own deletion lets no older one go first, and each is done once, whatever it is called", async () => {
  let state = [1, 2, 3, 4].flatMap(pay).reduce<GlobalState | undefined>(rootReducer, undefined);
  const asked: Array<string> = [];
  const statuses = [200, 204, 404, 500];
  const paymentManager = {
    client: {
      deletePayment: async ({ id }: { readonly id: string }) => {
        asked.push(id);
        return right({ status: statuses[asked.length - 1], value: undefined });
      }
    },
    manager: { withRefresh: (ask: (token: string) => unknown) => () => ask("token") }
  } as unknown as PaymentManager;
  const channel = stdChannel<Action>();
  const dispatch = (action: Action) => {
    state = rootReducer(state, action);
    channel.put(action);
  };
  const worker = runSaga(
    { channel, dispatch, getState: () => state },
    watchDeletions,
    {} as Session,
    paymentManager
  );
  const ask = (digit: number, isLeft: boolean) =>
    dispatch(paymentDeletePayment.request({ paymentId: `payment ${digit}`, isLeft }));
  for (const left of [1, 2, 3, 2]) {
    ask(left, true);
  }
  ask(4, false);
  while (asked.length < 4) {
    await new Promise(setImmediate);
  }
  await new Promise(setImmediate);
  worker.cancel();
  expect(asked).toEqual([1, 4, 2, 3].map(digit => `payment ${digit}`));
  expect(state?.payments.open).toEqual([{ rptId: notice(3), idPayment: "payment 3" }]);
});

it("of payments that nobody can delete the last few are remembered", () => {
  const state = [1, 2, 3, 4, 5, 6, 7]
    .flatMap(pay)
    .reduce<GlobalState | undefined>(rootReducer, undefined);
  expect(state?.payments.open.map(({ idPayment }) => idPayment)).toEqual(
    [3, 4, 5, 6, 7].map(digit => `payment ${digit}`)
  );
});
