/** The registry of banks, and which of them issue co-badge cards. */
import * as t from "io-ts";
import { contentRepoUrl } from "@/app/config";
import { Integer } from "@/core/codecs/numbers";
import { closedRecord, dictionary, enumeration, list, record } from "@/core/codecs/records";

export const Abi = record("Abi", {}, { abi: t.string, logoUrl: t.string, name: t.string });
export type Abi = t.TypeOf<typeof Abi>;

/** Of the bank with this code. */
export const bankLogoUrl = (abi: string): string => `${contentRepoUrl}/logos/abi/${abi}.png`;

export const AbiListResponse = record(
  "AbiListResponse",
  {},
  { data: list(Abi), size: Integer, start: Integer, total: Integer }
);
export type AbiListResponse = t.TypeOf<typeof AbiListResponse>;

export const CoBadgeIssuer = closedRecord("CoBadgeIssuer", { abi: t.string, name: t.string });

export const StatusEnum = {
  enabled: "enabled",
  disabled: "disabled",
  unavailable: "unavailable"
} as const;

export const CoBadgeService = closedRecord("CoBadgeService", {
  status: enumeration("status", StatusEnum),
  issuers: list(CoBadgeIssuer)
});
export type CoBadgeService = t.TypeOf<typeof CoBadgeService>;

export const CoBadgeServices = dictionary(CoBadgeService, "CoBadgeServices");
export type CoBadgeServices = t.TypeOf<typeof CoBadgeServices>;
