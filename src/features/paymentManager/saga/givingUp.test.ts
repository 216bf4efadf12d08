import type { Action } from "@reduxjs/toolkit";
import { runSaga } from "redux-saga";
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
import { sessionExpired } from "@/session/store/authenticationActions";
import { paymentsDeleteUncompletedSaga } from "./givingUp";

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
