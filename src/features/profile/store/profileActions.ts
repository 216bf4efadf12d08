import { createAction } from "@reduxjs/toolkit";
import type { InitializedProfile } from "@/api/backend/profile";
import { asyncAction } from "@/core/actions";

/** What a citizen may change of their profile. */
export type ProfileUpdate = Partial<
  Omit<
    InitializedProfile,
    "fiscal_code" | "name" | "family_name" | "has_profile" | "spid_email" | "date_of_birth"
  >
>;

/** Why a citizen removes the account. */
export enum RemoveAccountMotivationEnum {
  UNDEFINED = "undefined",
  NOT_UTILS = "notUtils",
  NOT_SAFE = "notSafe",
  NEVER_USED = "neverUsed",
  OTHERS = "others"
}

export interface RemoveAccountMotivation {
  readonly reason: RemoveAccountMotivationEnum;
  /** with `OTHERS`: the citizen's own words */
  readonly userText?: string;
}

export const resetProfileState = createAction("RESET_PROFILE_STATE");

const profileLoad = asyncAction("PROFILE_LOAD")<void, InitializedProfile, Error>();
export const profileLoadRequest = profileLoad.request;
export const profileLoadSuccess = profileLoad.success;
export const profileLoadFailure = profileLoad.failure;

export const profileUpsert = asyncAction("PROFILE_UPSERT")<
  ProfileUpdate,
  { readonly value: InitializedProfile; readonly newValue: InitializedProfile },
  Error
>();
/** No update runs or waits any more; with the last failure among those that have just ended. */
export const profileUpdatesEnded = createAction<Error | undefined>("PROFILE_UPDATES_ENDED");
export const profileFirstLogin = createAction("PROFILE_FIRST_LOGIN");

export const startEmailValidation = asyncAction("START_EMAIL_VALIDATION")<void, void, Error>();
export const acknowledgeOnEmailValidation = createAction<boolean | undefined>(
  "ACKNOWLEDGE_ON_EMAIL_VALIDATION"
);
export const setEmailCheckAtStartupFailure = createAction<boolean>(
  "SET_EMAIL_CHECK_AT_STARTUP_FAILURE"
);
export const emailValidationPollingStart = createAction("EMAIL_VALIDATION_POLLING_START");
export const emailValidationPollingStop = createAction("EMAIL_VALIDATION_POLLING_STOP");
export const profileEmailValidationChanged = createAction<boolean>(
  "PROFILE_EMAIL_VALIDATION_CHANGED"
);

/** Empties what was cached for one citizen. */
export const clearCache = createAction("CLEAR_CACHE");

export const loadBonusBeforeRemoveAccount = createAction("LOAD_BONUS_BEFORE_REMOVE_ACCOUNT");
export const removeAccountMotivation = createAction<RemoveAccountMotivation>(
  "REMOVE_ACCOUNT_MOTIVATION"
);
