/** The payment methods of the initiative that is being set up. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type {
  InstrumentDTO,
  InstrumentListDTO,
  InstrumentStatusEnum
} from "@/features/varek/api/instruments";
import {
  varekInitiativeInstrumentDelete,
  varekInitiativeInstrumentsGet
} from "./configurationActions";

const instruments = createReducer<pot.Pot<InstrumentListDTO, NetworkError>>(pot.none, builder =>
  builder
    .addCase(varekInitiativeInstrumentsGet.request, (state, { payload }) =>
      payload.isRefreshing ? state : pot.noneLoading
    )
    .addCase(varekInitiativeInstrumentsGet.success, (_, { payload }) => pot.some(payload))
    .addCase(varekInitiativeInstrumentsGet.failure, (state, { payload }) =>
      pot.toError(state, payload)
    )
    .addCase(varekInitiativeInstrumentDelete.success, (state, { payload }) =>
      pot.isSome(state)
        ? pot.some({
            ...state.value,
            instrumentList: state.value.instrumentList.map(instrument =>
              instrument.instrumentId === payload.instrumentId
                ? { ...instrument, status: "PENDING_DEACTIVATION_REQUEST" }
                : instrument
            )
          })
        : pot.none
    )
);

type InstrumentStatus = pot.Pot<InstrumentStatusEnum, NetworkError>;
type Statuses = Readonly<Record<string, InstrumentStatus>>;

/** what came of each removal */
const instrumentStatus = createReducer<Statuses>({}, builder => {
  const of = (statuses: Statuses, id: string): InstrumentStatus => statuses[id] ?? pot.none;
  const { request, success, failure } = varekInitiativeInstrumentDelete;
  builder
    .addCase(request, (state: Statuses, { payload: { instrumentId } }) => ({
      ...state,
      [instrumentId]: pot.toLoading(of(state, instrumentId))
    }))
    .addCase(success, (state: Statuses, { payload }) => ({
      ...state,
      [payload.instrumentId]: pot.some<InstrumentStatusEnum>("PENDING_DEACTIVATION_REQUEST")
    }))
    .addCase(failure, (state: Statuses, { payload: { instrumentId, error } }) => ({
      ...state,
      [instrumentId]: pot.toError(of(state, instrumentId), error)
    }));
});

export const configurationReducer = combineReducers({ instruments, instrumentStatus });

const configurationSelector = ({ features }: GlobalState) => features.varek.configuration;

export const varekInitiativePaymentMethodsSelector = (state: GlobalState) =>
  configurationSelector(state).instruments;
export const varekInitiativeInstrumentsStatusSelector = (state: GlobalState) =>
  configurationSelector(state).instrumentStatus;
const noInstruments: ReadonlyArray<InstrumentDTO> = [];
export const varekDiscountInitiativeInstrumentsSelector = (state: GlobalState) =>
  pot.toUndefined(varekInitiativePaymentMethodsSelector(state))?.instrumentList ?? noInstruments;
export const isLoadingDiscountInitiativeInstrumentsSelector = (state: GlobalState) =>
  pot.isLoading(varekInitiativePaymentMethodsSelector(state));
export const varekIsLoadingInitiativeInstrumentSelector = (
  state: GlobalState,
  instrumentId: string
): InstrumentStatus => varekInitiativeInstrumentsStatusSelector(state)[instrumentId] ?? pot.none;
