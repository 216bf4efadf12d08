/** The payment methods of the initiative that is being set up. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import { type KeyedPots, readPot, toError, toLoading, toSome } from "@/core/keyedPots";
import * as pot from "@/core/pot";
import type { InstrumentDTO, InstrumentStatusEnum } from "@/features/varek/api/instruments";
import {
  type InitiativeInstruments,
  varekInitiativeInstrumentDelete,
  varekInitiativeInstrumentsGet
} from "./configurationActions";
import { sourceOfInitiative } from "./initiative";

const instruments = createReducer<pot.Pot<InitiativeInstruments, NetworkError>>(pot.none, builder =>
  builder
    .addCase(varekInitiativeInstrumentsGet.request, (state, { payload }) => {
      const isKept = pot.isSome(state)
        ? state.value.initiativeId === payload.initiativeId
        : pot.isError(state);
      return payload.isRefreshing && isKept ? state : pot.noneLoading;
    })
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

export const initiativeInstruments = (initiativeId: string) =>
  sourceOfInitiative(varekInitiativeInstrumentsGet, { initiativeId, isRefreshing: true });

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
