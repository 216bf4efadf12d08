import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";

/** A small screen, for what fills one. */
export const Frame = ({ height = 320, children }: PropsWithChildren<{ height?: number }>) => {
  const theme = useZelvoTheme();
  return (
    <View style={[styles.frame, { height, borderColor: ZelvoColors[theme["divider-default"]] }]}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { overflow: "hidden", borderWidth: 1, borderRadius: 8 }
});
