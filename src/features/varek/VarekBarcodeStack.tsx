/** The bar code that pays with a discount at a merchant's. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { VarekBarcodeResultScreen } from "./screens/VarekBarcodeResultScreen";
import { VarekBarcodeRoutes } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

export const VarekBarcodeNavigator = () => (
  <Stack.Navigator screenOptions={{ gestureEnabled: isGestureEnabled, headerShown: false }}>
    <Stack.Screen
      name={VarekBarcodeRoutes.VAREK_BARCODE_RESULT}
      component={VarekBarcodeResultScreen}
    />
  </Stack.Navigator>
);
