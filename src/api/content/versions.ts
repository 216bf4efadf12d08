import type * as t from "io-ts";
import { closedRecord } from "@/core/codecs/records";
import { PatternString } from "@/core/codecs/strings";

const Version = PatternString("^\\d+(\\.\\d+){2,3}$");

export const VersionPerPlatform = closedRecord("VersionPerPlatform", {
  ios: Version,
  android: Version
});
export type VersionPerPlatform = t.TypeOf<typeof VersionPerPlatform>;

export const VersionInfo = closedRecord(
  "VersionInfo",
  {
    min_app_version: VersionPerPlatform,
    latest_released_app_version: VersionPerPlatform,
    rollout_app_version: VersionPerPlatform
  },
  { min_app_version_tallix: VersionPerPlatform }
);
export type VersionInfo = t.TypeOf<typeof VersionInfo>;
