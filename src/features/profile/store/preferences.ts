import { createAction, createReducer } from "@reduxjs/toolkit";

/** What the phone itself is set to. */
export interface PreferencesState {
  readonly languages?: ReadonlyArray<string>;
}

export const preferencesLanguagesLoadSuccess = createAction<ReadonlyArray<string>>(
  "PREFERENCES_LANGUAGES_LOAD_SUCCESS"
);

const initialState: PreferencesState = {};

export const preferencesReducer = createReducer(initialState, builder =>
  builder.addCase(preferencesLanguagesLoadSuccess, (_, { payload }) => ({ languages: payload }))
);
