/** Which versions of the app may still be used. What can't be read never locks anyone out. */
import type { Action } from "@reduxjs/toolkit";
import type { VersionInfo, VersionPerPlatform } from "@/api/content/versions";
import type { GlobalState } from "@/app/root/state";
import { supportsAppVersion } from "./backendStatus";
import { versionInfoLoadFailure, versionInfoLoadSuccess } from "./versionInfoActions";

export type VersionInfoState = VersionInfo | null;

export const versionInfoReducer = (
  state: VersionInfoState = null,
  action: Action
): VersionInfoState => {
  if (versionInfoLoadSuccess.match(action)) {
    return action.payload;
  }
  return versionInfoLoadFailure.match(action) ? null : state;
};

export const isSupported = (pair: VersionPerPlatform | undefined) => supportsAppVersion(pair);

export const versionInfoDataSelector = (state: GlobalState) => state.versionInfo;
export const isAppSupportedSelector = (state: GlobalState) =>
  isSupported(state.versionInfo?.min_app_version);
export const isTallixSupportedSelector = (state: GlobalState) =>
  isSupported(state.versionInfo?.min_app_version_tallix);
