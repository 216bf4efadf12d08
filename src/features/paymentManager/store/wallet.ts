/** What the payment manager keeps of a citizen, and the payment under way. */
import { type Action, combineReducers, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { fromConfig } from "@/app/status/store/backendStatus";
import {
  DateISO8601Transform,
  keyValueStorage,
  type PersistConfig,
  PotTransform
} from "@/app/store/persistence";
import { clearCache } from "@/features/profile/store/profileActions";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";
import { type AbiState, abiReducer } from "./banks";
import { type LookUpState, lookUpReducer } from "./lookUp";
import { type OnboardingState, onboardingReducer } from "./onboarding";
import { type LastPaymentOutcomeCode, outcomeCodeReducer } from "./outcomeCodes";
import { type WalletPaymentState, walletPaymentReducer } from "./payment";
import { type PspStateById, pspsByIdReducer } from "./pspsById";
import { type TransactionsState, transactionsReducer } from "./transactions";
import { type WalletsState, walletsReducer } from "./wallets";

export interface LegacyWalletState {
  readonly transactions: TransactionsState;
  readonly wallets: WalletsState;
  readonly payment: WalletPaymentState;
  readonly pspsById: PspStateById;
  readonly abi: AbiState;
  readonly lastPaymentOutcomeCode: LastPaymentOutcomeCode;
  readonly lookUp: LookUpState;
  readonly onboarding: OnboardingState;
}

const branches = combineReducers({
  transactions: transactionsReducer,
  wallets: walletsReducer,
  payment: walletPaymentReducer,
  pspsById: pspsByIdReducer,
  abi: abiReducer,
  lastPaymentOutcomeCode: outcomeCodeReducer,
  lookUp: lookUpReducer,
  onboarding: onboardingReducer
});

const isCitizenGone = isAnyOf(sessionExpired, sessionInvalid, clearCache);

/** What is stored follows: an expired session leaves no payment method on the phone. */
export const legacyWalletReducer = (
  state: LegacyWalletState | undefined,
  action: Action
): LegacyWalletState => branches(isCitizenGone(action) ? undefined : state, action);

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
