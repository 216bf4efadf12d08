/** The payment methods of the initiative that is being set up. */
import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { InstrumentListDTO } from "@/features/varek/api/instruments";
import type { InitiativeFailure } from "./initiativeActions";

export interface InitiativeInstruments extends InstrumentListDTO {
  readonly initiativeId: string;
}

/** `isRefreshing` keeps what shows, unless that is another initiative's. */
export const varekInitiativeInstrumentsGet = asyncAction("VAREK_INITIATIVE_INSTRUMENTS_GET")<
  { readonly initiativeId: string; readonly isRefreshing?: boolean },
  InitiativeInstruments,
  InitiativeFailure
>();

interface Removed {
  readonly initiativeId: string;
  readonly instrumentId: string;
}
export const varekInitiativeInstrumentDelete = asyncAction("VAREK_INITIATIVE_INSTRUMENT_DELETE")<
  Removed,
  Removed,
  { readonly instrumentId: string; readonly error: NetworkError }
>();

/** Asks for them now and every few seconds, while a screen shows them. */
export const varekInitiativeInstrumentsRefreshStart = createAction<{
  readonly initiativeId: string;
}>("VAREK_INITIATIVE_INSTRUMENTS_REFRESH_START");
export const varekInitiativeInstrumentsRefreshStop = createAction(
  "VAREK_INITIATIVE_INSTRUMENTS_REFRESH_STOP"
);
