import { type Action, combineReducers } from "@reduxjs/toolkit";
import { cdcEnabled, dodMerchantsV2Enabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { fromConfig } from "@/app/status/store/backendStatus";
import { loadedBy } from "@/app/store/loaded";
import { createSource } from "@/app/store/sources";
import { cdcReducer } from "@/features/cultureCard/store/cdc";
import { clearCache } from "@/features/profile/store/profileActions";
import { loadAvailableBonuses } from "./bonusActions";
import { dodReducer, dodWithoutCard } from "./dod";

export const availableBonuses = createSource(loadAvailableBonuses);

const branches = combineReducers({
  /** the catalogue of bonuses that the app can offer */
  availableBonusTypes: loadedBy(loadAvailableBonuses),
  cdc: cdcReducer,
  dod: dodReducer
});
export type BonusState = ReturnType<typeof branches>;

/** The codes that pools gave the citizen are kept: there may be no others. */
const withoutCache = ({ dod }: BonusState): BonusState => {
  const initial = branches(undefined, { type: "INITIAL_STATE" });
  const bucket = { ...initial.dod.bucket, received: dod.bucket.received };
  return { ...initial, dod: { ...dodWithoutCard(dod, initial.dod), bucket } };
};

export const bonusReducer = (state: BonusState | undefined, action: Action): BonusState =>
  branches(state && clearCache.match(action) ? withoutCache(state) : state, action);

export const isDODEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ dod }) => dod.enabled) ?? false;
export const dodMerchantVersionSelector = (state: GlobalState) =>
  dodMerchantsV2Enabled && fromConfig(state, ({ dod }) => dod.merchants_v2);
export const isCdcEnabledSelector = (state: GlobalState) =>
  cdcEnabled && (fromConfig(state, ({ cdc }) => cdc.enabled) ?? false);
