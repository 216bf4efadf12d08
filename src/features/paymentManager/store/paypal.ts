import { combineReducers, createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { remoteLoadedBy } from "@/app/store/loaded";
import {
  type OnPaypalCompleted,
  searchPaypalPsp,
  walletAddPaypalCompleted,
  walletAddPaypalFailure,
  walletAddPaypalOutcome,
  walletAddPaypalPspSelected,
  walletAddPaypalStart,
  type ZelvoPayPalPsp
} from "./paypalActions";

const selectedPspReducer = createReducer<ZelvoPayPalPsp | null>(null, builder =>
  builder
    .addCase(walletAddPaypalStart, () => null)
    .addCase(walletAddPaypalPspSelected, (_, { payload }) => payload)
);

interface OnboardingCompletion {
  readonly onCompleted?: OnPaypalCompleted;
  readonly outcome?: string;
}
const noCompletion: OnboardingCompletion = {};

const onboardingCompletedReducer = createReducer(noCompletion, builder =>
  builder
    .addCase(walletAddPaypalStart, (_, { payload: onCompleted }) => ({ onCompleted }))
    .addCase(walletAddPaypalOutcome, ({ onCompleted }, { payload: outcome }) => ({
      onCompleted,
      outcome
    }))
    .addMatcher(isAnyOf(walletAddPaypalCompleted, walletAddPaypalFailure), () => noCompletion)
);

export const onboardingPaypalReducer = combineReducers({
  psp: remoteLoadedBy(searchPaypalPsp),
  selectedPsp: selectedPspReducer,
  onboardingCompletion: onboardingCompletedReducer
});

const branch = ({ wallet }: GlobalState) => wallet.onboarding.paypal;

export const payPalPspSelector = (state: GlobalState) => branch(state).psp;
export const paypalOnboardingSelectedPsp = (state: GlobalState) => branch(state).selectedPsp;
export const paypalOnboardingCompletedSelector = (state: GlobalState) =>
  branch(state).onboardingCompletion.onCompleted;
export const paypalOnboardingOutcomeCodeSelector = (state: GlobalState) =>
  branch(state).onboardingCompletion.outcome;
