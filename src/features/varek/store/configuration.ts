/** The payment methods of the initiative that is being set up. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import { type KeyedPots, readPot, toError, toLoading, toSome } from "@/core/keyedPots";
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

type Statuses = KeyedPots<InstrumentStatusEnum, NetworkError>;

/** what came of each removal */
const instrumentStatus = createReducer<Statuses>({}, builder =>
  builder
    .addCase(varekInitiativeInstrumentDelete.request, (state: Statuses, { payload }) =>
      toLoading(payload.instrumentId, state)
    )
    .addCase(varekInitiativeInstrumentDelete.success, (state: Statuses, { payload }) =>
      toSome(payload.instrumentId, state, "PENDING_DEACTIVATION_REQUEST")
    )
    .addCase(varekInitiativeInstrumentDelete.failure, (state: Statuses, { payload }) =>
      toError(payload.instrumentId, state, payload.error)
    )
);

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
) => readPot(instrumentId, varekInitiativeInstrumentsStatusSelector(state));
