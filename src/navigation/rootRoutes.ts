/** What lies above the tabs, by name: links ask for it before the screens themselves are loaded. */
import { createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { ROUTES } from "@/app/store/routes";
import { PaymentsBarcodeRoutes } from "@/features/barcodes/store/routes";
import { isCdcEnabledSelector, isDODEnabledSelector } from "@/features/bonus/store/bonus";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { CDC_ROUTES } from "@/features/cultureCard/store/routes";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { FIMS_ROUTES } from "@/features/fims/store/routes";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { NOTIFICATIONS_ROUTES } from "@/features/notifications/store/routes";
import {
  PaymentsCheckoutRoutes,
  PaymentsMethodDetailsRoutes,
  PaymentsOnboardingRoutes,
  PaymentsTransactionBizEventsRoutes,
  PaymentsTransactionRoutes
} from "@/features/payments/store/routes";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import {
  VarekBarcodeRoutes,
  VarekCodeRoutes,
  VarekConfigurationRoutes,
  VarekDetailsRoutes,
  VarekOnboardingRoutes,
  VarekPaymentRoutes,
  VarekUnsubscriptionRoutes
} from "@/features/varek/store/routes";
import { isVarekEnabledSelector } from "@/features/varek/store/varek";

const dodRoutes = [
  DOD_ROUTES.ACTIVATION.MAIN,
  DOD_ROUTES.DETAILS.MAIN,
  DOD_ROUTES.EYCA.ACTIVATION.MAIN
] as const;

const varekRoutes = [
  VarekOnboardingRoutes.VAREK_ONBOARDING_MAIN,
  VarekDetailsRoutes.VAREK_DETAILS_MAIN,
  VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR,
  VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_MAIN,
  VarekPaymentRoutes.VAREK_PAYMENT_CODE_SCAN,
  VarekPaymentRoutes.VAREK_PAYMENT_MAIN,
  VarekCodeRoutes.VAREK_CODE_MAIN,
  VarekBarcodeRoutes.VAREK_BARCODE_MAIN
] as const;

const rootRoutes = [
  ROUTES.MAIN,
  ROUTES.ONBOARDING,
  ROUTES.CHECK_EMAIL,
  ROUTES.UNSUPPORTED_DEVICE,
  MESSAGES_ROUTES.MESSAGES_NAVIGATOR,
  NOTIFICATIONS_ROUTES.SYSTEM_NOTIFICATION_PERMISSIONS,
  MESSAGES_ROUTES.MESSAGES_SEARCH,
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.PROFILE_NAVIGATOR,
  ROUTES.BARCODE_SCAN,
  PaymentsBarcodeRoutes.PAYMENT_BARCODE_NAVIGATOR,
  PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR,
  PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_NAVIGATOR,
  PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_NAVIGATOR,
  PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_NAVIGATOR,
  PaymentsTransactionRoutes.PAYMENT_TRANSACTION_NAVIGATOR,
  SERVICES_ROUTES.SERVICES_NAVIGATOR,
  SERVICES_ROUTES.SEARCH,
  FIMS_ROUTES.MAIN,
  KESTO_ROUTES.MAIN,
  ...dodRoutes,
  CDC_ROUTES.BONUS_REQUEST_MAIN,
  DORVAN_ROUTES.MAIN,
  ...varekRoutes,
  ROUTES.WORKUNIT_GENERIC_FAILURE,
  ZENDESK_ROUTES.MAIN
] as const;

export type RootRoute = (typeof rootRoutes)[number];

/** What may be switched off while the app runs, and what goes with it. */
const switches: ReadonlyArray<{
  readonly isOn: (state: GlobalState) => boolean;
  readonly routes: ReadonlyArray<RootRoute>;
}> = [
  { isOn: isDODEnabledSelector, routes: dodRoutes },
  { isOn: isCdcEnabledSelector, routes: [CDC_ROUTES.BONUS_REQUEST_MAIN] },
  { isOn: isVarekEnabledSelector, routes: varekRoutes }
];

export const mountedRoutesSelector = createSelector(
  switches.map(({ isOn }) => isOn),
  (...areOn) => {
    const missing = new Set(switches.flatMap(({ routes }, index) => (areOn[index] ? [] : routes)));
    return rootRoutes.filter(route => !missing.has(route));
  }
);
