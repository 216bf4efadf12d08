import { type Action, createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import type { DeviceCalendar } from "@/platform/types";
import { differentProfileLoggedIn } from "./crossSessionsActions";
import {
  customEmailChannelSetEnabled,
  preferenceFingerprintIsEnabledSaveSuccess,
  preferencesDesignSystemSetEnabled,
  preferencesKorvelTestEnvironmentSetEnabled,
  preferencesTallixTestEnvironmentSetEnabled,
  preferencesVarekTestSetEnabled,
  preferredCalendarRemoveSuccess,
  preferredCalendarSaveSuccess,
  preferredLanguageSaveSuccess,
  serviceAlertDisplayedOnceSuccess
} from "./persistedPreferencesActions";

/** The citizen's choices that live on this phone only. */
export interface PersistedPreferencesState {
  /** absent: never asked */
  readonly isFingerprintEnabled?: boolean;
  /** for the reminders of due dates */
  readonly preferredCalendar?: DeviceCalendar;
  readonly preferredLanguage?: string;
  readonly wasServiceAlertDisplayedOnce: boolean;
  readonly isTallixTestEnabled: boolean;
  readonly isCustomEmailChannelEnabled: pot.Pot<boolean, Error>;
  /** null: never answered */
  readonly isMixpanelEnabled: boolean | null;
  readonly isKorvelTestEnabled: boolean;
  readonly isVarekTestEnabled: boolean;
  readonly isDesignSystemEnabled: boolean;
}

export const initialPreferencesState: PersistedPreferencesState = {
  isFingerprintEnabled: undefined,
  preferredCalendar: undefined,
  preferredLanguage: undefined,
  wasServiceAlertDisplayedOnce: false,
  isTallixTestEnabled: false,
  isCustomEmailChannelEnabled: pot.none,
  isMixpanelEnabled: null,
  isKorvelTestEnabled: false,
  isVarekTestEnabled: false,
  isDesignSystemEnabled: false
};

/** Actions whose payload is the one field that they change. */
const saved = [
  preferenceFingerprintIsEnabledSaveSuccess,
  preferredCalendarSaveSuccess,
  preferredLanguageSaveSuccess,
  serviceAlertDisplayedOnceSuccess,
  preferencesTallixTestEnvironmentSetEnabled,
  preferencesKorvelTestEnvironmentSetEnabled,
  preferencesVarekTestSetEnabled,
  preferencesDesignSystemSetEnabled
] as const;

export const persistedPreferencesReducer = (
  state: PersistedPreferencesState = initialPreferencesState,
  action: Action
): PersistedPreferencesState => {
  for (const creator of saved) {
    if (creator.match(action)) {
      return { ...state, ...action.payload };
    }
  }
  if (preferredCalendarRemoveSuccess.match(action)) {
    return { ...state, preferredCalendar: undefined };
  }
  if (customEmailChannelSetEnabled.match(action)) {
    return { ...state, isCustomEmailChannelEnabled: pot.some(action.payload) };
  }
  if (setMixpanelEnabled.match(action)) {
    return { ...state, isMixpanelEnabled: action.payload };
  }
  return differentProfileLoggedIn.match(action) ? ofPhone(state) : state;
};

/** What isn't a choice of the citizen: the next one finds it, and is asked for all the rest. */
const ofPhone = (state: PersistedPreferencesState): PersistedPreferencesState => ({
  ...initialPreferencesState,
  isTallixTestEnabled: state.isTallixTestEnabled,
  isKorvelTestEnabled: state.isKorvelTestEnabled,
  isVarekTestEnabled: state.isVarekTestEnabled,
  isDesignSystemEnabled: state.isDesignSystemEnabled
});

export const persistedPreferencesAfterLogout = ({
  isMixpanelEnabled,
  isFingerprintEnabled
}: PersistedPreferencesState): PersistedPreferencesState => ({
  ...initialPreferencesState,
  isMixpanelEnabled,
  // a citizen who had refused biometrics is asked again
  isFingerprintEnabled: isFingerprintEnabled ? true : undefined
});

export const persistedPreferencesSelector = (state: GlobalState) => state.persistedPreferences;
export const isFingerprintEnabledSelector = (state: GlobalState) =>
  state.persistedPreferences.isFingerprintEnabled;
export const preferredCalendarSelector = (state: GlobalState) =>
  state.persistedPreferences.preferredCalendar;
export const preferredLanguageSelector = createSelector(
  persistedPreferencesSelector,
  ({ preferredLanguage }) => O.fromNullable(preferredLanguage)
);
/** @public */
export const wasServiceAlertDisplayedOnceSelector = (state: GlobalState) =>
  state.persistedPreferences.wasServiceAlertDisplayedOnce;
export const isTallixTestEnabledSelector = (state: GlobalState) =>
  state.persistedPreferences.isTallixTestEnabled;
export const isCustomEmailChannelEnabledSelector = (state: GlobalState) =>
  state.persistedPreferences.isCustomEmailChannelEnabled;
export const isMixpanelEnabled = (state: GlobalState) =>
  state.persistedPreferences.isMixpanelEnabled;
export const isKorvelTestEnabledSelector = (state: GlobalState) =>
  state.persistedPreferences.isKorvelTestEnabled;
export const isVarekTestEnabledSelector = (state: GlobalState) =>
  state.persistedPreferences.isVarekTestEnabled;
export const isDesignSystemEnabledSelector = (state: GlobalState) =>
  state.persistedPreferences.isDesignSystemEnabled;
