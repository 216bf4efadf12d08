import { enumeration } from "@/core/codecs/records";

export type ProfileErrorType =
  "PROFILE_EMAIL_VALIDATION_ERROR" | "PROFILE_EMAIL_IS_NOT_UNIQUE_ERROR" | "PROFILE_GENRIC_ERROR";

/** Why an update of the profile was refused, as the e-mail screen needs to know it. */
export class ProfileError extends Error {
  override readonly name = "ProfileError";

  constructor(
    message?: string,
    readonly type: ProfileErrorType = "PROFILE_GENRIC_ERROR"
  ) {
    super(message);
  }
}

/** The problem types of an answer 412 to a profile update. */
export const UpdateProfile412ErrorTypesEnum = {
  "https://www.zelvo.example/problems/email-already-taken":
    "https://www.zelvo.example/problems/email-already-taken"
} as const;
export const UpdateProfile412ErrorTypes = enumeration(
  "UpdateProfile412ErrorTypes",
  UpdateProfile412ErrorTypesEnum
);
