import { StyleSheet, View, type ViewProps } from "react-native";
import { ZelvoColors } from "./colors";
import { ZelvoStyles } from "./constants";
import { useIsDark, useZelvoTheme } from "./contexts";
import { useFreeOfToasts } from "./toastPlace";

interface FooterStripProps extends Omit<ViewProps, "style"> {
  /** over the content, at the bottom of what contains it */
  sticky?: boolean;
  paddingBottom?: number;
}

/** The ground of a screen's actions, with an edge that sets it off from the text above. */
export const FooterStrip = ({
  sticky = false,
  paddingBottom,
  onLayout,
  children,
  ...room
}: FooterStripProps) => {
  const theme = useZelvoTheme();
  const isDark = useIsDark();
  return (
    <View {...room} style={[styles.room, sticky && styles.sticky]}>
      <View
        ref={useFreeOfToasts()}
        onLayout={onLayout}
        style={[
          ZelvoStyles.footer,
          styles.shadow,
          { backgroundColor: ZelvoColors[theme["appBackground-primary"]] },
          isDark && { borderTopWidth: 1, borderTopColor: ZelvoColors[theme["divider-bottomBar"]] },
          paddingBottom !== undefined && { paddingBottom }
        ]}
      >
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // for the shadow, which falls on what is above the strip only
  room: {
    width: "100%",
    overflow: "hidden",
    marginTop: -50,
    paddingTop: 50,
    pointerEvents: "box-none"
  },
  sticky: { position: "absolute", bottom: 0 },
  shadow: { shadowOffset: { width: 0, height: -4 }, shadowOpacity: 0.1, shadowRadius: 32 }
});
