/** Why an update of the profile was refused, as the e-mail screen needs to know it. */
export class ProfileError extends Error {
  override readonly name = "ProfileError";

  constructor(
    message: string | undefined,
    readonly type: "PROFILE_EMAIL_VALIDATION_ERROR" | "PROFILE_EMAIL_IS_NOT_UNIQUE_ERROR"
  ) {
    super(message);
  }
}
