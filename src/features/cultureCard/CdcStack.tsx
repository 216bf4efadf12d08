/** The request of the culture card. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { CdcBonusRequestBonusRequested } from "./screens/CdcBonusRequestBonusRequested";
import { CdcBonusRequestInformationTos } from "./screens/CdcBonusRequestInformationTos";
import { CdcBonusRequestSelectResidence } from "./screens/CdcBonusRequestSelectResidence";
import { CdcBonusRequestSelectYear } from "./screens/CdcBonusRequestSelectYear";
import { CDC_ROUTES } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

export const CdcStackNavigator = () => (
  <Stack.Navigator screenOptions={{ gestureEnabled: isGestureEnabled, headerShown: false }}>
    <Stack.Screen name={CDC_ROUTES.INFORMATION_TOS} component={CdcBonusRequestInformationTos} />
    <Stack.Screen name={CDC_ROUTES.SELECT_BONUS_YEAR} component={CdcBonusRequestSelectYear} />
    <Stack.Screen name={CDC_ROUTES.SELECT_RESIDENCE} component={CdcBonusRequestSelectResidence} />
    <Stack.Screen
      name={CDC_ROUTES.BONUS_REQUESTED}
      component={CdcBonusRequestBonusRequested}
      options={{ gestureEnabled: false }}
    />
  </Stack.Navigator>
);
