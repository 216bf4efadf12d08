/** What a credential says: its claims by kind, in the citizen's language, and until when it is valid. */
import { differenceInCalendarDays } from "date-fns/differenceInCalendarDays";
import * as O from "fp-ts/Option";
import * as t from "io-ts";
import { Codec, FAILED, tested } from "@/core/codecs/codec";
import { DayFromString } from "@/core/codecs/dates";
import { JsonFromString } from "@/core/codecs/json";
import { list, record, union } from "@/core/codecs/records";
import { isValidDate, removeTimezoneFromDate } from "@/core/dates";
import { getRemoteLocale } from "@/i18n/locale";
import {
  type CredentialStatus,
  type ParsedCredential,
  type StoredCredential,
  WellKnownClaim
} from "./credential";

export interface LabelledClaim {
  readonly id: string;
  readonly label: string;
  /** as stored */
  readonly value: unknown;
}

export const PlaceOfBirthClaim = record("PlaceOfBirthClaim", {
  country: t.string,
  locality: t.string
});
export type PlaceOfBirthClaim = t.TypeOf<typeof PlaceOfBirthClaim>;

const DAY = /^\d{4}-\d{2}-\d{2}$/;

/** A day, as local midnight. */
export const DateWithoutTimezoneClaim = new Codec<Date, string>(
  "DateWithoutTimezoneClaim",
  (input): input is Date => input instanceof Date,
  input => {
    if (input instanceof Date) {
      return input;
    }
    const date = typeof input === "string" && DAY.test(input) ? new Date(input) : undefined;
    return date && isValidDate(date) ? removeTimezoneFromDate(date) : FAILED;
  },
  date => date.toISOString(),
  (value, context) => [{ value, context, message: "Date is not in the correct format" }]
);

const DrivingPrivilege = record("DrivingPrivilege", {
  driving_privilege: t.string,
  issue_date: DateWithoutTimezoneClaim,
  expiry_date: DateWithoutTimezoneClaim,
  restrictions_conditions: union("restrictions", t.string, t.null)
});
export type DrivingPrivilege = t.TypeOf<typeof DrivingPrivilege>;

const privileges = list(DrivingPrivilege);
export type DrivingPrivilegesClaim = t.TypeOf<typeof privileges>;
/** categories of a driving licence, written as JSON */
export const DrivingPrivilegesClaim = new Codec<DrivingPrivilegesClaim, string>(
  "DrivingPrivilegesClaim",
  privileges.is,
  input => {
    const parsed = JsonFromString.read(input);
    return parsed === FAILED ? FAILED : privileges.read(parsed);
  },
  JSON.stringify
);

export const EvidenceClaim = list(
  record("Evidence", {
    type: t.string,
    record: record("EvidenceRecord", {
      type: t.string,
      source: record("EvidenceSource", {
        organization_name: t.string,
        organization_id: t.string,
        country_code: t.string
      })
    })
  }),
  "EvidenceClaim"
);
export type EvidenceClaim = t.TypeOf<typeof EvidenceClaim>;

const matching = (name: string, pattern: RegExp) =>
  tested(name, (input): input is string => typeof input === "string" && pattern.test(input));

const DIGIT = "[0-9LMNPQRSTUV]";
const FISCAL_CODE = `[A-Z]{6}${DIGIT}{2}[ABCDEHLMPRST]${DIGIT}{2}[A-Z]${DIGIT}{3}[A-Z]`;

