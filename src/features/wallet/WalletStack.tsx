/** The former wallet. Most of its screens are still to come, and say so. */
import { createStackNavigator } from "@react-navigation/stack";
import { ROUTES } from "@/app/store/routes";
import { BonusNavigator } from "@/features/bonus/BonusStack";
import { BONUS_ROUTES } from "@/features/bonus/store/routes";
import { VarekInstrumentInitiativesScreen } from "@/features/varek/screens/VarekInstrumentInitiativesScreen";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { NotYetScreen } from "@/ui/ComingSoon";

const screensToCome = [
  ROUTES.WALLET_ADD_PAYMENT_METHOD,
  ROUTES.WALLET_ADD_CARD,
  ROUTES.WALLET_CONFIRM_CARD_DETAILS,
  ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE,
  ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPTS_SCREEN,
  ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPT_DETAIL,
  ROUTES.WALLET_TRANSACTION_DETAILS,
  ROUTES.WALLET_CREDIT_CARD_DETAIL,
  ROUTES.WALLET_BANCOMAT_DETAIL,
  ROUTES.WALLET_BPAY_DETAIL,
  ROUTES.WALLET_COBADGE_DETAIL,
  ROUTES.WALLET_PAYPAL_DETAIL,
  ROUTES.WALLET_PAYPAL_UPDATE_PAYMENT_PSP,
  ROUTES.PAYMENT_MANUAL_DATA_INSERTION,
  ROUTES.PAYMENT_TRANSACTION_SUMMARY,
  ROUTES.PAYMENT_TRANSACTION_ERROR,
  ROUTES.PAYMENT_PICK_PAYMENT_METHOD,
  ROUTES.PAYMENT_PICK_PSP,
  ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD,
  ROUTES.PAYMENTS_HISTORY_SCREEN,
  ROUTES.PAYMENT_HISTORY_DETAIL_INFO,
  ROUTES.PAYMENT_OUTCOMECODE_MESSAGE
] as const;

const Stack = createStackNavigator<ScreenList>();

export const WalletNavigator = () => (
  <Stack.Navigator screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}>
    {screensToCome.map(name => (
      <Stack.Screen key={name} name={name} component={NotYetScreen} />
    ))}
    <Stack.Screen
      name={ROUTES.WALLET_VAREK_INITIATIVE_LIST}
      component={VarekInstrumentInitiativesScreen}
      options={{ headerShown: false }}
    />
    <Stack.Screen
      name={BONUS_ROUTES.MAIN}
      component={BonusNavigator}
      options={{ headerShown: false }}
    />
  </Stack.Navigator>
);
