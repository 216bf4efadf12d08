/** The session as the backend describes it, with the tokens that open the other backends. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { enumeration, list, record, union } from "@/core/codecs/records";
import { PatternString } from "@/core/codecs/strings";

export const SpidLevelEnum = {
  "https://www.spid.gov.it/SpidL1": "https://www.spid.gov.it/SpidL1",
  "https://www.spid.gov.it/SpidL2": "https://www.spid.gov.it/SpidL2",
  "https://www.spid.gov.it/SpidL3": "https://www.spid.gov.it/SpidL3"
} as const;
export const SpidLevel = enumeration("SpidLevel", SpidLevelEnum);

export const AssertionRefSha512 = PatternString("^(sha512-[A-Za-z0-9-_=]{1,88})$");
export const AssertionRefSha384 = PatternString("^(sha384-[A-Za-z0-9-_=]{1,66})$");
export const AssertionRefSha256 = PatternString("^(sha256-[A-Za-z0-9-_=]{1,44})$");
/** names the device key to which the session is bound */
export const AssertionRef = union(
  "AssertionRef",
  AssertionRefSha512,
  AssertionRefSha384,
  AssertionRefSha256
);
export type AssertionRef = t.TypeOf<typeof AssertionRef>;

export const PublicSession = record(
  "PublicSession",
  {},
  {
    spidLevel: SpidLevel,
    lollipopAssertionRef: AssertionRef,
    walletToken: t.string,
    myPortalToken: t.string,
    bpdToken: t.string,
    zendeskToken: t.string,
    fimsToken: t.string
  }
);
export type PublicSession = t.TypeOf<typeof PublicSession>;

export const SuccessResponse = record("SuccessResponse", {}, { message: t.string });

export const SessionInfo = record("SessionInfo", {
  createdAt: UTCISODateFromString,
  sessionToken: t.string
});
export const SessionsList = record("SessionsList", { sessions: list(SessionInfo) });

export const SupportToken = record("SupportToken", {
  access_token: t.string,
  expires_in: t.number
});
