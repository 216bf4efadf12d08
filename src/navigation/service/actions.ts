/** One function for each core screen that workers and other navigators lead to. */
import { CommonActions } from "@react-navigation/native";
import { ROUTES } from "@/app/store/routes";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { NavigationService } from "./NavigationService";

const resetTo = (name: string) => () =>
  NavigationService.dispatchNavigationAction(CommonActions.reset({ index: 0, routes: [{ name }] }));

const nested = (navigator: string, screen: string, params?: object) =>
  CommonActions.navigate(navigator, params ? { screen, params } : { screen });

const to = (navigator: string, screen: string) => () =>
  NavigationService.dispatchNavigationAction(nested(navigator, screen));

const toWith =
  <Params extends object = object>(navigator: string, screen: string) =>
  (params?: Params) =>
    NavigationService.dispatchNavigationAction(nested(navigator, screen, params));

export const resetToAuthenticationRoute = resetTo(ROUTES.AUTHENTICATION);
export const navigateToMainNavigatorAction = resetTo(ROUTES.MAIN);
export const navigateBack = () =>
  NavigationService.dispatchNavigationAction(CommonActions.goBack());
export const navigateToIdpSelectionScreenAction = to(
  ROUTES.AUTHENTICATION,
  ROUTES.AUTHENTICATION_IDP_SELECTION
);
export const navigateToSPIDLogin = to(ROUTES.AUTHENTICATION, ROUTES.AUTHENTICATION_IDP_LOGIN);
export const navigateToSPIDTestIDP = to(ROUTES.AUTHENTICATION, ROUTES.AUTHENTICATION_IDP_TEST);
export const navigateToCieInvalidScreen = to(ROUTES.AUTHENTICATION, ROUTES.CIE_EXPIRED_SCREEN);
export const navigateToCiePinScreen = to(ROUTES.AUTHENTICATION, ROUTES.CIE_PIN_SCREEN);
export const navigateToCieCardReaderScreen = toWith(
  ROUTES.AUTHENTICATION,
  ROUTES.CIE_CARD_READER_SCREEN
);
export const navigateToOnboardingPinScreenAction = to(ROUTES.ONBOARDING, ROUTES.ONBOARDING_PIN);
export const navigateToTosScreen = to(ROUTES.ONBOARDING, ROUTES.ONBOARDING_TOS);
export const navigateToOnboardingServicePreferenceCompleteAction = to(
  ROUTES.ONBOARDING,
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
export const navigateToEmailForwardingPreferenceScreen = to(
  ROUTES.PROFILE_NAVIGATOR,
  ROUTES.PROFILE_PREFERENCES_EMAIL_FORWARDING
);
export const navigateToCalendarPreferenceScreen = to(
  ROUTES.PROFILE_NAVIGATOR,
  ROUTES.PROFILE_PREFERENCES_CALENDAR
);
export const navigateToLanguagePreferenceScreen = to(
  ROUTES.PROFILE_NAVIGATOR,
  ROUTES.PROFILE_PREFERENCES_LANGUAGE
);
export const navigateToLogout = to(ROUTES.PROFILE_NAVIGATOR, ROUTES.PROFILE_LOGOUT);
export const navigateToRemoveAccountDetailScreen = to(
  ROUTES.PROFILE_NAVIGATOR,
  ROUTES.PROFILE_REMOVE_ACCOUNT_DETAILS
);
export const navigateToRemoveAccountSuccess = to(
  ROUTES.PROFILE_NAVIGATOR,
  ROUTES.PROFILE_REMOVE_ACCOUNT_SUCCESS
);
export const navigateToPrivacyScreen = to(ROUTES.PROFILE_NAVIGATOR, ROUTES.PROFILE_PRIVACY_MAIN);
export const navigateToPrivacyShareData = to(
  ROUTES.PROFILE_NAVIGATOR,
  ROUTES.PROFILE_PRIVACY_SHARE_DATA
);
export const navigateToWalletHome = toWith(ROUTES.MAIN, ROUTES.WALLET_HOME);
export const navigateToWalletAddPaymentMethod = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.WALLET_ADD_PAYMENT_METHOD
);
export const navigateToWalletAddCreditCard = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.WALLET_ADD_CARD
);
export const navigateToWalletConfirmCardDetails = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.WALLET_CONFIRM_CARD_DETAILS
);
export const navigateToAddCreditCardOutcomeCode = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE
);
export const navigateToCreditCardOnboardingAttempt = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPT_DETAIL
);
export const navigateToTransactionDetailsScreen = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.WALLET_TRANSACTION_DETAILS
);
export const navigateToCreditCardDetailScreen = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.WALLET_CREDIT_CARD_DETAIL
);
export const navigateToBancomatDetailScreen = (bancomat: unknown) =>
  toWith(ROUTES.WALLET_NAVIGATOR, ROUTES.WALLET_BANCOMAT_DETAIL)({ bancomat });
export const navigateToBPayDetailScreen = (bPay: unknown) =>
  toWith(ROUTES.WALLET_NAVIGATOR, ROUTES.WALLET_BPAY_DETAIL)({ bPay });
export const navigateToCobadgeDetailScreen = (cobadge: unknown) =>
  toWith(ROUTES.WALLET_NAVIGATOR, ROUTES.WALLET_COBADGE_DETAIL)({ cobadge });
/** Only makes the action: its caller dispatches it after going back to the first screen. */
export const navigateToPayPalDetailScreen = () =>
  nested(ROUTES.WALLET_NAVIGATOR, ROUTES.WALLET_PAYPAL_DETAIL);
export const navigateToPaymentManualDataInsertion = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.PAYMENT_MANUAL_DATA_INSERTION
);
export const navigateToPaymentTransactionSummaryScreen = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.PAYMENT_TRANSACTION_SUMMARY
);
export const navigateToPaymentTransactionErrorScreen = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.PAYMENT_TRANSACTION_ERROR
);
export const navigateToPaymentPickPaymentMethodScreen = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.PAYMENT_PICK_PAYMENT_METHOD
);
export const navigateToPaymentPickPspScreen = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.PAYMENT_PICK_PSP
);
export const navigateToPaymentConfirmPaymentMethodScreen = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD
);
export const navigateToPaymentHistoryDetail = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.PAYMENT_HISTORY_DETAIL_INFO
);
export const navigateToPaymentOutcomeCode = toWith(
  ROUTES.WALLET_NAVIGATOR,
  ROUTES.PAYMENT_OUTCOMECODE_MESSAGE
);
export const navigateToWorkunitGenericFailureScreen = () =>
  NavigationService.dispatchNavigationAction(
    CommonActions.navigate(ROUTES.WORKUNIT_GENERIC_FAILURE)
  );
