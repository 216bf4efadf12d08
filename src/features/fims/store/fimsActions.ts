/** All that happens while the citizen enters another body's site, and what they ask of their accesses. */
import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { ConsentData, ConsentsResponseDTO } from "@/features/fims/api/records";

export interface FimsErrorState {
  readonly errorTag: "GENERIC" | "MISSING_INAPP_BROWSER";
  readonly standardMessage: string;
  /** May hold what a site has answered: for the screen in debug mode, and nowhere else. */
  readonly debugMessage: string;
}

/** Begins a sign-in, in place of the one before. */
export const fimsGetConsentsListAction = asyncAction("FIMS_GET_CONSENTS_LIST")<
  { readonly ctaText?: string; readonly ctaUrl: string },
  ConsentData,
  FimsErrorState
>();
/** The citizen consents. After a success the site opens. */
export const fimsGetRedirectUrlAndOpenIABAction = asyncAction("FIMS_GET_REDIRECT_URL")<
  { readonly acceptUrl?: string; readonly serviceId: string },
  void,
  FimsErrorState
>();
/** Takes back what can be taken back, and closes the screen. */
export const fimsCancelOrAbortAction = createAction("FIMS_CANCEL_OR_ABORT");
/** The screen of a sign-in is gone, however that came, and the sign-in with it. Workers tell. */
export const fimsFlowClosed = createAction("FIMS_FLOW_CLOSED");

export const fimsHistoryGet = asyncAction("FIMS_GET_HISTORY")<
  { readonly shouldReloadFromScratch?: boolean; readonly continuationToken?: string },
  ConsentsResponseDTO,
  string
>();
/** Has a copy of all accesses sent by e-mail. */
export const fimsHistoryExport = asyncAction("FIMS_HISTORY_EXPORT")<
  void,
  "SUCCESS" | "ALREADY_EXPORTING",
  void
>();
export const resetFimsHistoryState = createAction("RESET_FIMS_HISTORY_STATE");
export const resetFimsHistoryExportState = createAction("RESET_FIMS_HISTORY");
