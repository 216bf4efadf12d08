/** What the payment manager keeps of a citizen: saved payment methods and past payments. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { fromConfig } from "@/app/status/store/backendStatus";
import {
  DateISO8601Transform,
  keyValueStorage,
  type PersistConfig,
  PotTransform
} from "@/app/store/persistence";
import * as pot from "@/core/pot";
import { clearCache } from "@/features/profile/store/profileActions";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";
import { type LookUpState, lookUpReducer } from "./lookUp";
import { type TransactionsState, transactionsReducer } from "./transactions";

export interface WalletsState {
  readonly walletById: pot.Pot<Readonly<Record<string, unknown>>, Error>;
}
export interface PaymentManagerWalletState {
  readonly wallets: WalletsState;
  readonly transactions: TransactionsState;
  readonly lookUp: LookUpState;
}

export const WALLETS_INITIAL_STATE: WalletsState = { walletById: pot.none };

const empty = () => WALLETS_INITIAL_STATE;

/** What is stored follows: an expired session leaves no payment method on the phone. */
const walletsReducer = createReducer(WALLETS_INITIAL_STATE, builder =>
  builder.addCase(sessionExpired, empty).addCase(sessionInvalid, empty).addCase(clearCache, empty)
);

export const paymentManagerWalletReducer = combineReducers({
  wallets: walletsReducer,
  transactions: transactionsReducer,
  lookUp: lookUpReducer
});

export const walletsPersistConfig: PersistConfig = {
  path: ["wallet", "wallets"],
  key: "wallets",
  storage: keyValueStorage,
  whitelist: ["walletById"],
  transforms: [DateISO8601Transform, PotTransform]
};

export const isPaypalEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ paypal }) => paypal.enabled) ?? false;
const noBancomatPay = { display: false, onboarding: false, payment: false };
export const bancomatPayConfigSelector = (state: GlobalState) =>
  fromConfig(state, ({ bancomatPay }) => bancomatPay) ?? noBancomatPay;
