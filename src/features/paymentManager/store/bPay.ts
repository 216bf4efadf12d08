import { combineReducers, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { remoteLoadedBy } from "@/app/store/loaded";
import {
  foldW,
  isError,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import { knownBanksSelector } from "./banks";
import { addBPayToWalletAction, searchUserBPay, walletAddBPayStart } from "./bPayActions";
import { abiSelectedReducer, addedReducer, addingReducer } from "./foundMethods";
import { enhanceBPay } from "./paymentMethods";

export const bPayReducer = combineReducers({
  foundBPay: remoteLoadedBy(searchUserBPay),
  addingBPay: addingReducer(walletAddBPayStart, searchUserBPay, addBPayToWalletAction),
  addedBPay: addedReducer(walletAddBPayStart, addBPayToWalletAction),
  abiSelected: abiSelectedReducer(walletAddBPayStart, searchUserBPay)
});

const branch = ({ wallet }: GlobalState) => wallet.onboarding.bPay;

const SWITCHED_OFF = "DIS";

/** Without those that are switched off. */
export const onboardingBPayFoundAccountsSelector = createSelector(
  (state: GlobalState) => branch(state).foundBPay,
  found =>
    foldW(
      found,
      () => remoteUndefined,
      () => remoteLoading,
      accounts => remoteReady(accounts.filter(({ serviceState }) => serviceState !== SWITCHED_OFF)),
      remoteError
    )
);
/** @public */
export const onboardingBpayFoundAccountsIsError = (state: GlobalState) =>
  isError(branch(state).foundBPay);
export const onboardingBPayChosenPanSelector = (state: GlobalState) =>
  branch(state).addingBPay.selected;
export const onboardingBPayAddingResultSelector = (state: GlobalState) =>
  branch(state).addingBPay.addingResult;
/** @public */
export const onboardingBPayAddedAccountSelector = createSelector(
  [(state: GlobalState) => branch(state).addedBPay, knownBanksSelector],
  (added, banks) => added.map(account => enhanceBPay(account, banks))
);
export const onboardingBPayAbiSelectedSelector = (state: GlobalState) =>
  branch(state).abiSelected ?? undefined;
