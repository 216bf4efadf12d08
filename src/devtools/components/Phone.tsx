import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { useIsDark } from "@/design/contexts";
import { ToastProvider } from "@/design/Toast";
import { ZelvoNavigationDarkTheme, ZelvoNavigationLightTheme } from "@/navigation/themes";

const Stack = createStackNavigator();
const noHeader = () => null;

/** What the app has around a screen. */
export const Phone = ({ screen }: { screen: ComponentType }) => (
  <ToastProvider>
    <NavigationContainer
      documentTitle={{ enabled: false }}
      theme={useIsDark() ? ZelvoNavigationDarkTheme : ZelvoNavigationLightTheme}
    >
      <Stack.Navigator screenOptions={{ header: noHeader, animation: "none" }}>
        <Stack.Screen name="sample" component={screen} />
      </Stack.Navigator>
    </NavigationContainer>
  </ToastProvider>
);
