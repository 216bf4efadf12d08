/** The European youth card. */
import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { EycaCard } from "@/features/bonus/api/card";

export type EycaDetail =
  | { readonly status: "FOUND"; readonly card: EycaCard }
  | { readonly status: "INELIGIBLE" | "NOT_FOUND" | "ERROR" };

export type EycaActivationStatus =
  | "NOT_FOUND"
  | "COMPLETED"
  | "ERROR"
  | "PROCESSING"
  | "POLLING"
  | "POLLING_TIMEOUT"
  | "INELIGIBLE"
  | "ALREADY_ACTIVE";

export const dodEycaStatus = asyncAction("DOD_EYCA_STATUS")<void, EycaDetail, NetworkError>();
export const dodEycaActivation = asyncAction("DOD_EYCA_ACTIVATION")<
  void,
  EycaActivationStatus,
  NetworkError
>();
/** Reads how far the activation is, without asking for one. */
export const dodEycaActivationStatusRequest = createAction("DOD_EYCA_ACTIVATION_STATUS_REQUEST");
export const dodEycaActivationCancel = createAction("DOD_EYCA_ACTIVATION_CANCEL");
