import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { remoteLoadedBy, withLoaded } from "@/app/store/loaded";
import type { NetworkError } from "@/core/errors";
import { type RemoteValue, remoteUndefined } from "@/core/remoteValue";
import {
  type CdcBonusRequestItem,
  type CdcEnrollResult,
  type CdcSelectedBonusItem,
  cdcEnrollUserToBonus,
  cdcOutcomeTold,
  cdcRequestBonusList,
  cdcSelectedBonus
} from "./cdcActions";

interface CdcBonusRequestState {
  readonly bonusList: RemoteValue<ReadonlyArray<CdcBonusRequestItem>, NetworkError>;
  readonly enrolledBonus: RemoteValue<CdcEnrollResult, NetworkError>;
  readonly selectedBonus?: ReadonlyArray<CdcSelectedBonusItem>;
  /** A request of these years has failed, and may have been taken all the same. */
  readonly hasFailed: boolean;
  /** The citizen has read how the last request ended. */
  readonly isTold: boolean;
}

const initialState: CdcBonusRequestState = {
  bonusList: remoteUndefined,
  enrolledBonus: remoteUndefined,
  hasFailed: false,
  isTold: false
};

const choiceReducer = createReducer(initialState, builder =>
  builder
    .addCase(cdcSelectedBonus, (state, { payload }) => ({
      ...state,
      selectedBonus: payload,
      hasFailed: false
    }))
    .addCase(cdcEnrollUserToBonus.request, state => ({ ...state, isTold: false }))
    .addCase(cdcEnrollUserToBonus.failure, state => ({ ...state, hasFailed: true }))
    .addCase(cdcOutcomeTold, state => ({ ...state, isTold: true }))
);

export const cdcBonusRequestReducer = withLoaded(choiceReducer, {
  // what the years were is out of date from now on
  bonusList: remoteLoadedBy(cdcRequestBonusList, { emptiedBy: [cdcEnrollUserToBonus.request] }),
  // other years are chosen: nothing of the former request stays
  enrolledBonus: remoteLoadedBy(cdcEnrollUserToBonus, { emptiedBy: [cdcSelectedBonus] })
});

export const cdcReducer = combineReducers({ bonusRequest: cdcBonusRequestReducer });

const requestOf = ({ bonus }: GlobalState) => bonus.cdc.bonusRequest;
export const cdcBonusRequestListSelector = (state: GlobalState) => requestOf(state).bonusList;
export const cdcEnrollUserToBonusSelector = (state: GlobalState) => requestOf(state).enrolledBonus;
export const cdcSelectedBonusSelector = (state: GlobalState) => requestOf(state).selectedBonus;
export const cdcHasFailedSelector = (state: GlobalState) => requestOf(state).hasFailed;
export const cdcIsToldSelector = (state: GlobalState) => requestOf(state).isTold;
