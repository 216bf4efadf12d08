import { combineReducers, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { remoteLoadedBy } from "@/app/store/loaded";
import { isError } from "@/core/remoteValue";
import { addBancomatToWallet, searchUserPans, walletAddBancomatStart } from "./bancomatActions";
import { knownBanksSelector } from "./banks";
import { abiSelectedReducer, addedReducer, addingReducer } from "./foundMethods";
import { enhanceBancomat } from "./paymentMethods";

export const bancomatReducer = combineReducers({
  foundPans: remoteLoadedBy(searchUserPans),
  addingPans: addingReducer(walletAddBancomatStart, searchUserPans, addBancomatToWallet),
  addedPans: addedReducer(walletAddBancomatStart, addBancomatToWallet),
  abiSelected: abiSelectedReducer(walletAddBancomatStart, searchUserPans)
});

const branch = ({ wallet }: GlobalState) => wallet.onboarding.bancomat;

export const onboardingBancomatFoundPansSelector = (state: GlobalState) => branch(state).foundPans;
/** @public */
export const onboardingBancomatPansIsError = (state: GlobalState) =>
  isError(onboardingBancomatFoundPansSelector(state));
/** @public */
export const onboardingBancomatChosenPanSelector = (state: GlobalState) =>
  branch(state).addingPans.selected;
export const onboardingBancomatAddingResultSelector = (state: GlobalState) =>
  branch(state).addingPans.addingResult;
export const onboardingBancomatAddedPansSelector = createSelector(
  [(state: GlobalState) => branch(state).addedPans, knownBanksSelector],
  (added, banks) => added.map(card => enhanceBancomat(card, banks))
);
/** @public */
export const onboardingBancomatAbiSelectedSelector = (state: GlobalState) =>
  branch(state).abiSelected ?? undefined;
