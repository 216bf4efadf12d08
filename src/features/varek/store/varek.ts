/** The welfare initiatives. */
import { type Action, combineReducers } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { fromConfig, supportsAppVersion } from "@/app/status/store/backendStatus";
import { loadedBy, never } from "@/app/store/loaded";
import { isVarekTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { clearCache } from "@/features/profile/store/profileActions";
import { barcodeReducer } from "./barcode";
import { codeReducer } from "./code";
import { configurationReducer } from "./configuration";
import { initiativeReducer, timelineReducer } from "./initiative";
import { varekUnsubscribeAction } from "./initiativeActions";
import { confirmedPurchasesReducer } from "./payment";
import { leftInitiativesReducer } from "./unsubscription";
import { walletReducer } from "./wallet";

const reducer = combineReducers({
  wallet: walletReducer,
  initiative: initiativeReducer,
  timeline: timelineReducer,
  code: codeReducer,
  configuration: configurationReducer,
  barcode: barcodeReducer,
  confirmedPurchases: confirmedPurchasesReducer,
  /** the withdrawal from an initiative */
  unsubscription: loadedBy(varekUnsubscribeAction, { isKept: never }),
  left: leftInitiativesReducer
});
export type VarekState = ReturnType<typeof reducer>;

/**
 * All of it is the citizen's, but that a banner was closed on this phone. Who comes back may find a payment code that
 * they have never seen.
 */
export const varekWithoutCitizen = ({ code }: VarekState): VarekState => {
  const initial = reducer(undefined, { type: "INITIAL_STATE" });
  const { isVarekInitiativeBannerClosed, isSeen } = code;
  return { ...initial, code: { ...initial.code, isVarekInitiativeBannerClosed, isSeen } };
};

/** The same citizen may be back: what they have left stays so. */
const withoutCache = (state: VarekState): VarekState => ({
  ...varekWithoutCitizen(state),
  left: state.left
});

export const varekReducer = (state: VarekState | undefined, action: Action): VarekState =>
  reducer(state && clearCache.match(action) ? withoutCache(state) : state, action);

export const isVarekEnabledSelector = (state: GlobalState) =>
  isVarekTestEnabledSelector(state) &&
  (fromConfig(state, ({ varek }) => supportsAppVersion(varek.min_app_version)) ?? false);
