/** The token with which the citizen asks the payment platform. It comes of the session's wallet token. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import {
  paymentsGetTallixPlatformSessionTokenAction,
  paymentsResetTallixPlatformSessionTokenAction
} from "./platformSessionActions";

export interface TallixPlatformState {
  readonly sessionToken: pot.Pot<string, NetworkError>;
}

const initialState: TallixPlatformState = { sessionToken: pot.none };
const withoutToken = () => initialState;

export const tallixPlatformReducer = createReducer(initialState, builder =>
  builder
    .addCase(paymentsGetTallixPlatformSessionTokenAction.request, ({ sessionToken }) => ({
      sessionToken: pot.toLoading(sessionToken)
    }))
    .addCase(paymentsGetTallixPlatformSessionTokenAction.success, (_, { payload }) => ({
      sessionToken: pot.some(payload.token)
    }))
    .addCase(
      paymentsGetTallixPlatformSessionTokenAction.failure,
      ({ sessionToken }, { payload }) => ({ sessionToken: pot.toError(sessionToken, payload) })
    )
    .addCase(paymentsResetTallixPlatformSessionTokenAction, withoutToken)
    .addCase(clearCache, withoutToken)
    .addCase(differentProfileLoggedIn, withoutToken)
);

export const selectTallixPlatformSessionTokenPot = ({ features }: GlobalState) =>
  features.payments.tallixPlatform.sessionToken;
export const selectTallixPlatformSessionToken = (state: GlobalState) =>
  pot.toUndefined(selectTallixPlatformSessionTokenPot(state));
