import { eventOf, reasonOf, trackerOf } from "@/analytics/actionEvents";
import { mixpanelTrack } from "@/analytics/client";
import { updateMixpanelProfileProperties } from "@/analytics/profileProperties";
import { updateMixpanelSuperProperties } from "@/analytics/superProperties";
import type { GlobalState } from "@/app/root/state";
import {
  profileEmailValidationChanged,
  profileFirstLogin,
  profileLoadFailure,
  profileLoadRequest,
  profileUpsert,
  removeAccountMotivation
} from "./store/profileActions";
import {
  deleteUserDataProcessing,
  upsertUserDataProcessing
} from "./store/userDataProcessingActions";

export const trackProfileAction = trackerOf([
  eventOf(profileLoadRequest),
  eventOf(profileLoadFailure, reasonOf),
  eventOf(profileUpsert.success),
  eventOf(profileUpsert.failure, reasonOf),
  eventOf(profileFirstLogin),
  eventOf(profileEmailValidationChanged, isEmailValidated => ({ isEmailValidated })),
  eventOf(removeAccountMotivation, payload => ({ ...payload })),
  eventOf(upsertUserDataProcessing.success, request => ({ ...request })),
  eventOf(upsertUserDataProcessing.failure, ({ error }) => reasonOf(error)),
  eventOf(deleteUserDataProcessing.request, choice => ({ choice })),
  eventOf(deleteUserDataProcessing.success, payload => ({ ...payload })),
  eventOf(deleteUserDataProcessing.failure, ({ choice, error }) => ({ choice, ...reasonOf(error) }))
]);

export const trackProfileLoadSuccess = async (state: GlobalState) => {
  await updateMixpanelSuperProperties(state);
  await updateMixpanelProfileProperties(state);
  mixpanelTrack("PROFILE_LOAD_SUCCESS");
};

export const trackEmailForwardingMode = (isEmailEnabled: boolean) =>
  mixpanelTrack("EMAIL_FORWARDING_MODE_SET", { mode: isEmailEnabled ? "ALL" : "NONE" });
export const trackServiceContactMode = (mode: string) =>
  mixpanelTrack("SERVICE_CONTACT_MODE_SET", { mode });

/** the citizen may now choose another unlock code */
export const trackPinUpdate = () => mixpanelTrack("UPDATE_PIN");
