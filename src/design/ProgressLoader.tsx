import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from "react-native-reanimated";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { useZelvoTheme } from "./contexts";

/** `progress`: percent. */
export const ProgressLoader = ({ progress, color }: { progress: number; color?: ZelvoColor }) => {
  const theme = useZelvoTheme();
  const target = Math.min(Math.max(progress, 0), 100);
  const shown = useDerivedValue(() => withTiming(target), [target]);
  const filled = useAnimatedStyle(() => ({ width: `${shown.value}%` }));
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityValue={{ min: 0, max: 100, now: Math.round(target) }}
      style={styles.track}
    >
      <Animated.View
        style={[
          styles.bar,
          { backgroundColor: ZelvoColors[color ?? theme["interactiveElem-default"]] },
          filled
        ]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  track: {
    height: 4,
    borderRadius: 2,
    overflow: "hidden",
    backgroundColor: ZelvoColors["grey-100"]
  },
  bar: { height: 4, borderRadius: 2 }
});
