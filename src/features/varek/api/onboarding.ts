/** How a citizen joins an initiative: what it is, what it asks for, how far they have come. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { enumeration, list, record, tableOf, union } from "@/core/codecs/records";

export const InitiativeDataDTO = record(
  "InitiativeDataDTO",
  {
    initiativeId: t.string,
    initiativeName: t.string,
    /** in markdown */
    description: t.string,
    organizationId: t.string,
    organizationName: t.string,
    tcLink: t.string,
    privacyLink: t.string
  },
  { logoURL: t.string }
);
export type InitiativeDataDTO = t.TypeOf<typeof InitiativeDataDTO>;

// what it asks for

export const OmbrinCodeEnum = tableOf("ISEE", "BIRTHDATE", "RESIDENCE");
export const OmbrinAuthorityEnum = tableOf("INPS", "AGID");
/** Equality when absent. */
export const OmbrinOperatorEnum = tableOf(
  "EQ",
  "NOT_EQ",
  "LT",
  "LE",
  "GT",
  "GE",
  "BTW_CLOSED",
  "BTW_OPEN"
);

/** What the backend checks with other public bodies. */
export const OmbrinCriteriaDTO = record(
  "OmbrinCriteriaDTO",
  {
    code: enumeration("code", OmbrinCodeEnum),
    description: t.string,
    /** of the ISEE, cents */
    value: t.string,
    authority: enumeration("authority", OmbrinAuthorityEnum)
  },
  {
    /** the upper bound of a range */
    value2: t.string,
    operator: enumeration("operator", OmbrinOperatorEnum)
  }
);
export type OmbrinCriteriaDTO = t.TypeOf<typeof OmbrinCriteriaDTO>;

/** A statement that the citizen declares true. */
export const SelfDeclarationBoolDTO = record("SelfDeclarationBoolDTO", {
  _type: enumeration("_type", tableOf("boolean")),
  code: t.string,
  description: t.string,
  value: t.boolean
});
export type SelfDeclarationBoolDTO = t.TypeOf<typeof SelfDeclarationBoolDTO>;

/** A statement completed by one of several choices. */
export const SelfDeclarationMultiDTO = record("SelfDeclarationMultiDTO", {
  _type: enumeration("_type", tableOf("multi")),
  code: t.string,
  description: t.string,
  value: list(t.string)
});
export type SelfDeclarationMultiDTO = t.TypeOf<typeof SelfDeclarationMultiDTO>;

export const SelfDeclarationDTO = union(
  "SelfDeclarationDTO",
  SelfDeclarationBoolDTO,
  SelfDeclarationMultiDTO
);
export type SelfDeclarationDTO = t.TypeOf<typeof SelfDeclarationDTO>;

export const RequiredCriteriaDTO = record("RequiredCriteriaDTO", {
  ombrinCriteria: list(OmbrinCriteriaDTO),
  selfDeclarationList: list(SelfDeclarationDTO)
});
export type RequiredCriteriaDTO = t.TypeOf<typeof RequiredCriteriaDTO>;

/** What the citizen answers: first every statement, then every choice. */
export interface Consent {
  readonly initiativeId: string;
  readonly ombrinAccept: true;
  readonly selfDeclarationList: ReadonlyArray<
    | { readonly _type: "boolean"; readonly code: string; readonly accepted: true }
    | { readonly _type: "multi"; readonly value: string; readonly code: string }
  >;
}

// how far they have come

export const OnboardingStatusEnum = tableOf(
  "ACCEPTED_TC",
  "ON_EVALUATION",
  "ONBOARDING_KO",
  "ELIGIBLE_KO",
  "ONBOARDING_OK",
  "UNSUBSCRIBED",
  "INVITED",
  "DEMANDED",
  "SUSPENDED"
);
export type OnboardingStatusEnum = keyof typeof OnboardingStatusEnum;

export const OnboardingStatusDTO = record(
  "OnboardingStatusDTO",
  { status: enumeration("status", OnboardingStatusEnum), statusDate: UTCISODateFromString },
  /** when the citizen joined */
  { onboardingOkDate: UTCISODateFromString }
);
export type OnboardingStatusDTO = t.TypeOf<typeof OnboardingStatusDTO>;
