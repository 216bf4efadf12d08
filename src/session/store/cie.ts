/** Whether the citizen can log in with the identity card on this phone. */
import { type Action, createSelector } from "@reduxjs/toolkit";
import { apiUrlPrefix } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import {
  backendStatusSelector,
  isPropertyWithMinAppVersionEnabled
} from "@/app/status/store/backendStatus";
import type { AsyncAction } from "@/core/actions";
import * as pot from "@/core/pot";
import { cieIsSupported, hasApiLevelSupport, hasNFCFeature, nfcIsEnabled } from "./cieActions";

type Capability = pot.Pot<boolean, Error>;

export interface CieCapabilityState {
  readonly isCieSupported: Capability;
  /** the system's version is one that the card reader supports */
  readonly hasApiLevelSupport: Capability;
  readonly hasNFCFeature: Capability;
  /** what the reader last answered */
  readonly isNfcEnabled: Capability;
}

const initialState: CieCapabilityState = {
  isCieSupported: pot.none,
  hasApiLevelSupport: pot.none,
  hasNFCFeature: pot.none,
  isNfcEnabled: pot.none
};

const families: Record<keyof CieCapabilityState, AsyncAction<void, boolean, Error>> = {
  isCieSupported: cieIsSupported,
  hasApiLevelSupport,
  hasNFCFeature,
  isNfcEnabled: nfcIsEnabled
};
const members = Object.keys(families) as ReadonlyArray<keyof CieCapabilityState>;

export const cieReducer = (
  state: CieCapabilityState = initialState,
  action: Action
): CieCapabilityState => {
  for (const member of members) {
    const { success, failure } = families[member];
    if (success.match(action)) {
      return { ...state, [member]: pot.some(action.payload) };
    }
    if (failure.match(action)) {
      return { ...state, [member]: pot.toError(state[member], action.payload) };
    }
  }
  return state;
};

export const isCieSupportedSelector = (state: GlobalState) => state.cie.isCieSupported;
export const hasApiLevelSupportSelector = (state: GlobalState) => state.cie.hasApiLevelSupport;
export const hasNFCFeatureSelector = (state: GlobalState) => state.cie.hasNFCFeature;
export const isNfcEnabledSelector = (state: GlobalState) => state.cie.isNfcEnabled;

export const isCieLoginUatEnabledSelector = (state: GlobalState) =>
  state.features.loginFeatures.cieLogin.useUat;
export const isCieIDLocalFeatureEnabledSelector = (state: GlobalState) =>
  state.features.loginFeatures.cieLogin.isCieIDFeatureEnabled;

const isCieIDOfferedSelector = createSelector(backendStatusSelector, backendStatus =>
  isPropertyWithMinAppVersionEnabled({
    backendStatus,
    mainLocalFlag: true,
    configPropertyName: "cie_id"
  })
);
/** Whether the login by the CieID app is offered. */
export const isCieIDFFEnabledSelector = (state: GlobalState) =>
  isCieIDLocalFeatureEnabledSelector(state) || isCieIDOfferedSelector(state);

/** Where a login by the CieID app starts; `level` such as "SpidL2" */
export const getCieIDLoginUri = (level: string, isUat: boolean) =>
  `${apiUrlPrefix}/login?entityID=${isUat ? "xx_servizicie_coll" : "xx_servizicie"}&authLevel=${level}`;
