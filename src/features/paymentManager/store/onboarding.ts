/** What is under way to bring accounts and cards that exist elsewhere into the wallet. */
import { combineReducers } from "@reduxjs/toolkit";
import { bancomatReducer } from "./bancomat";
import { bPayReducer } from "./bPay";
import { coBadgeReducer } from "./coBadge";
import { onboardingPaypalReducer } from "./paypal";

export const onboardingReducer = combineReducers({
  bancomat: bancomatReducer,
  bPay: bPayReducer,
  coBadge: coBadgeReducer,
  paypal: onboardingPaypalReducer
});
export type OnboardingState = ReturnType<typeof onboardingReducer>;
