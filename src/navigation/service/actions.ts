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
const toLogin = (screen: PlainScreen) => to(ROUTES.AUTHENTICATION, screen);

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
/** @public */
export const navigateToIdpSelectionScreenAction = toLogin(ROUTES.AUTHENTICATION_IDP_SELECTION);
/** @public */
export const navigateToSPIDLogin = toLogin(ROUTES.AUTHENTICATION_IDP_LOGIN);
/** @public */
export const navigateToSPIDTestIDP = toLogin(ROUTES.AUTHENTICATION_IDP_TEST);
/** @public */
export const navigateToCieInvalidScreen = toLogin(ROUTES.CIE_EXPIRED_SCREEN);
/** @public */
export const navigateToCiePinScreen = toLogin(ROUTES.CIE_PIN_SCREEN);
/** @public */
export const navigateToCieCardReaderScreen = toWith(
  ROUTES.AUTHENTICATION,
  ROUTES.CIE_CARD_READER_SCREEN
);
export const navigateToOnboardingPinScreenAction = toOnboarding(ROUTES.ONBOARDING_PIN);
export const navigateToTosScreen = toOnboarding(ROUTES.ONBOARDING_TOS);
/** @public */
export const navigateToOnboardingServicePreferenceCompleteAction = toOnboarding(
  ROUTES.ONBOARDING_SERVICES_PREFERENCE_COMPLETE
);
export const navigateToServicesPreferenceModeSelectionScreen = toWith(
  ROUTES.ONBOARDING,
  ROUTES.ONBOARDING_SERVICES_PREFERENCE
);
export const navigateToServiceDetailsScreen = toWith(
  SERVICES_ROUTES.SERVICES_NAVIGATOR,
  SERVICES_ROUTES.SERVICE_DETAIL
);
/** @public */
export const navigateToEmailForwardingPreferenceScreen = toProfile(
  ROUTES.PROFILE_PREFERENCES_EMAIL_FORWARDING
);
/** @public */
export const navigateToCalendarPreferenceScreen = toProfile(ROUTES.PROFILE_PREFERENCES_CALENDAR);
/** @public */
export const navigateToLanguagePreferenceScreen = toProfile(ROUTES.PROFILE_PREFERENCES_LANGUAGE);
/** @public */
export const navigateToLogout = toProfile(ROUTES.PROFILE_LOGOUT);
/** @public */
export const navigateToRemoveAccountDetailScreen = toProfile(ROUTES.PROFILE_REMOVE_ACCOUNT_DETAILS);
export const navigateToRemoveAccountSuccess = toProfile(ROUTES.PROFILE_REMOVE_ACCOUNT_SUCCESS);
export const navigateToPrivacyScreen = toProfile(ROUTES.PROFILE_PRIVACY_MAIN);
/** @public */
export const navigateToPrivacyShareData = toProfile(ROUTES.PROFILE_PRIVACY_SHARE_DATA);
export const navigateToWalletHome = toWith(ROUTES.MAIN, ROUTES.WALLET_HOME);
export const navigateToWalletAddPaymentMethod = toWallet(ROUTES.WALLET_ADD_PAYMENT_METHOD);
export const navigateToWalletAddCreditCard = toWallet(ROUTES.WALLET_ADD_CARD);
/** @public */
export const navigateToWalletConfirmCardDetails = toWallet(ROUTES.WALLET_CONFIRM_CARD_DETAILS);
/** @public */
export const navigateToAddCreditCardOutcomeCode = toWallet(
  ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE
);
/** @public */
export const navigateToCreditCardOnboardingAttempt = toWallet(
  ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPT_DETAIL
);
export const navigateToTransactionDetailsScreen = toWallet(ROUTES.WALLET_TRANSACTION_DETAILS);
export const navigateToCreditCardDetailScreen = toWallet(ROUTES.WALLET_CREDIT_CARD_DETAIL);
export const navigateToBancomatDetailScreen = (bancomat: BancomatPaymentMethod) =>
  toWallet(ROUTES.WALLET_BANCOMAT_DETAIL)({ bancomat });
export const navigateToBPayDetailScreen = (bPay: BPayPaymentMethod) =>
  toWallet(ROUTES.WALLET_BPAY_DETAIL)({ bPay });
export const navigateToCobadgeDetailScreen = (cobadge: CreditCardPaymentMethod) =>
  toWallet(ROUTES.WALLET_COBADGE_DETAIL)({ cobadge });
/**
 * Only makes the action: its caller dispatches it after going back to the first screen.
 * @public
 */
export const navigateToPayPalDetailScreen = () =>
  navigateAction(ROUTES.WALLET_NAVIGATOR, { screen: ROUTES.WALLET_PAYPAL_DETAIL });
/** @public */
export const navigateToPaymentManualDataInsertion = toWallet(ROUTES.PAYMENT_MANUAL_DATA_INSERTION);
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
/** @public */
export const navigateToPaymentHistoryDetail = toWallet(ROUTES.PAYMENT_HISTORY_DETAIL_INFO);
/** @public */
export const navigateToPaymentOutcomeCode = toWallet(ROUTES.PAYMENT_OUTCOMECODE_MESSAGE);
export const navigateToWorkunitGenericFailureScreen = () =>
  NavigationService.dispatchNavigationAction(navigateAction(ROUTES.WORKUNIT_GENERIC_FAILURE));
