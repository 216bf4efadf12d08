/** Which banners of the settings the citizen has seen enough of. */
import { createAction, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { areNotificationPermissionsEnabled } from "@/features/notifications/store/notifications";
import { isNewPaymentSectionEnabledSelector } from "@/features/payments/store/payments";
import { differentProfileLoggedIn } from "./crossSessionsActions";

/**
 * The two flags are set independently of each other, each by its own action.
 */
export interface ProfileSettingsState {
  readonly showProfileBanner: boolean;
  readonly hasUserAcknowledgedSettingsBanner: boolean;
}

/**
 * Also what the reducer goes back to when a different profile logs in, so one citizen's dismissals
 * don't carry over to the next.
 */
export const profileSettingsReducerInitialState: ProfileSettingsState = {
  showProfileBanner: true,
  hasUserAcknowledgedSettingsBanner: false
};

/**
 * The payload is the flag's new value, whatever the action's type suggests: `true` shows the
 * banner, `false` hides it.
 */
export const setShowProfileBanner = createAction<boolean>("HIDE_PROFILE_BANNER");
export const setHasUserAcknowledgedSettingsBanner = createAction<boolean>(
  "SET_HAS_USER_ACKNOWLEDGE_SETTINGS_BANNER"
);

export const profileSettingsReducer = createReducer(profileSettingsReducerInitialState, builder =>
  builder
    .addCase(setShowProfileBanner, (state, { payload }) => {
      state.showProfileBanner = payload;
    })
    .addCase(setHasUserAcknowledgedSettingsBanner, (state, { payload }) => {
      state.hasUserAcknowledgedSettingsBanner = payload;
    })
    .addCase(differentProfileLoggedIn, () => profileSettingsReducerInitialState)
);

/**
 * The migration keeps the stored fields and sets `hasUserAcknowledgedSettingsBanner` to `false`,
 * so a stored state without that field still ends up with a boolean.
 */
export const profileSettingsPersistConfig: PersistConfig = {
  path: ["features", "profileSettings"],
  key: "profileSettings",
  storage: keyValueStorage,
  version: 0,
  migrations: { 0: stored => ({ ...stored, hasUserAcknowledgedSettingsBanner: false }) }
};

export const showProfileBannerSelector = (state: GlobalState) =>
  state.features.profileSettings.showProfileBanner;
export const hasUserAcknowledgedSettingsBannerSelector = (state: GlobalState) =>
  state.features.profileSettings.hasUserAcknowledgedSettingsBanner;

/**
 * The permission is asked about first, so the profile banner's flag counts only once notifications
 * are allowed. Not allowed with the flag `true` gives "NOTIFICATIONS"; allowed with the flag
 * `false` gives `undefined`, which means no banner.
 */
export const profileBannerToShowSelector = (state: GlobalState) => {
  if (!areNotificationPermissionsEnabled(state)) {
    return "NOTIFICATIONS";
  }
  return showProfileBannerSelector(state) ? "PROFILE_BANNER" : undefined;
};

/** With the new payments section the settings leave the tab bar. */
export const isSettingsVisibleAndHideProfileSelector = isNewPaymentSectionEnabledSelector;
