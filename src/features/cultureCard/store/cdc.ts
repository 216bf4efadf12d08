import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import {
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import {
  type CdcBonusRequestItem,
  type CdcEnrollResult,
  type CdcSelectedBonusItem,
  cdcEnrollUserToBonus,
  cdcRequestBonusList,
  cdcSelectedBonus
} from "./cdcActions";

interface CdcBonusRequestState {
  readonly bonusList: RemoteValue<ReadonlyArray<CdcBonusRequestItem>, NetworkError>;
  readonly enrolledBonus: RemoteValue<CdcEnrollResult, NetworkError>;
  readonly selectedBonus?: ReadonlyArray<CdcSelectedBonusItem>;
}

export interface CdcState {
  readonly bonusRequest: CdcBonusRequestState;
}

const initialState: CdcBonusRequestState = {
  bonusList: remoteUndefined,
  enrolledBonus: remoteUndefined
};

export const cdcBonusRequestReducer = createReducer<CdcBonusRequestState>(initialState, builder =>
  builder
    // a new run begins: nothing of the former one stays
    .addCase(cdcRequestBonusList.request, state => ({
      ...state,
      bonusList: remoteLoading,
      enrolledBonus: remoteUndefined
    }))
    .addCase(cdcRequestBonusList.success, (state, { payload }) => ({
      ...state,
      bonusList: remoteReady(payload)
    }))
    .addCase(cdcRequestBonusList.failure, (state, { payload }) => ({
      ...state,
      bonusList: remoteError(payload)
    }))
    // what the years were is out of date from now on
    .addCase(cdcEnrollUserToBonus.request, state => ({
      ...state,
      bonusList: remoteUndefined,
      enrolledBonus: remoteLoading
    }))
    .addCase(cdcEnrollUserToBonus.success, (state, { payload }) => ({
      ...state,
      enrolledBonus: remoteReady(payload)
    }))
    .addCase(cdcEnrollUserToBonus.failure, (state, { payload }) => ({
      ...state,
      enrolledBonus: remoteError(payload)
    }))
    .addCase(cdcSelectedBonus, (state, { payload }) => ({ ...state, selectedBonus: payload }))
);

export const cdcReducer = combineReducers({ bonusRequest: cdcBonusRequestReducer });

const requestOf = ({ bonus }: GlobalState) => bonus.cdc.bonusRequest;
export const cdcBonusRequestListSelector = (state: GlobalState) => requestOf(state).bonusList;
export const cdcEnrollUserToBonusSelector = (state: GlobalState) => requestOf(state).enrolledBonus;
export const cdcSelectedBonusSelector = (state: GlobalState) => requestOf(state).selectedBonus;
