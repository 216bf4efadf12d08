/** Counts failures in a row of requests that the citizen can repeat quickly, to space them out. */
import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { computedProp } from "@/core/collections";

interface Failures {
  readonly lastUpdate: Date;
  readonly attempts: number;
}
/** by the type of the failure action */
export type BackoffErrorState = Readonly<Partial<Record<string, Failures>>>;
export const backoffErrorInitialState: BackoffErrorState = {};

export const backoffConfig = { maxAttempts: 4, base: 2, mul: 1000 };

export const failureActionTypes: ReadonlyArray<string> = [
  "WALLET_ADD_CREDITCARD_FAILURE",
  "FETCH_TRANSACTIONS_FAILURE",
  "WALLETS_LOAD_FAILURE",
  "PAYMENT_ID_POLLING_FAILURE",
  "PAYMENT_CHECK_FAILURE",
  "PAYMENT_DELETE_PAYMENT_FAILURE",
  "EUCOVIDCERT_FAILURE"
];
/** each ends the count of the failure at the same position */
export const successActionTypes: ReadonlyArray<string> = [
  "WALLET_ADD_CREDITCARD_SUCCESS",
  "FETCH_TRANSACTIONS_SUCCESS",
  "WALLETS_LOAD_SUCCESS",
  "PAYMENT_ID_POLLING_SUCCESS",
  "PAYMENT_CHECK_SUCCESS",
  "PAYMENT_DELETE_PAYMENT_SUCCESS",
  "EUCOVIDCERT_SUCCESS"
];

/** what the app tries by itself is spaced out already, and doesn't count */
type Outcome = Action & { readonly meta?: { readonly isSilent?: boolean } };

export const backoffErrorReducer = (
  state: BackoffErrorState = backoffErrorInitialState,
  { type, meta }: Outcome
): BackoffErrorState => {
  if (failureActionTypes.includes(type) && !meta?.isSilent) {
    const attempts = Math.min((state[type]?.attempts ?? 0) + 1, backoffConfig.maxAttempts);
    return { ...state, ...computedProp(type, { lastUpdate: new Date(), attempts }) };
  }
  const failureType = failureActionTypes[successActionTypes.indexOf(type)];
  if (failureType !== undefined && state[failureType] !== undefined) {
    const { [failureType]: _, ...others } = state;
    return others;
  }
  return state;
};

/** Milliseconds to wait before the request that failed with this action is sent again. */
export const backOffWaitingTime =
  ({ backoffError }: Pick<GlobalState, "backoffError">) =>
  ({ type }: { readonly type: string }): number => {
    const failures = backoffError[type];
    if (failures === undefined) {
      return 0;
    }
    const wait = backoffConfig.base ** failures.attempts * backoffConfig.mul;
    return Date.now() - failures.lastUpdate.getTime() < wait ? wait : 0;
  };
