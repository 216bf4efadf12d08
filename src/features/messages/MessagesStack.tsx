/** Everything that opens when a message is pressed. */
import { createStackNavigator } from "@react-navigation/stack";
import { EUCovidCertStackNavigator } from "@/features/certificates/EUCovidCertStack";
import { EUCOVIDCERT_ROUTES } from "@/features/certificates/store/routes";
import { KorvelStackNavigator } from "@/features/korvel/KorvelStack";
import { KORVEL_ROUTES } from "@/features/korvel/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { comesAtOnce } from "@/navigation/comesAtOnce";
import { guardedScreen } from "@/navigation/FallenScreen";
import type { ScreenList } from "@/navigation/service/screens";
import { useModalOptions } from "@/ui/hooks/useModalOptions";
import { MessageAttachmentScreen } from "./screens/MessageAttachmentScreen";
import { MessageCalendarScreen } from "./screens/MessageCalendarScreen";
import { MessageDetailsScreen } from "./screens/MessageDetailsScreen";
import { MessageRouterScreen } from "./screens/MessageRouterScreen";

const Stack = createStackNavigator<ScreenList>();

export const MessagesStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={MESSAGES_ROUTES.MESSAGE_ROUTER}
    screenLayout={guardedScreen}
    screenOptions={{ gestureEnabled: false, headerMode: "screen", presentation: "card" }}
  >
    <Stack.Screen name={MESSAGES_ROUTES.MESSAGE_ROUTER} component={MessageRouterScreen} />
    <Stack.Screen
      name={MESSAGES_ROUTES.MESSAGE_DETAIL}
      component={MessageDetailsScreen}
      options={comesAtOnce}
    />
    <Stack.Screen
      name={MESSAGES_ROUTES.MESSAGE_DETAIL_ATTACHMENT}
      component={MessageAttachmentScreen}
    />
    <Stack.Screen
      name={EUCOVIDCERT_ROUTES.MAIN}
      component={EUCovidCertStackNavigator}
      options={props => ({ ...comesAtOnce(props), headerShown: false })}
    />
    <Stack.Screen
      name={KORVEL_ROUTES.MAIN}
      component={KorvelStackNavigator}
      options={props => ({ ...comesAtOnce(props), headerShown: false })}
    />
    <Stack.Screen
      name={MESSAGES_ROUTES.MESSAGE_DETAIL_CALENDAR}
      component={MessageCalendarScreen}
      options={{ ...useModalOptions(), headerShown: false }}
    />
  </Stack.Navigator>
);
