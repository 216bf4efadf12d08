/** The ways to the screens that find accounts and cards, for whoever is outside of them. */
import { ROUTES } from "@/app/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import type { PlainScreen, ScreenParams } from "@/navigation/service/screens";
import {
  WALLET_ONBOARDING_BPAY_ROUTES,
  WALLET_ONBOARDING_COBADGE_ROUTES
} from "./store/onboardingRoutes";

const toBPay = (screen: PlainScreen) => () =>
  NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
    screen: WALLET_ONBOARDING_BPAY_ROUTES.MAIN,
    params: { screen }
  });

export const navigateToOnboardingBPaySearchStartScreen = toBPay(
  WALLET_ONBOARDING_BPAY_ROUTES.START
);
export const navigateToOnboardingBPayChooseBank = toBPay(WALLET_ONBOARDING_BPAY_ROUTES.CHOOSE_BANK);
export const navigateToOnboardingBPaySearchAvailableUserAccount = toBPay(
  WALLET_ONBOARDING_BPAY_ROUTES.SEARCH_AVAILABLE_USER_ACCOUNT
);

const toCoBadge = (screen: PlainScreen) => () =>
  NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
    screen: WALLET_ONBOARDING_COBADGE_ROUTES.MAIN,
    params: { screen }
  });

export const navigateToOnboardingCoBadgeChooseTypeStartScreen = (
  params: NonNullable<ScreenParams<typeof WALLET_ONBOARDING_COBADGE_ROUTES.CHOOSE_TYPE>>
) =>
  NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
    screen: WALLET_ONBOARDING_COBADGE_ROUTES.MAIN,
    params: { screen: WALLET_ONBOARDING_COBADGE_ROUTES.CHOOSE_TYPE, params }
  });
export const navigateToOnboardingCoBadgeSearchStartScreen = toCoBadge(
  WALLET_ONBOARDING_COBADGE_ROUTES.START
);
export const navigateToOnboardingCoBadgeSearchAvailable = toCoBadge(
  WALLET_ONBOARDING_COBADGE_ROUTES.SEARCH_AVAILABLE
);
