import { type Action, createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import {
  type InitializedProfile,
  PushNotificationsContentTypeEnum,
  ReminderStatusEnum,
  type ServicesPreferencesMode,
  ServicesPreferencesModeEnum
} from "@/api/backend/profile";
import type { GlobalState } from "@/app/root/state";
import { createSource } from "@/app/store/sources";
import { isRecord } from "@/core/collections";
import { isDeepEqual } from "@/core/equality";
import * as pot from "@/core/pot";
import { areStringsEqual, capitalize } from "@/core/text";
import {
  type ProfileUpdate,
  profileLoadFailure,
  profileLoadRequest,
  profileLoadSuccess,
  profileUpdatesEnded,
  profileUpsert,
  resetProfileState
} from "./profileActions";

/** The value is what the backend last confirmed; an update in flight lays its fields over the new value. */
export type ProfileState = pot.Pot<InitializedProfile, Error>;

const initialState: ProfileState = pot.none;

// predicates of one profile

export const isProfileFirstOnBoarding = (profile: InitializedProfile) =>
  profile.service_preferences_settings.mode === ServicesPreferencesModeEnum.LEGACY;
export const isServicesPreferenceModeSet = (mode?: ServicesPreferencesMode) =>
  mode === ServicesPreferencesModeEnum.AUTO || mode === ServicesPreferencesModeEnum.MANUAL;
export const hasProfileEmail = (profile: InitializedProfile) => profile.email !== undefined;
export const isProfileEmailValidated = (profile: InitializedProfile) =>
  profile.is_email_validated === true;
export const isProfileEmailAlreadyTaken = (profile: InitializedProfile) =>
  profile.is_email_already_taken;
export const getProfileEmail = (profile: InitializedProfile) => O.fromNullable(profile.email);
/** @public */
export const getProfileSpidEmail = (profile: InitializedProfile) =>
  O.fromNullable(profile.spid_email);

/** The backend leaves out a record that is empty. */
const holds = (held: unknown, wanted: unknown): boolean =>
  isRecord(wanted) && (isRecord(held) || held === undefined)
    ? Object.entries(wanted).every(([member, value]) => holds(held?.[member], value))
    : isDeepEqual(held, wanted);
/** Whether the profile is as an update wanted it; an address is the same in any letter case. */
export const holdsUpdate = (
  profile: InitializedProfile,
  { email, ...update }: ProfileUpdate
): boolean =>
  profile.has_profile &&
  holds(profile, update) &&
  (email === undefined || areStringsEqual(O.some(email), getProfileEmail(profile), true));

/** All that a citizen may change; a field that is missing here doesn't compile. */
export const changeableOf = (profile: InitializedProfile) =>
  ({
    email: profile.email,
    preferred_languages: profile.preferred_languages,
    blocked_inbox_or_channels: profile.blocked_inbox_or_channels,
    accepted_tos_version: profile.accepted_tos_version,
    service_preferences_settings: profile.service_preferences_settings,
    reminder_status: profile.reminder_status,
    push_notifications_content_type: profile.push_notifications_content_type,
    is_email_enabled: profile.is_email_enabled,
    is_inbox_enabled: profile.is_inbox_enabled,
    is_email_validated: profile.is_email_validated === true,
    is_webhook_enabled: profile.is_webhook_enabled
  }) satisfies Record<
    Exclude<keyof ProfileUpdate, "version" | "last_app_version" | "is_email_already_taken">,
    unknown
  >;

/** What the backend confirmed, laid over the held record; the personal fields never change. */
const confirmed = (held: InitializedProfile, returned: InitializedProfile): InitializedProfile => ({
  ...held,
  ...changeableOf(returned)
});

const merge = (held: InitializedProfile, returned: InitializedProfile): InitializedProfile => {
  if (!held.has_profile && returned.has_profile && isProfileFirstOnBoarding(returned)) {
    return { ...confirmed(held, returned), has_profile: true, version: 0 };
  }
  if (held.has_profile && returned.has_profile && held.version < returned.version) {
    return {
      ...confirmed(held, returned),
      version: returned.version,
      last_app_version: returned.last_app_version
    };
  }
  // what came back is no news
  return held;
};

/** Updating lasts until no update runs or waits any more, whatever is read meanwhile. */
const whileUpdating = (
  state: pot.PotSomeUpdating<InitializedProfile>,
  action: Action
): ProfileState => {
  if (profileLoadSuccess.match(action)) {
    return { ...state, value: action.payload };
  }
  if (profileUpdatesEnded.match(action)) {
    return action.payload ? pot.toError(state, action.payload) : pot.some(state.value);
  }
  return state;
};

export const profileReducer = (
  state: ProfileState = initialState,
  action: Action
): ProfileState => {
  if (resetProfileState.match(action)) {
    return pot.none;
  }
  if (profileUpsert.request.match(action)) {
    return pot.isSome(state)
      ? pot.toUpdating(state, {
          ...(pot.isUpdating(state) ? state.newValue : state.value),
          ...action.payload
        })
      : state;
  }
  if (profileUpsert.success.match(action)) {
    return pot.isSome(state)
      ? { ...state, value: merge(state.value, action.payload.newValue) }
      : state;
  }
  if (state.kind === "PotSomeUpdating") {
    return whileUpdating(state, action);
  }
  if (profileLoadRequest.match(action)) {
    return pot.toLoading(state);
  }
  if (profileLoadSuccess.match(action)) {
    return pot.some(action.payload);
  }
  return profileLoadFailure.match(action) ? pot.toError(state, action.payload) : state;
};

/** Another phone may change it at any time. */
export const profileSource = createSource(
  { request: profileLoadRequest, success: profileLoadSuccess, failure: profileLoadFailure },
  { lastsMs: () => 0 }
);

// selectors

export const profileSelector = (state: GlobalState) => state.profile;

/** Reads the held record; `otherwise` when there is none. */
const held = <T, D>(read: (profile: InitializedProfile) => T, otherwise: D) =>
  createSelector(profileSelector, (profile): T | D =>
    pot.isSome(profile) ? read(profile.value) : otherwise
  );

export const isEmailEnabledSelector = held(profile => profile.is_email_enabled, false);
/** @public */
export const isInboxEnabledSelector = held(profile => profile.is_inbox_enabled, false);
export const profileEmailSelector = held(getProfileEmail, O.none);
export const profileNameSelector = held(({ name }) => capitalize(name), undefined);
export const profileNameSurnameSelector = held(
  ({ name, family_name }) => capitalize(`${name} ${family_name}`),
  undefined
);
export const profileFiscalCodeSelector = held(({ fiscal_code }) => fiscal_code, undefined);
export const hasProfileEmailSelector = held(hasProfileEmail, false);
export const profileServicePreferencesModeSelector = held(
  profile => profile.service_preferences_settings.mode,
  undefined
);
export const isProfileEmailAlreadyTakenSelector = held(isProfileEmailAlreadyTaken, undefined);
export const isProfileFirstOnBoardingSelector = held(isProfileFirstOnBoarding, undefined);
export const isProfileEmailValidatedSelector = held(
  profile => hasProfileEmail(profile) && isProfileEmailValidated(profile),
  false
);
export const isEmailValidatedSelector = isProfileEmailValidatedSelector;
export const tosVersionSelector = held(profile => profile.accepted_tos_version, undefined);

const isReminderOn = ({ reminder_status }: InitializedProfile) =>
  reminder_status === ReminderStatusEnum.ENABLED;
const isPreviewOn = ({ push_notifications_content_type }: InitializedProfile) =>
  push_notifications_content_type === PushNotificationsContentTypeEnum.FULL;
export const pushNotificationRemindersEnabledSelector = held(isReminderOn, false);
export const pushNotificationPreviewEnabledSelector = held(isPreviewOn, false);
/** A setting that was never chosen is absent, not off. */
export const profileNotificationSettingsSelector = held(
  profile => ({
    reminder: profile.reminder_status && isReminderOn(profile),
    preview: profile.push_notifications_content_type && isPreviewOn(profile)
  }),
  undefined
);

export const profileHasErrorSelector = (state: GlobalState) => pot.isError(state.profile);
export const profileIsUpdatingSelector = (state: GlobalState) => pot.isUpdating(state.profile);
