/**
 * What gets into the picture of a certificate. It is white in the dark theme too, to be read by a scanner, and as
 * wide as the window, so that its lines break where they do on the screen.
 */
import type { ReactNode, Ref } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme, ZelvoThemeContextProvider } from "@/design/contexts";

interface PaperProps {
  ref: Ref<View>;
  children: ReactNode;
}

const Sheet = ({ ref, children }: PaperProps) => (
  <View
    ref={ref}
    // Android has no view to draw otherwise
    collapsable={false}
    style={[
      styles.sheet,
      { backgroundColor: ZelvoColors[useZelvoTheme()["appBackground-primary"]] }
    ]}
  >
    {children}
  </View>
);

export const Paper = (props: PaperProps) => (
  <ZelvoThemeContextProvider theme="light">
    <Sheet {...props} />
  </ZelvoThemeContextProvider>
);

const margin = ZelvoVisualCostants.appMarginDefault;
const styles = StyleSheet.create({
  sheet: { marginHorizontal: -margin, paddingHorizontal: margin }
});
