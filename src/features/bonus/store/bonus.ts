import { type Action, combineReducers, createReducer } from "@reduxjs/toolkit";
import type { BonusesAvailable } from "@/api/content/bonuses";
import { cdcEnabled, dodMerchantsV2Enabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { fromConfig } from "@/app/status/store/backendStatus";
import { createSource } from "@/app/store/sources";
import * as pot from "@/core/pot";
import { type CdcState, cdcReducer } from "@/features/cultureCard/store/cdc";
import { clearCache } from "@/features/profile/store/profileActions";
import { loadAvailableBonuses } from "./bonusActions";
import { type DodState, dodReducer } from "./dod";

export const availableBonuses = createSource(loadAvailableBonuses);

type AvailableBonusTypes = pot.Pot<BonusesAvailable, Error>;

export interface BonusState {
  /** the catalogue of bonuses that the app can offer */
  readonly availableBonusTypes: AvailableBonusTypes;
  readonly cdc: CdcState;
  readonly dod: DodState;
}

const availableBonusTypesReducer = createReducer<AvailableBonusTypes>(pot.none, builder =>
  builder
    .addCase(loadAvailableBonuses.request, pot.toLoading)
    .addCase(loadAvailableBonuses.success, (_, { payload }) => pot.some(payload))
    .addCase(loadAvailableBonuses.failure, (state, { payload }) => pot.toError(state, payload))
);

const branches = combineReducers({
  availableBonusTypes: availableBonusTypesReducer,
  cdc: cdcReducer,
  dod: dodReducer
});

/** The codes that pools gave the citizen are kept: there may be no others. */
const withoutCache = ({ dod }: BonusState): BonusState => {
  const initial = branches(undefined, { type: "INITIAL_STATE" });
  const bucket = { ...initial.dod.bucket, received: dod.bucket.received };
  return { ...initial, dod: { ...initial.dod, bucket } };
};

export const bonusReducer = (state: BonusState | undefined, action: Action): BonusState =>
  branches(state && clearCache.match(action) ? withoutCache(state) : state, action);

export const isDODEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ dod }) => dod.enabled) ?? false;
export const dodMerchantVersionSelector = (state: GlobalState) =>
  dodMerchantsV2Enabled && fromConfig(state, ({ dod }) => dod.merchants_v2);
export const isCdcEnabledSelector = (state: GlobalState) =>
  cdcEnabled && (fromConfig(state, ({ cdc }) => cdc.enabled) ?? false);
