/** The citizen's accesses to other bodies' sites, and the copy that they may ask for. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import {
  isLoading,
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import type { ConsentsResponseDTO } from "@/features/fims/api/records";
import {
  fimsHistoryExport,
  fimsHistoryGet,
  resetFimsHistoryExportState,
  resetFimsHistoryState
} from "./fimsActions";

export interface FimsHistoryState {
  /** all pages so far, with the token that asks for the next one */
  readonly consentsList: pot.Pot<ConsentsResponseDTO, string>;
  readonly historyExportState: RemoteValue<"SUCCESS" | "ALREADY_EXPORTING", null>;
}

const initialState: FimsHistoryState = {
  consentsList: pot.none,
  historyExportState: remoteUndefined
};

export const fimsHistoryReducer = createReducer(initialState, builder =>
  builder
    .addCase(fimsHistoryGet.request, (state, { payload }) => ({
      ...state,
      consentsList: payload.shouldReloadFromScratch
        ? pot.noneLoading
        : pot.toLoading(state.consentsList)
    }))
    .addCase(fimsHistoryGet.success, (state, { payload: { items, continuationToken } }) => ({
      ...state,
      consentsList: pot.some({
        items: [...(pot.toUndefined(state.consentsList)?.items ?? []), ...items],
        continuationToken
      })
    }))
    .addCase(fimsHistoryGet.failure, (state, { payload }) => ({
      ...state,
      consentsList: pot.toError(state.consentsList, payload)
    }))
    .addCase(resetFimsHistoryState, state => ({ ...state, consentsList: pot.none }))
    .addCase(fimsHistoryExport.request, state => ({ ...state, historyExportState: remoteLoading }))
    .addCase(fimsHistoryExport.success, (state, { payload }) => ({
      ...state,
      historyExportState: remoteReady(payload)
    }))
    .addCase(fimsHistoryExport.failure, state => ({
      ...state,
      historyExportState: remoteError(null)
    }))
    .addCase(resetFimsHistoryExportState, state => ({
      ...state,
      historyExportState: remoteUndefined
    }))
);

const history = ({ features }: GlobalState) => features.fims.history;

export const fimsHistoryPotSelector = (state: GlobalState) => history(state).consentsList;
export const isFimsHistoryLoadingSelector = (state: GlobalState) =>
  pot.isLoading(fimsHistoryPotSelector(state));
export const fimsHistoryToUndefinedSelector = (state: GlobalState) =>
  pot.toUndefined(fimsHistoryPotSelector(state));
/** "ALERT_ONLY": some pages are there */
export const fimsHistoryErrorSelector = (state: GlobalState) => {
  const consents = fimsHistoryPotSelector(state);
  if (!pot.isError(consents)) {
    return undefined;
  }
  return pot.isSome(consents) ? "ALERT_ONLY" : "FULL_KO";
};

export const fimsHistoryExportStateSelector = (state: GlobalState) =>
  history(state).historyExportState;
export const isFimsHistoryExportingSelector = (state: GlobalState) =>
  isLoading(fimsHistoryExportStateSelector(state));
