/** The citizen's accesses to other bodies' sites, and the copy that they may ask for. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy } from "@/app/store/loaded";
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

type ExportState = RemoteValue<"SUCCESS" | "ALREADY_EXPORTING", null>;

export const fimsHistoryReducer = combineReducers({
  /** all pages so far, with the token that asks for the next one */
  consentsList: loadedBy(fimsHistoryGet, {
    isKept: (_, { shouldReloadFromScratch }) => !shouldReloadFromScratch,
    read: ({ items, continuationToken }, held?: ConsentsResponseDTO) => ({
      items: [...(held?.items ?? []), ...items],
      continuationToken
    }),
    emptiedBy: [resetFimsHistoryState]
  }),
  historyExportState: createReducer<ExportState>(remoteUndefined, builder =>
    builder
      .addCase(fimsHistoryExport.request, () => remoteLoading)
      .addCase(fimsHistoryExport.success, (_, { payload }) => remoteReady(payload))
      .addCase(fimsHistoryExport.failure, () => remoteError(null))
      .addCase(resetFimsHistoryExportState, () => remoteUndefined)
  )
});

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
