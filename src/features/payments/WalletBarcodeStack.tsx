/** Reads payment notices. */
import { createStackNavigator, TransitionPresets } from "@react-navigation/stack";
import { PaymentsBarcodeRoutes } from "@/features/barcodes/store/routes";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { PaymentsBarcodeChoiceScreen } from "./screens/PaymentsBarcodeChoiceScreen";
import { PaymentsBarcodeScanScreen } from "./screens/PaymentsBarcodeScanScreen";

/**
 * Typed by ScreenList, so both barcode routes must exist there, although their names come from the
 * barcodes feature and not from the payments store.
 */
const Stack = createStackNavigator<ScreenList>();

/**
 * The scan comes first and slides up like a modal, while the choice keeps the default transition.
 * The preset is spread over animation and gesture direction only, so gestureEnabled still comes
 * from screenOptions.
 */
export const WalletBarcodeNavigator = () => (
  <Stack.Navigator
    initialRouteName={PaymentsBarcodeRoutes.PAYMENT_BARCODE_SCAN}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerShown: false }}
  >
    <Stack.Screen
      name={PaymentsBarcodeRoutes.PAYMENT_BARCODE_SCAN}
      component={PaymentsBarcodeScanScreen}
      options={TransitionPresets.ModalSlideFromBottomIOS}
    />
    <Stack.Screen
      name={PaymentsBarcodeRoutes.PAYMENT_BARCODE_CHOICE}
      component={PaymentsBarcodeChoiceScreen}
    />
  </Stack.Navigator>
);
