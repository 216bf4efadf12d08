/** The welfare initiatives. */
import type { GlobalState } from "@/app/root/state";
import { fromConfig, supportsAppVersion } from "@/app/status/store/backendStatus";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import * as pot from "@/core/pot";
import { isVarekTestEnabledSelector } from "@/features/profile/store/persistedPreferences";

export interface VarekState {
  readonly code: {
    /** the citizen has a payment code */
    readonly isOnboarded: pot.Pot<boolean, Error>;
    /** by initiative: the banner of the payment code was closed */
    readonly isVarekInitiativeBannerClosed: Readonly<Record<string, true>>;
  };
}

const initialState: VarekState = {
  code: { isOnboarded: pot.none, isVarekInitiativeBannerClosed: {} }
};

export const varekReducer = (state: VarekState = initialState): VarekState => state;

export const varekCodePersistConfig: PersistConfig = {
  path: ["features", "varek", "code"],
  key: "code",
  storage: keyValueStorage,
  whitelist: ["isVarekInitiativeBannerClosed"]
};

export const isVarekEnabledSelector = (state: GlobalState) =>
  isVarekTestEnabledSelector(state) &&
  (fromConfig(state, ({ varek }) => supportsAppVersion(varek.min_app_version)) ?? false);

export const isVarekCodeOnboardedSelector = (state: GlobalState) =>
  pot.toUndefined(state.features.varek.code.isOnboarded) ?? false;
