/** A legal notification, and what opens from it. */
import { createStackNavigator } from "@react-navigation/stack";
import { KORVEL_ROUTES } from "@/features/korvel/store/routes";
import type { ScreenList } from "@/navigation/service/screens";
import { MessageAttachmentScreen } from "./screens/MessageAttachmentScreen";
import { MessageDetailsScreen } from "./screens/MessageDetailsScreen";
import { PaidPaymentScreen } from "./screens/PaidPaymentScreen";

const Stack = createStackNavigator<ScreenList>();

export const KorvelStackNavigator = () => (
  <Stack.Navigator initialRouteName={KORVEL_ROUTES.MESSAGE_DETAILS}>
    <Stack.Screen name={KORVEL_ROUTES.MESSAGE_DETAILS} component={MessageDetailsScreen} />
    <Stack.Screen name={KORVEL_ROUTES.MESSAGE_ATTACHMENT} component={MessageAttachmentScreen} />
    <Stack.Screen
      name={KORVEL_ROUTES.CANCELLED_MESSAGE_PAID_PAYMENT}
      component={PaidPaymentScreen}
    />
  </Stack.Navigator>
);
