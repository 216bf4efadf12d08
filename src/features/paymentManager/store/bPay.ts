import { combineReducers, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { remoteLoadedBy } from "@/app/store/loaded";
import {
  foldW,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import { addBPayToWalletAction, searchUserBPay, walletAddBPayStart } from "./bPayActions";
import { abiSelectedReducer, addedReducer, addingReducer } from "./foundMethods";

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
export const onboardingBPayChosenPanSelector = (state: GlobalState) =>
  branch(state).addingBPay.selected;
export const onboardingBPayAddingResultSelector = (state: GlobalState) =>
  branch(state).addingBPay.addingResult;
export const onboardingBPayAbiSelectedSelector = (state: GlobalState) =>
  branch(state).abiSelected ?? undefined;