export const ImageClaim = matching("ImageClaim", /^data:image\/(?:png|jpg|jpeg|bmp);base64,/);
export const PdfClaim = matching("PdfClaim", /^data:application\/pdf;base64,/);
export const FiscalCodeClaim = matching("FiscalCodeClaim", new RegExp(`TINIT-${FISCAL_CODE}`));
export const BoolClaim = t.boolean;
export const UrlClaim = matching("UrlClaim", /^https?:\/\//);
export const StringClaim = tested(
  "StringClaim",
  (input): input is string => typeof input === "string" && input !== ""
);
export const EmptyStringClaim = tested(
  "EmptyStringClaim",
  (input): input is "" => input === "",
  (value, context) => [{ value, context, message: "Expected an empty string" }]
);

/** The first kind that accepts a value is its kind. */
export const ClaimValue = union(
  "ClaimValue",
  PlaceOfBirthClaim,
  DrivingPrivilegesClaim,
  EvidenceClaim,
  DateWithoutTimezoneClaim,
  ImageClaim,
  PdfClaim,
  FiscalCodeClaim,
  BoolClaim,
  UrlClaim,
  StringClaim,
  EmptyStringClaim
);
export type ClaimValue = t.TypeOf<typeof ClaimValue>;

/** The language for claims' names: issuers know only these two. */
export const getClaimsFullLocale = (): "it-IT" | "en-US" =>
  getRemoteLocale() === "en" ? "en-US" : "it-IT";

export const parseClaims = (
  claims: ParsedCredential,
  { exclude = [] }: { readonly exclude?: ReadonlyArray<string> } = {}
): ReadonlyArray<LabelledClaim> =>
  Object.entries(claims)
    .filter(([id]) => !exclude.includes(id))
    .map(([id, { name, value }]) => ({
      id,
      label: (typeof name === "string" ? name : name?.[getClaimsFullLocale()]) || id,
      value
    }));

export const isExpirationDateClaim = ({ id }: LabelledClaim): boolean =>
  id === WellKnownClaim.expiry_date;

export const getCredentialExpireDate = (claims: ParsedCredential): Date | undefined => {
  const date = DayFromString.read(claims[WellKnownClaim.expiry_date]?.value);
  return date === FAILED ? undefined : date;
};

/** 0 on the expiry day itself */
export const getCredentialExpireDays = (
  claims: ParsedCredential,
  now: Date
): number | undefined => {
  const date = getCredentialExpireDate(claims);
  return date && differenceInCalendarDays(date, now);
};

const EXPIRING_DAYS = 14;

export const getCredentialExpireStatus = (
  claims: ParsedCredential,
  now: Date,
  expiringDays = EXPIRING_DAYS
): Exclude<CredentialStatus, "pending"> | undefined => {
  const days = getCredentialExpireDays(claims, now);
  if (days === undefined) {
    return undefined;
  }
  if (days > expiringDays) {
    return "valid";
  }
  return days > 0 ? "expiring" : "expired";
};

/** What the issuer calls invalid counts as expired, whatever its date. */
export const getCredentialStatus = (
  { parsedCredential, storedStatusAttestation }: StoredCredential,
  now: Date
): Exclude<CredentialStatus, "pending"> | undefined =>
  storedStatusAttestation?.credentialStatus === "invalid"
    ? "expired"
    : getCredentialExpireStatus(parsedCredential, now);

export const extractFiscalCode = (text: string): O.Option<string> =>
  O.fromNullable(new RegExp(FISCAL_CODE).exec(text)?.[0]);

/** of the identity; "" when there is none */
export const getFiscalCodeFromCredential = (credential: StoredCredential | undefined): string => {
  const value = credential?.parsedCredential?.tax_id_code?.value;
  return typeof value === "string" ? O.getOrElse(() => "")(extractFiscalCode(value)) : "";
};

/** Few documents name their holder's fiscal code, and not all write it alike. */
export const isOfAnother = (
  { parsedCredential }: StoredCredential,
  identity: StoredCredential
): boolean => {
  const value = parsedCredential.fiscal_code?.value;
  const text = typeof value === "string" ? value.toUpperCase().replace(/\s/g, "") : "";
  return O.isSome(extractFiscalCode(text)) && !text.includes(getFiscalCodeFromCredential(identity));
};

const LONGEST_TEXT = 128;

export const getSafeText = (text: string): string =>
  text.length > LONGEST_TEXT ? `${text.slice(0, LONGEST_TEXT - 3)}...` : text;
