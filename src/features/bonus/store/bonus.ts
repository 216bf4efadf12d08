import { createReducer } from "@reduxjs/toolkit";
import type { BonusesAvailable } from "@/api/content/bonuses";
import * as pot from "@/core/pot";
import { loadAvailableBonuses } from "./bonusActions";

export interface BonusState {
  /** the catalogue of bonuses that the app can offer */
  readonly availableBonusTypes: pot.Pot<BonusesAvailable, Error>;
}

const initialState: BonusState = { availableBonusTypes: pot.none };

export const bonusReducer = createReducer(initialState, builder =>
  builder
    .addCase(loadAvailableBonuses.request, state => ({
      availableBonusTypes: pot.toLoading(
        state.availableBonusTypes as BonusState["availableBonusTypes"]
      )
    }))
    .addCase(loadAvailableBonuses.success, (_, { payload }) => ({
      availableBonusTypes: pot.some(payload)
    }))
    .addCase(loadAvailableBonuses.failure, (state, { payload }) => ({
      availableBonusTypes: pot.toError(
        state.availableBonusTypes as BonusState["availableBonusTypes"],
        payload
      )
    }))
);
