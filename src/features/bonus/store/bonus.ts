import type { Action } from "@reduxjs/toolkit";
import type { BonusesAvailable } from "@/api/content/bonuses";
import * as pot from "@/core/pot";
import { loadAvailableBonuses } from "./bonusActions";

export interface BonusState {
  /** the catalogue of bonuses that the app can offer */
  readonly availableBonusTypes: pot.Pot<BonusesAvailable, Error>;
}

const initialState: BonusState = { availableBonusTypes: pot.none };

export const bonusReducer = (state: BonusState = initialState, action: Action): BonusState => {
  if (loadAvailableBonuses.request.match(action)) {
    return { availableBonusTypes: pot.toLoading(state.availableBonusTypes) };
  }
  if (loadAvailableBonuses.success.match(action)) {
    return { availableBonusTypes: pot.some(action.payload) };
  }
  if (loadAvailableBonuses.failure.match(action)) {
    return { availableBonusTypes: pot.toError(state.availableBonusTypes, action.payload) };
  }
  return state;
};
