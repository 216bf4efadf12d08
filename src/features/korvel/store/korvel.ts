/** The activation of the legal notifications. */
import { type Action, combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { fromConfig, platformVersion, supportsAppVersion } from "@/app/status/store/backendStatus";
import * as pot from "@/core/pot";
import { loadServicePreference } from "@/features/services/store/detailsActions";
import { isSessionOver } from "@/session/store/authenticationActions";
import { korvelActivationUpsert } from "./korvelActions";

/** How the last request stands. Whether the service is on is told by its preferences. */
type ActivationState = pot.Pot<boolean, Error>;

export interface KorvelState {
  readonly activation: ActivationState;
}

const initialState: ActivationState = pot.none;

export const korvelActivationReducer = (
  state: ActivationState = initialState,
  action: Action
): ActivationState => {
  if (korvelActivationUpsert.request.match(action)) {
    return pot.toUpdating(state, action.payload.value);
  }
  if (korvelActivationUpsert.success.match(action)) {
    return pot.some(action.payload);
  }
  if (korvelActivationUpsert.failure.match(action)) {
    return pot.toError(state, action.payload);
  }
  // nobody is left who could tell how it ended
  if (isSessionOver(action)) {
    return initialState;
  }
  // a read of the service says nothing of one that is under way
  return loadServicePreference.request.match(action) && !pot.isUpdating(state)
    ? initialState
    : state;
};

export const korvelReducer = combineReducers({ activation: korvelActivationReducer });

export const isLoadingKorvelActivationSelector = ({ features }: GlobalState) =>
  pot.isLoadingOrUpdating(features.korvel.activation);

export const isKorvelEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => korvel.enabled) ?? false;
export const isKorvelAppVersionSupportedSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => supportsAppVersion(korvel.min_app_version)) ?? false;
export const korvelMinAppVersionSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => platformVersion(korvel.min_app_version)) ?? "-";
export const korvelFrontendUrlSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => korvel.frontend_url) ?? "";
