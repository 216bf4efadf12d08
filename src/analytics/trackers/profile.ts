import {
  profileEmailValidationChanged,
  profileFirstLogin,
  profileLoadFailure,
  profileLoadRequest,
  profileUpsert,
  removeAccountMotivation
} from "@/features/profile/store/profileActions";
import {
  deleteUserDataProcessing,
  upsertUserDataProcessing
} from "@/features/profile/store/userDataProcessingActions";
import { eventOf, reasonOf } from "./rules";

export const profileEvents = [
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
];
