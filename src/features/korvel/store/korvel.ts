/** The activation of the legal notifications. */
import type { GlobalState } from "@/app/root/state";
import { fromConfig, platformVersion, supportsAppVersion } from "@/app/status/store/backendStatus";

export type KorvelState = Readonly<Record<string, never>>;

const initialState: KorvelState = {};

export const korvelReducer = (state: KorvelState = initialState): KorvelState => state;

export const isKorvelEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => korvel.enabled) ?? false;
export const isKorvelAppVersionSupportedSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => supportsAppVersion(korvel.min_app_version)) ?? false;
export const korvelMinAppVersionSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => platformVersion(korvel.min_app_version)) ?? "-";
export const korvelFrontendUrlSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => korvel.frontend_url) ?? "";
