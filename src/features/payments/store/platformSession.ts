/** The token with which the citizen asks the payment platform. It comes of the session's wallet token. */
import { combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy } from "@/app/store/loaded";
import * as pot from "@/core/pot";
import {
  paymentsGetTallixPlatformSessionTokenAction,
  paymentsResetTallixPlatformSessionTokenAction
} from "./platformSessionActions";

export const tallixPlatformReducer = combineReducers({
  sessionToken: loadedBy(paymentsGetTallixPlatformSessionTokenAction, {
    read: ({ token }) => token,
    emptiedBy: [paymentsResetTallixPlatformSessionTokenAction]
  })
});

export const selectTallixPlatformSessionTokenPot = ({ features }: GlobalState) =>
  features.payments.tallixPlatform.sessionToken;
export const selectTallixPlatformSessionToken = (state: GlobalState) =>
  pot.toUndefined(selectTallixPlatformSessionTokenPot(state));
