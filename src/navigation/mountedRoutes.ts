/** Which of the outermost routes there are now, by name: links ask for them before the screens themselves are loaded. */
import { createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { isCdcEnabledSelector, isDODEnabledSelector } from "@/features/bonus/store/bonus";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { CDC_ROUTES } from "@/features/cultureCard/store/routes";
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
import { type RootRoute, rootRoutes } from "./service/screens";

/** What may be switched off while the app runs, and what goes with it. */
const switches: ReadonlyArray<{
  readonly isOn: (state: GlobalState) => boolean;
  readonly routes: ReadonlyArray<RootRoute>;
}> = [
  {
    isOn: isDODEnabledSelector,
    routes: [DOD_ROUTES.ACTIVATION.MAIN, DOD_ROUTES.DETAILS.MAIN, DOD_ROUTES.EYCA.ACTIVATION.MAIN]
  },
  { isOn: isCdcEnabledSelector, routes: [CDC_ROUTES.BONUS_REQUEST_MAIN] },
  {
    isOn: isVarekEnabledSelector,
    routes: [
      VarekOnboardingRoutes.VAREK_ONBOARDING_MAIN,
      VarekDetailsRoutes.VAREK_DETAILS_MAIN,
      VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR,
      VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_MAIN,
      VarekPaymentRoutes.VAREK_PAYMENT_CODE_SCAN,
      VarekPaymentRoutes.VAREK_PAYMENT_MAIN,
      VarekCodeRoutes.VAREK_CODE_MAIN,
      VarekBarcodeRoutes.VAREK_BARCODE_MAIN
    ]
  }
];

const names = Object.keys(rootRoutes) as ReadonlyArray<RootRoute>;

export const mountedRoutesSelector = createSelector(
  switches.map(({ isOn }) => isOn),
  (...areOn) => {
    const missing = new Set(switches.flatMap(({ routes }, index) => (areOn[index] ? [] : routes)));
    return names.filter(route => !missing.has(route));
  }
);
