import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import { getGenericError, type NetworkError } from "@/core/errors";
import type { Card, DodActivationDetail } from "@/features/bonus/api/card";

export const DodActivationProgressEnum = {
  /** none was asked for since the app started */
  UNDEFINED: "UNDEFINED",
  TIMEOUT: "TIMEOUT",
  PROGRESS: "PROGRESS",
  /** The backend has taken the request, and ends it later. */
  PENDING: "PENDING",
  ERROR: "ERROR",
  EXISTS: "EXISTS",
  INELIGIBLE: "INELIGIBLE",
  SUCCESS: "SUCCESS"
} as const;
export type DodActivationProgress = keyof typeof DodActivationProgressEnum;

/** Opens the screens of the activation. */
export const dodActivationStart = createAction("DOD_ACTIVATION_START");
/** Asks the backend for the card. */
export const dodRequestActivation = createAction("DOD_REQUEST_ACTIVATION_REQUEST");
export const dodActivationStatus = asyncAction("DOD_ACTIVATION_STATUS")<
  void,
  { readonly status: DodActivationProgress; readonly activation?: DodActivationDetail },
  Error
>();

// how the screens of the activation end
export const dodActivationComplete = createAction("DOD_ACTIVATION_COMPLETED");
export const dodActivationCancel = createAction("DOD_ACTIVATION_CANCEL");
export const dodActivationBack = createAction("DOD_ACTIVATION_BACK");
export const dodActivationFailure = createAction<string>("DOD_ACTIVATION_FAILURE");

export const dodDetails = asyncAction("DOD_DETAILS")<void, Card, NetworkError>();
/** how `dodDetails` fails for who has no card */
export const noDodCard = getGenericError(new Error("response status 404"));
export const dodUnsubscribe = asyncAction("DOD_UNSUBSCRIBE")<void, void, NetworkError>();
