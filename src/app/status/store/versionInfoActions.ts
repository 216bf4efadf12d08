import type { VersionInfo } from "@/api/content/versions";
import { asyncAction } from "@/core/actions";

const versionInfoLoad = asyncAction("VERSION_INFO_LOAD")<void, VersionInfo, Error>();
export const versionInfoLoadSuccess = versionInfoLoad.success;
export const versionInfoLoadFailure = versionInfoLoad.failure;
