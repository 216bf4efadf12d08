/** The former wallet and its payments, all but its home. */
import { createStackNavigator } from "@react-navigation/stack";
import { ROUTES } from "@/app/store/routes";
import { BonusNavigator } from "@/features/bonus/BonusStack";
import { BONUS_ROUTES } from "@/features/bonus/store/routes";
import { PaymentMethodOnboardingBPayNavigator } from "@/features/paymentManager/BPayStack";
import { PaymentMethodOnboardingCoBadgeNavigator } from "@/features/paymentManager/CoBadgeStack";
import { PaymentMethodOnboardingPayPalOnboardingNavigator } from "@/features/paymentManager/PayPalStack";
import { AddCardScreen } from "@/features/paymentManager/screens/AddCardScreen";
import { AddCreditCardOutcomeCodeMessage } from "@/features/paymentManager/screens/AddCreditCardOutcomeCodeMessage";
import { AddPaymentMethodScreen } from "@/features/paymentManager/screens/AddPaymentMethodScreen";
import { BancomatDetailScreen } from "@/features/paymentManager/screens/BancomatDetailScreen";
import { BPayDetailScreen } from "@/features/paymentManager/screens/BPayDetailScreen";
import { CobadgeDetailScreen } from "@/features/paymentManager/screens/CobadgeDetailScreen";
import { ConfirmCardDetailsScreen } from "@/features/paymentManager/screens/ConfirmCardDetailsScreen";
import { ConfirmPaymentMethodScreen } from "@/features/paymentManager/screens/ConfirmPaymentMethodScreen";
import { CreditCardDetailScreen } from "@/features/paymentManager/screens/CreditCardDetailScreen";
import { CreditCardOnboardingAttemptDetailScreen } from "@/features/paymentManager/screens/CreditCardOnboardingAttemptDetailScreen";
import { CreditCardOnboardingAttemptsScreen } from "@/features/paymentManager/screens/CreditCardOnboardingAttemptsScreen";
import { ManualDataInsertionScreen } from "@/features/paymentManager/screens/ManualDataInsertionScreen";
import { PaymentHistoryDetailsScreen } from "@/features/paymentManager/screens/PaymentHistoryDetailsScreen";
import { PaymentOutcomeCodeMessage } from "@/features/paymentManager/screens/PaymentOutcomeCodeMessage";
import { PaymentsHistoryScreen } from "@/features/paymentManager/screens/PaymentsHistoryScreen";
import { PayPalPspUpdateScreen } from "@/features/paymentManager/screens/PayPalPspUpdateScreen";
import { PaypalDetailScreen } from "@/features/paymentManager/screens/PaypalDetailScreen";
import { PickPaymentMethodScreen } from "@/features/paymentManager/screens/PickPaymentMethodScreen";
import { PickPspScreen } from "@/features/paymentManager/screens/PickPspScreen";
import { TransactionDetailsScreen } from "@/features/paymentManager/screens/TransactionDetailsScreen";
import { TransactionErrorScreen } from "@/features/paymentManager/screens/TransactionErrorScreen";
import { TransactionSummaryScreen } from "@/features/paymentManager/screens/TransactionSummaryScreen";
import {
  PAYPAL_ROUTES,
  WALLET_ONBOARDING_BPAY_ROUTES,
  WALLET_ONBOARDING_COBADGE_ROUTES
} from "@/features/paymentManager/store/onboardingRoutes";
import { VarekInstrumentInitiativesScreen } from "@/features/varek/screens/VarekInstrumentInitiativesScreen";
import { useIsInnerScreenLocked } from "@/navigation/innerLock";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";

/** Each draws its own header. */
const screens = {
  [ROUTES.WALLET_VAREK_INITIATIVE_LIST]: VarekInstrumentInitiativesScreen,
  [ROUTES.WALLET_ADD_PAYMENT_METHOD]: AddPaymentMethodScreen,
  [ROUTES.WALLET_CREDIT_CARD_DETAIL]: CreditCardDetailScreen,
  [ROUTES.WALLET_BANCOMAT_DETAIL]: BancomatDetailScreen,
  [ROUTES.WALLET_BPAY_DETAIL]: BPayDetailScreen,
  [ROUTES.WALLET_COBADGE_DETAIL]: CobadgeDetailScreen,
  [ROUTES.WALLET_PAYPAL_DETAIL]: PaypalDetailScreen,
  [ROUTES.WALLET_PAYPAL_UPDATE_PAYMENT_PSP]: PayPalPspUpdateScreen,
  [PAYPAL_ROUTES.ONBOARDING.MAIN]: PaymentMethodOnboardingPayPalOnboardingNavigator,
  [ROUTES.WALLET_ADD_CARD]: AddCardScreen,
  [ROUTES.WALLET_CONFIRM_CARD_DETAILS]: ConfirmCardDetailsScreen,
  [ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE]: AddCreditCardOutcomeCodeMessage,
  [ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPTS_SCREEN]: CreditCardOnboardingAttemptsScreen,
  [ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPT_DETAIL]: CreditCardOnboardingAttemptDetailScreen,
  [WALLET_ONBOARDING_COBADGE_ROUTES.MAIN]: PaymentMethodOnboardingCoBadgeNavigator,
  [BONUS_ROUTES.MAIN]: BonusNavigator,
  [WALLET_ONBOARDING_BPAY_ROUTES.MAIN]: PaymentMethodOnboardingBPayNavigator,
  [ROUTES.PAYMENT_MANUAL_DATA_INSERTION]: ManualDataInsertionScreen,
  [ROUTES.PAYMENT_TRANSACTION_SUMMARY]: TransactionSummaryScreen,
  [ROUTES.PAYMENT_TRANSACTION_ERROR]: TransactionErrorScreen,
  [ROUTES.PAYMENT_PICK_PAYMENT_METHOD]: PickPaymentMethodScreen,
  [ROUTES.PAYMENT_PICK_PSP]: PickPspScreen,
  [ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD]: ConfirmPaymentMethodScreen,
  [ROUTES.PAYMENT_OUTCOMECODE_MESSAGE]: PaymentOutcomeCodeMessage,
  [ROUTES.PAYMENTS_HISTORY_SCREEN]: PaymentsHistoryScreen,
  [ROUTES.PAYMENT_HISTORY_DETAIL_INFO]: PaymentHistoryDetailsScreen,
  [ROUTES.WALLET_TRANSACTION_DETAILS]: TransactionDetailsScreen
} as const;

const Stack = createStackNavigator<ScreenList>();

export const WalletNavigator = () => {
  const isLocked = useIsInnerScreenLocked(screens);
  return (
    <Stack.Navigator
      initialRouteName={ROUTES.PAYMENTS_HISTORY_SCREEN}
      screenOptions={{ gestureEnabled: isGestureEnabled && !isLocked, headerMode: "screen" }}
    >
      {Object.entries(screens).map(([name, component]) => (
        <Stack.Screen
          key={name}
          name={name as keyof typeof screens}
          component={component}
          options={{ headerShown: false }}
        />
      ))}
    </Stack.Navigator>
  );
};
