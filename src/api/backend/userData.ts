/** The citizen's requests to download or delete their personal data. */
import type * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { Integer } from "@/core/codecs/numbers";
import { enumeration, record } from "@/core/codecs/records";

export const UserDataProcessingChoiceEnum = { DOWNLOAD: "DOWNLOAD", DELETE: "DELETE" } as const;
export const UserDataProcessingChoice = enumeration(
  "UserDataProcessingChoice",
  UserDataProcessingChoiceEnum
);
export type UserDataProcessingChoice = t.TypeOf<typeof UserDataProcessingChoice>;

export const UserDataProcessingStatusEnum = {
  PENDING: "PENDING",
  WIP: "WIP",
  CLOSED: "CLOSED",
  FAILED: "FAILED",
  ABORTED: "ABORTED"
} as const;
export const UserDataProcessingStatus = enumeration(
  "UserDataProcessingStatus",
  UserDataProcessingStatusEnum
);
export type UserDataProcessingStatus = t.TypeOf<typeof UserDataProcessingStatus>;

export const UserDataProcessing = record(
  "UserDataProcessing",
  { choice: UserDataProcessingChoice, status: UserDataProcessingStatus, version: Integer },
  { created_at: UTCISODateFromString, updated_at: UTCISODateFromString }
);
export type UserDataProcessing = t.TypeOf<typeof UserDataProcessing>;
