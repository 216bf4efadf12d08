/** Payment service providers that were asked for one by one. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import type { Psp } from "@/features/paymentManager/api/records";
import { fetchPsp } from "./transactionsActions";

interface PspState {
  readonly psp: pot.Pot<Psp, Error>;
}
export type PspStateById = Readonly<Record<number, PspState>>;

const initialState: PspStateById = {};

/** Only of a provider that was asked for. */
const answered = (state: PspStateById, id: number, psp: PspState["psp"]): PspStateById =>
  state[id] ? { ...state, [id]: { psp } } : state;

export const pspsByIdReducer = createReducer(initialState, builder =>
  builder
    .addCase(fetchPsp.request, (state, { payload: { idPsp } }) => ({
      ...state,
      [idPsp]: { psp: pot.noneLoading }
    }))
    .addCase(fetchPsp.success, (state, { payload: { idPsp, psp } }) =>
      answered(state, idPsp, pot.some(psp))
    )
    .addCase(fetchPsp.failure, (state, { payload: { idPsp, error } }) =>
      answered(state, idPsp, pot.noneError(error))
    )
);

export const pspStateByIdSelector =
  (idPsp: number) =>
  ({ wallet }: GlobalState): PspState | undefined =>
    wallet.pspsById[idPsp];
