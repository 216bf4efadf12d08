/** Entering other bodies' sites as the citizen. */
import { combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import {
  backendStatusSelector,
  fromConfig,
  isPropertyWithMinAppVersionEnabled
} from "@/app/status/store/backendStatus";
import { fimsHistoryReducer } from "./history";
import { fimsSSOReducer } from "./sso";

export const fimsReducer = combineReducers({ sso: fimsSSOReducer, history: fimsHistoryReducer });
export type FimsState = ReturnType<typeof fimsReducer>;

/** the provider's origin */
export const fimsDomainSelector = (state: GlobalState) =>
  fromConfig(state, ({ fims }) => fims.domain);
export const fimsRequiresAppUpdateSelector = (state: GlobalState) =>
  !isPropertyWithMinAppVersionEnabled({
    backendStatus: backendStatusSelector(state),
    mainLocalFlag: true,
    configPropertyName: "fims"
  });
/** the citizen may look up their accesses */
export const fimsIsHistoryEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ fims }) => fims.historyEnabled !== false) ?? false;
