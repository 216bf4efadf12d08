import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { useIsDark } from "@/design/contexts";
import { ZelvoNavigationDarkTheme, ZelvoNavigationLightTheme } from "@/navigation/themes";

const Stack = createStackNavigator();
const noHeader = () => null;
/** There is nothing to go back to. */
const stay = () => undefined;

/** What the app has around a screen. */
export const Phone = ({ screen }: { screen: ComponentType }) => (
  <NavigationContainer
    documentTitle={{ enabled: false }}
    onUnhandledAction={stay}
    theme={useIsDark() ? ZelvoNavigationDarkTheme : ZelvoNavigationLightTheme}
  >
    <Stack.Navigator screenOptions={{ header: noHeader, animation: "none" }}>
      <Stack.Screen name="sample" component={screen} />
    </Stack.Navigator>
  </NavigationContainer>
);
