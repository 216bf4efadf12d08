import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { setIsMixpanelInitialized } from "./mixpanelActions";

export interface MixpanelState {
  /** a client was created since the app started; a later refusal doesn't change it */
  readonly isMixpanelInitialized: boolean;
}

export const initialMixpanelState: MixpanelState = { isMixpanelInitialized: false };

export const mixpanelReducer = createReducer(initialMixpanelState, builder =>
  builder.addCase(setIsMixpanelInitialized, (state, { payload }) => {
    state.isMixpanelInitialized = payload;
  })
);

export const isMixpanelInitializedSelector = (state: GlobalState) =>
  state.features.mixpanel.isMixpanelInitialized;
