/** Which features the remote configuration switches on. Everything reads off until the first copy arrives. */
import { createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import {
  cdcEnabled,
  dodMerchantsV2Enabled,
  kestoEnabled,
  premiumMessagesOptInEnabled,
  scanAdditionalBarcodesEnabled
} from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { isVarekTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import {
  backendStatusSelector,
  configSelector,
  fromConfig,
  isPropertyWithMinAppVersionEnabled,
  platformVersion,
  supportsAppVersion
} from "./backendStatus";

export const paymentsConfigSelector = createSelector(
  configSelector,
  O.map(({ payments }) => payments)
);
export const preferredPspsByOriginSelector = (state: GlobalState) =>
  fromConfig(state, ({ payments }) => payments.preferredPspsByOrigin);
export const assistanceToolConfigSelector = (state: GlobalState) =>
  fromConfig(state, ({ assistanceTool }) => assistanceTool.tool);
export const isPaypalEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ paypal }) => paypal.enabled) ?? false;

const noBancomatPay = { display: false, onboarding: false, payment: false };
export const bancomatPayConfigSelector = (state: GlobalState) =>
  fromConfig(state, ({ bancomatPay }) => bancomatPay) ?? noBancomatPay;

export const isDODEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ dod }) => dod.enabled) ?? false;
export const dodMerchantVersionSelector = (state: GlobalState) =>
  dodMerchantsV2Enabled && fromConfig(state, ({ dod }) => dod.merchants_v2);
export const isCdcEnabledSelector = (state: GlobalState) =>
  cdcEnabled && (fromConfig(state, ({ cdc }) => cdc.enabled) ?? false);
export const isPremiumMessagesOptInOutEnabledSelector = (state: GlobalState) =>
  premiumMessagesOptInEnabled &&
  (fromConfig(state, ({ premiumMessages }) => premiumMessages.opt_in_out_enabled) ?? false);

const noDataMatrix = { dataMatrixPosteEnabled: false };
export const barcodesScannerConfigSelector = (state: GlobalState) =>
  (scanAdditionalBarcodesEnabled
    ? fromConfig(state, ({ barcodesScanner }) => barcodesScanner)
    : undefined) ?? noDataMatrix;

export const fimsDomainSelector = (state: GlobalState) =>
  fromConfig(state, ({ fims }) => fims.domain);
export const fimsRequiresAppUpdateSelector = (state: GlobalState) =>
  !isPropertyWithMinAppVersionEnabled({
    backendStatus: backendStatusSelector(state),
    mainLocalFlag: true,
    configPropertyName: "fims"
  });

export const isKorvelEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => korvel.enabled) ?? false;
export const isKorvelAppVersionSupportedSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => supportsAppVersion(korvel.min_app_version)) ?? false;
export const korvelMinAppVersionSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => platformVersion(korvel.min_app_version)) ?? "-";
export const korvelFrontendUrlSelector = (state: GlobalState) =>
  fromConfig(state, ({ korvel }) => korvel.frontend_url) ?? "";

export const isKestoEnabledSelector = (state: GlobalState) =>
  kestoEnabled &&
  (fromConfig(state, ({ kesto }) => supportsAppVersion(kesto.min_app_version)) ?? false);
export const isVarekEnabledSelector = (state: GlobalState) =>
  isVarekTestEnabledSelector(state) &&
  (fromConfig(state, ({ varek }) => supportsAppVersion(varek.min_app_version)) ?? false);
export const isDorvanEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ dorvan }) => supportsAppVersion(dorvan.min_app_version) && dorvan.enabled) ??
  false;

export const isNewPaymentSectionEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ newPaymentSection }) =>
    supportsAppVersion(newPaymentSection.min_app_version)
  ) ?? false;
/** With the new payments section the settings leave the tab bar. */
export const isSettingsVisibleAndHideProfileSelector = isNewPaymentSectionEnabledSelector;
export const paymentsFeedbackBannerConfigSelector = (state: GlobalState) =>
  fromConfig(state, ({ newPaymentSection }) => newPaymentSection.feedbackBanner);
export const isPaymentsFeedbackBannerEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ newPaymentSection }) =>
    supportsAppVersion(newPaymentSection.feedbackBanner?.min_app_version)
  ) ?? false;
