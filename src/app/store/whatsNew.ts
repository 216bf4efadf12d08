import { createAction, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { logoutFailure, logoutSuccess } from "@/session/store/authenticationActions";
import { keyValueStorage, type PersistConfig } from "./persistence";

export interface WhatsNewState {
  readonly lastVisualizedVersion?: number;
}

export const disableWhatsNew = createAction<{ whatsNewVersion: number }>("DISABLE_WHATS_NEW");

/** The version of this release's news, of which there are none. */
export const ACTIVE_VERSION = 0;

export const whatsNewInitialState: WhatsNewState = {};

export const whatsNewReducer = createReducer(whatsNewInitialState, builder =>
  builder
    .addCase(disableWhatsNew, (state, { payload }) => {
      state.lastVisualizedVersion = payload.whatsNewVersion;
    })
    .addCase(logoutSuccess, () => whatsNewInitialState)
    .addCase(logoutFailure, () => whatsNewInitialState)
);

export const whatsNewPersistConfig: PersistConfig = {
  path: ["features", "whatsNew"],
  key: "whatsNew",
  storage: keyValueStorage,
  whitelist: ["lastVisualizedVersion"]
};

/** @public */
export const isActiveVersionVisualizedWhatsNewSelector = ({ features }: GlobalState) =>
  features.whatsNew.lastVisualizedVersion !== undefined &&
  features.whatsNew.lastVisualizedVersion >= ACTIVE_VERSION;
