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
  VarekCodeRoutes,
  VarekDetailsRoutes,
  VarekPaymentRoutes
} from "@/features/varek/store/routes";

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
  ROUTES.GALLERY_PERMISSION_INSTRUCTIONS,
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
  DOD_ROUTES.ACTIVATION.MAIN,
  DOD_ROUTES.DETAILS.MAIN,
  DOD_ROUTES.EYCA.ACTIVATION.MAIN,
  CDC_ROUTES.BONUS_REQUEST_MAIN,
  DORVAN_ROUTES.MAIN,
  VarekDetailsRoutes.VAREK_DETAILS_MAIN,
  VarekPaymentRoutes.VAREK_PAYMENT_MAIN,
  VarekCodeRoutes.VAREK_CODE_MAIN,
  ROUTES.WORKUNIT_GENERIC_FAILURE,
  ZENDESK_ROUTES.MAIN
] as const;

export type RootRoute = (typeof rootRoutes)[number];

/** Features that the remote configuration may switch off while the app runs, and what goes with them. */
const switches: ReadonlyArray<{
  readonly isOn: (state: GlobalState) => boolean;
  readonly routes: ReadonlyArray<RootRoute>;
}> = [
  {
    isOn: isDODEnabledSelector,
    routes: [DOD_ROUTES.ACTIVATION.MAIN, DOD_ROUTES.DETAILS.MAIN, DOD_ROUTES.EYCA.ACTIVATION.MAIN]
  },
  { isOn: isCdcEnabledSelector, routes: [CDC_ROUTES.BONUS_REQUEST_MAIN] }
];

export const mountedRoutesSelector = createSelector(
  switches.map(({ isOn }) => isOn),
  (...areOn) => {
    const missing = new Set(switches.flatMap(({ routes }, index) => (areOn[index] ? [] : routes)));
    return rootRoutes.filter(route => !missing.has(route));
  }
);
