/** The citizen's initiatives, and those of one saved payment method. */
import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { InitiativesWithInstrumentDTO } from "@/features/varek/api/instruments";
import type { WalletDTO } from "@/features/varek/api/wallet";

export const varekWalletGet = asyncAction("VAREK_WALLET")<void, WalletDTO, NetworkError>();

/** `isRefreshing` keeps what shows. */
export const varekInitiativesFromInstrumentGet = asyncAction("VAREK_INITIATIVES_FROM_INSTRUMENT")<
  { readonly idWallet: string; readonly isRefreshing?: boolean },
  InitiativesWithInstrumentDTO,
  NetworkError
>();

export interface Linked {
  readonly initiativeId: string;
  /** the payment method */
  readonly idWallet: string;
}
interface NotLinked extends Linked {
  readonly error: NetworkError;
}
export const varekInitiativesInstrumentEnroll = asyncAction("VAREK_INITIATIVES_INSTRUMENT_ENROLL")<
  Linked,
  Linked,
  NotLinked
>();
export const varekInitiativesInstrumentDelete = asyncAction("VAREK_INITIATIVES_INSTRUMENT_DELETE")<
  Linked & { readonly instrumentId: string },
  Linked,
  NotLinked
>();

/** Asks for the method's initiatives every few seconds, while a screen shows them. */
export const varekInitiativesFromInstrumentRefreshStart = createAction<{
  readonly idWallet: string;
}>("VAREK_INITIATIVES_FROM_INSTRUMENT_REFRESH_START");
export const varekInitiativesFromInstrumentRefreshStop = createAction(
  "VAREK_INITIATIVES_FROM_INSTRUMENT_REFRESH_STOP"
);
