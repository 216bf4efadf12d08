/** The payment methods saved with the payment manager. */
import { createReducer } from "@reduxjs/toolkit";
import {
  DateISO8601Transform,
  keyValueStorage,
  type PersistConfig,
  PotTransform
} from "@/app/store/persistence";
import * as pot from "@/core/pot";
import { clearCache } from "@/features/profile/store/profileActions";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";

export interface WalletsState {
  readonly walletById: pot.Pot<Readonly<Record<string, unknown>>, Error>;
}
export interface PaymentManagerWalletState {
  readonly wallets: WalletsState;
}

export const WALLETS_INITIAL_STATE: WalletsState = { walletById: pot.none };

const initialState: PaymentManagerWalletState = { wallets: WALLETS_INITIAL_STATE };
const empty = () => initialState;

/** What is stored follows: an expired session leaves no payment method on the phone. */
export const paymentManagerWalletReducer = createReducer(initialState, builder =>
  builder.addCase(sessionExpired, empty).addCase(sessionInvalid, empty).addCase(clearCache, empty)
);

export const walletsPersistConfig: PersistConfig = {
  key: "wallets",
  storage: keyValueStorage,
  whitelist: ["walletById"],
  transforms: [DateISO8601Transform, PotTransform]
};
