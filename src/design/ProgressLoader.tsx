import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from "react-native-reanimated";
import { I18n } from "@/i18n/engine";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { useInteractiveColor, useZelvoTheme } from "./contexts";

export interface ProgressLoaderProps {
  /** percent */
  progress: number;
  color?: ZelvoColor;
  trackColor?: ZelvoColor;
}

export const ProgressLoader = ({ progress, color, trackColor }: ProgressLoaderProps) => {
  const theme = useZelvoTheme();
  const interactive = useInteractiveColor();
  const target = Math.min(Math.max(progress, 0), 100);
  const shown = useDerivedValue(() => withTiming(target), [target]);
  const filled = useAnimatedStyle(() => ({ width: `${shown.value}%` }));
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={I18n.t("global.accessibility.activityIndicator.label")}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(target)}
      style={[
        styles.track,
        { backgroundColor: ZelvoColors[trackColor ?? theme["divider-default"]] }
      ]}
    >
      <Animated.View
        style={[styles.bar, { backgroundColor: ZelvoColors[color ?? interactive] }, filled]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 2, overflow: "hidden" },
  bar: { height: 4, borderRadius: 2 }
});
