/** One function for each core screen that workers and other navigators lead to. */
import { CommonActions } from "@react-navigation/native";
import { ROUTES } from "@/app/store/routes";
import type {
  BancomatPaymentMethod,
  BPayPaymentMethod,
  CreditCardPaymentMethod
} from "@/features/paymentManager/store/paymentMethods";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { NavigationService } from "./NavigationService";
import {
  type NavigatorScreen,
  navigateAction,
  type ParamsArgument,
  type PlainScreen,
  type Screen,
  type ScreenParams
} from "./screens";

const resetTo = (name: PlainScreen) => () =>
  NavigationService.dispatchNavigationAction(CommonActions.reset({ index: 0, routes: [{ name }] }));

const to = (navigator: NavigatorScreen, screen: PlainScreen) => () =>
  NavigationService.dispatchNavigationAction(CommonActions.navigate(navigator, { screen }));

const toWith =
  <Name extends Screen>(navigator: NavigatorScreen, screen: Name) =>
  (...[params]: ParamsArgument<Name>) =>
    NavigationService.dispatchNavigationAction(
      CommonActions.navigate(navigator, params ? { screen, params } : { screen })
    );

const toOnboarding = (screen: PlainScreen) => to(ROUTES.ONBOARDING, screen);
const toProfile = (screen: PlainScreen) => to(ROUTES.PROFILE_NAVIGATOR, screen);
const toWallet = <Name extends Screen>(screen: Name) => toWith(ROUTES.WALLET_NAVIGATOR, screen);
/** On top of what is open there: going back to a screen of the same kind would close the rest. */
const overWallet =
  <Name extends Screen>(screen: Name) =>
  (params: ScreenParams<Name>) =>
    NavigationService.dispatchNavigationAction(
      CommonActions.navigate(ROUTES.WALLET_NAVIGATOR, { screen, params, pop: false })
    );

export const resetToAuthenticationRoute = resetTo(ROUTES.AUTHENTICATION);
export const navigateToMainNavigatorAction = resetTo(ROUTES.MAIN);
export const navigateBack = () =>
  NavigationService.dispatchNavigationAction(CommonActions.goBack());
export const navigateToOnboardingPinScreenAction = toOnboarding(ROUTES.ONBOARDING_PIN);
export const navigateToTosScreen = toOnboarding(ROUTES.ONBOARDING_TOS);
export const navigateToServicesPreferenceModeSelectionScreen = toWith(
  ROUTES.ONBOARDING,
  ROUTES.ONBOARDING_SERVICES_PREFERENCE
);
export const navigateToServiceDetailsScreen = toWith(
  SERVICES_ROUTES.SERVICES_NAVIGATOR,
  SERVICES_ROUTES.SERVICE_DETAIL
);
export const navigateToRemoveAccountSuccess = toProfile(ROUTES.PROFILE_REMOVE_ACCOUNT_SUCCESS);
export const navigateToPrivacyScreen = toProfile(ROUTES.PROFILE_PRIVACY_MAIN);
export const navigateToWalletHome = toWith(ROUTES.MAIN, ROUTES.WALLET_HOME);
export const navigateToWalletAddPaymentMethod = toWallet(ROUTES.WALLET_ADD_PAYMENT_METHOD);
export const navigateToWalletAddCreditCard = toWallet(ROUTES.WALLET_ADD_CARD);
export const navigateToTransactionDetailsScreen = toWallet(ROUTES.WALLET_TRANSACTION_DETAILS);
export const navigateToCreditCardDetailScreen = toWallet(ROUTES.WALLET_CREDIT_CARD_DETAIL);
export const navigateToBancomatDetailScreen = (bancomat: BancomatPaymentMethod) =>
  toWallet(ROUTES.WALLET_BANCOMAT_DETAIL)({ bancomat });
export const navigateToBPayDetailScreen = (bPay: BPayPaymentMethod) =>
  toWallet(ROUTES.WALLET_BPAY_DETAIL)({ bPay });
export const navigateToCobadgeDetailScreen = (cobadge: CreditCardPaymentMethod) =>
  toWallet(ROUTES.WALLET_COBADGE_DETAIL)({ cobadge });
export const navigateToPaymentTransactionSummaryScreen = toWallet(
  ROUTES.PAYMENT_TRANSACTION_SUMMARY
);
export const navigateToPaymentTransactionErrorScreen = toWallet(ROUTES.PAYMENT_TRANSACTION_ERROR);
export const navigateToPaymentPickPaymentMethodScreen = toWallet(
  ROUTES.PAYMENT_PICK_PAYMENT_METHOD
);
/** To another method than the one about to be confirmed. */
export const navigateToPaymentChangeMethodScreen = overWallet(ROUTES.PAYMENT_PICK_PAYMENT_METHOD);
export const navigateToPaymentPickPspScreen = overWallet(ROUTES.PAYMENT_PICK_PSP);
export const navigateToPaymentConfirmPaymentMethodScreen = toWallet(
  ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD
);
export const navigateToWorkunitGenericFailureScreen = () =>
  NavigationService.dispatchNavigationAction(navigateAction(ROUTES.WORKUNIT_GENERIC_FAILURE));
