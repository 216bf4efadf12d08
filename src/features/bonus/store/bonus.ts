import type { Action } from "@reduxjs/toolkit";
import type { BonusesAvailable } from "@/api/content/bonuses";
import { cdcEnabled, dodMerchantsV2Enabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { fromConfig } from "@/app/status/store/backendStatus";
import * as pot from "@/core/pot";
import { clearCache } from "@/features/profile/store/profileActions";
import { loadAvailableBonuses } from "./bonusActions";

export interface BonusState {
  /** the catalogue of bonuses that the app can offer */
  readonly availableBonusTypes: pot.Pot<BonusesAvailable, Error>;
}

const initialState: BonusState = { availableBonusTypes: pot.none };

export const bonusReducer = (state: BonusState = initialState, action: Action): BonusState => {
  if (loadAvailableBonuses.request.match(action)) {
    return { availableBonusTypes: pot.toLoading(state.availableBonusTypes) };
  }
  if (loadAvailableBonuses.success.match(action)) {
    return { availableBonusTypes: pot.some(action.payload) };
  }
  if (loadAvailableBonuses.failure.match(action)) {
    return { availableBonusTypes: pot.toError(state.availableBonusTypes, action.payload) };
  }
  return clearCache.match(action) ? initialState : state;
};

export const isDODEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ dod }) => dod.enabled) ?? false;
export const dodMerchantVersionSelector = (state: GlobalState) =>
  dodMerchantsV2Enabled && fromConfig(state, ({ dod }) => dod.merchants_v2);
export const isCdcEnabledSelector = (state: GlobalState) =>
  cdcEnabled && (fromConfig(state, ({ cdc }) => cdc.enabled) ?? false);
