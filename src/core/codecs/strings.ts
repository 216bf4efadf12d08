/** Refined texts: lengths, patterns, and the identifiers of persons and organisations. */
import isEmail from "validator/lib/isEmail";
import isIP from "validator/lib/isIP";
import { type Codec, type Refined, tested } from "@/core/codecs/codec";

const refinedString = <Tag extends string>(
  name: string,
  isValid: (text: string) => boolean
): Codec<Refined<string, Tag>, string> =>
  tested(
    name,
    (input): input is Refined<string, Tag> => typeof input === "string" && isValid(input)
  ) as Codec<Refined<string, Tag>, string>;

export type NonEmptyString = Refined<string, "NonEmptyString">;
export const NonEmptyString = refinedString<"NonEmptyString">(
  "non empty string",
  text => text.length > 0
);

export type WithinRangeString<Min extends number, Max extends number> = Refined<
  string,
  `length ${Min}..${Max}`
>;
/** `max` is excluded. */
export const WithinRangeString = <Min extends number, Max extends number>(min: Min, max: Max) =>
  refinedString<`length ${Min}..${Max}`>(
    `string of length >= ${min} and < ${max}`,
    text => text.length >= min && text.length < max
  );

export type PatternString<P extends string> = Refined<string, `pattern ${P}`>;
/** The pattern may match anywhere: one that means the whole text brings its own anchors. */
export const PatternString = <P extends string>(pattern: P) => {
  const expression = new RegExp(pattern);
  return refinedString<`pattern ${P}`>(`string that matches the pattern "${pattern}"`, text =>
    expression.test(text)
  );
};

export type EmailString = Refined<string, "EmailString">;
export const EmailString = refinedString<"EmailString">(
  "string that represents an email address",
  text =>
    isEmail(text, { allow_display_name: false, allow_utf8_local_part: false, require_tld: true })
);

export type IPString = Refined<string, "IPString">;
export const IPString = refinedString<"IPString">("string that represents an IP address", text =>
  isIP(text)
);

const OCTET = "(25[0-5]|2[0-4]\\d|1\\d\\d|[1-9]?\\d)";
const V4 = `${OCTET}(\\.${OCTET}){3}`;
const GROUP = "[0-9a-fA-F]{1,4}";
const V6 = [
  `(${GROUP}:){7}(${GROUP}|:)`,
  `(${GROUP}:){6}(${V4}|:${GROUP}|:)`,
  // "::" after fewer leading groups leaves room for more that follow
  ...[5, 4, 3, 2, 1, 0].map(
    leading =>
      `${leading === 0 ? ":" : `(${GROUP}:){${leading}}`}((:${GROUP}){0,${5 - leading}}:${V4}|(:${GROUP}){1,${7 - leading}}|:)`
  )
].join("|");

export type CIDR = Refined<string, "CIDR">;
export const CIDR = PatternString<string>(
  `^(${V4}/(3[0-2]|[12]?\\d)|(${V6})(%[0-9a-zA-Z]+)?/(12[0-8]|1[01]\\d|[1-9]?\\d))$`
) as unknown as Codec<CIDR, string>;

/** The personal fiscal code; letters may stand for digits where two persons would share a code. */
const FISCAL_CODE =
  "^[A-Z]{6}[0-9LMNPQRSTUV]{2}[ABCDEHLMPRST][0-9LMNPQRSTUV]{2}[A-Z][0-9LMNPQRSTUV]{3}[A-Z]$";
export type FiscalCode = PatternString<typeof FISCAL_CODE>;
export const FiscalCode = PatternString(FISCAL_CODE);

const SANDBOX_FISCAL_CODE = "^[A-Z]{6}[0-9]{2}A[0-9]{2}Y[0-9]{3}X$";
export type SandboxFiscalCode = PatternString<typeof SANDBOX_FISCAL_CODE>;
/** of test users */
export const SandboxFiscalCode = PatternString(SANDBOX_FISCAL_CODE);

const ORGANIZATION_FISCAL_CODE = "^[0-9]{11}$";
export type OrganizationFiscalCode = PatternString<typeof ORGANIZATION_FISCAL_CODE>;
export const OrganizationFiscalCode = PatternString(ORGANIZATION_FISCAL_CODE);

const SEMVER = "^((0|[1-9]\\d*)\\.){2}(0|[1-9]\\d*)(\\.(0|[1-9]\\d*)){0,1}$";
export type Semver = PatternString<typeof SEMVER>;
/** 3 or 4 numbers */
export const Semver = PatternString(SEMVER);

const ULID = "^[0-9a-hjkmnp-tv-zA-HJKMNP-TV-Z]{26}$";
export type Ulid = PatternString<typeof ULID>;
export const Ulid = PatternString(ULID);

const PATH_SAFE = "^[0-9A-Za-z\\-._+]+$";
export type PathTraversalSafePathParam = Refined<string, "PathTraversalSafePathParam">;
/** An identifier that can't lead a request to another address. */
export const PathTraversalSafePathParam = refinedString<"PathTraversalSafePathParam">(
  "string that is safe in a path",
  text => new RegExp(PATH_SAFE).test(text) && text !== "." && text !== ".."
);
