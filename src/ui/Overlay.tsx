import type { PropsWithChildren, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { outOfReach } from "./accessibility";

type OverlayProps = PropsWithChildren<{
  /** lies over the content and takes every touch */
  foreground?: ReactNode;
  backgroundColor?: string;
  opacity?: number;
}>;

export const Overlay = ({ foreground, backgroundColor, opacity = 1, children }: OverlayProps) => {
  const theme = useZelvoTheme();
  const background = backgroundColor ?? ZelvoColors[theme["appBackground-primary"]];
  return (
    <View style={styles.container} testID="overlayComponent">
      {foreground && (
        <View style={[styles.foreground, { backgroundColor: background, opacity }]}>
          {foreground}
        </View>
      )}
      {/* covered content is out of reach for keyboards and readers too */}
      <View style={styles.content} {...(foreground ? outOfReach : undefined)}>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1 },
  foreground: { ...StyleSheet.absoluteFill, zIndex: 1, justifyContent: "center" },
  content: { flex: 1, zIndex: 0 }
});
