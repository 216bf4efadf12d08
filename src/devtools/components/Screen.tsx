import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useIsDark, useZelvoTheme } from "@/design/contexts";
import { ZelvoNavigationDarkTheme, ZelvoNavigationLightTheme } from "@/navigation/themes";

/** As much of a phone as a component needs. */
export const Frame = ({ height = 320, children }: PropsWithChildren<{ height?: number }>) => {
  const theme = useZelvoTheme();
  return (
    <View style={[styles.frame, { height, borderColor: ZelvoColors[theme["divider-default"]] }]}>
      {children}
    </View>
  );
};

const Stack = createStackNavigator();
const noHeader = () => null;

/** For what speaks to the navigator, or gives it a header. */
export const Screen = ({ height, children }: PropsWithChildren<{ height?: number }>) => (
  <Frame height={height}>
    <NavigationContainer
      documentTitle={{ enabled: false }}
      theme={useIsDark() ? ZelvoNavigationDarkTheme : ZelvoNavigationLightTheme}
    >
      <Stack.Navigator screenOptions={{ header: noHeader, animation: "none" }}>
        <Stack.Screen name="sample">{() => children}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  </Frame>
);

const styles = StyleSheet.create({
  frame: { overflow: "hidden", borderWidth: 1, borderRadius: 8 }
});
