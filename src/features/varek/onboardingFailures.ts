import { enumeration } from "@/core/codecs/records";

/** Why a citizen can't join an initiative. The names are those of the texts. */
export const OnboardingFailureEnum = {
  GENERIC: "GENERIC",
  INITIATIVE_NOT_FOUND: "NOT_FOUND",
  UNSATISFIED_REQUIREMENTS: "UNSATISFIED_REQUIREMENTS",
  USER_NOT_IN_WHITELIST: "USER_NOT_IN_WHITELIST",
  INITIATIVE_NOT_STARTED: "INITIATIVE_NOT_STARTED",
  INITIATIVE_ENDED: "INITIATIVE_ENDED",
  BUDGET_EXHAUSTED: "BUDGET_EXHAUSTED",
  USER_UNSUBSCRIBED: "UNSUBSCRIBED",
  USER_ONBOARDED: "ONBOARDED",
  NOT_ELIGIBLE: "NOT_ELIGIBLE",
  ON_EVALUATION: "ON_EVALUATION",
  SESSION_EXPIRED: "SESSION_EXPIRED"
} as const;

export const OnboardingFailure = enumeration("OnboardingFailureEnum", OnboardingFailureEnum);
export type OnboardingFailure = (typeof OnboardingFailureEnum)[keyof typeof OnboardingFailureEnum];
