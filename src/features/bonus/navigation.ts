/** The ways to the screens of the youth card, for whoever is outside of them. */
import { NavigationService } from "@/navigation/service/NavigationService";
import type { PlainScreen } from "@/navigation/service/screens";
import { DOD_ROUTES } from "./store/routes";

const { ACTIVATION, EYCA, DETAILS } = DOD_ROUTES;

type Navigator = typeof ACTIVATION.MAIN | typeof DETAILS.MAIN;

const to = (navigator: Navigator, screen: PlainScreen) => () =>
  NavigationService.navigate(navigator, { screen });

export const navigateToDodActivationInformationTos = to(
  ACTIVATION.MAIN,
  ACTIVATION.INFORMATION_TOS
);
export const navigateToDodActivationLoading = to(ACTIVATION.MAIN, ACTIVATION.LOADING);
export const navigateToDodAlreadyActive = to(ACTIVATION.MAIN, ACTIVATION.EXISTS);
export const navigateToDodActivationPending = to(ACTIVATION.MAIN, ACTIVATION.PENDING);
export const navigateToDodActivationTimeout = to(ACTIVATION.MAIN, ACTIVATION.TIMEOUT);
export const navigateToDodActivationIneligible = to(ACTIVATION.MAIN, ACTIVATION.INELIGIBLE);
export const navigateToDodActivationCompleted = to(ACTIVATION.MAIN, ACTIVATION.COMPLETED);
export const navigateToEycaActivationLoading = () =>
  NavigationService.resume(EYCA.ACTIVATION.MAIN, { screen: EYCA.ACTIVATION.LOADING });
export const navigateToDodDetails = to(DETAILS.MAIN, DETAILS.DETAILS);
export const navigateToDodMerchantsTabs = to(DETAILS.MAIN, DETAILS.MERCHANTS.TABS);
