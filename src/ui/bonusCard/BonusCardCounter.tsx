import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { ZelvoColors } from "@/design/colors";
import { Skeleton } from "@/design/Skeleton";
import { VSpacer } from "@/design/Spacers";
import { H3, Label } from "@/design/Text";
import { useBonusCardColors } from "./colors";

interface Loaded {
  isLoading?: false;
  label: string;
  value: string;
}

export type BonusCardCounterProps =
  | { type: "Value" | "ValueWithProgress"; isLoading: true }
  | ({ type: "Value" } & Loaded)
  | ({ type: "ValueWithProgress" /** from 0 to 1 */; progress: number } & Loaded);

const PROGRESS_MS = 1000;

const ProgressBar = ({ progress }: { progress: number }) => {
  const { progress: color } = useBonusCardColors();
  const filled = useSharedValue(1);
  useEffect(() => {
    filled.set(withTiming(progress, { duration: PROGRESS_MS }));
  }, [filled, progress]);
  const width = useAnimatedStyle(() => ({ width: `${filled.value * 100}%` }));
  return (
    <View aria-hidden style={styles.track}>
      <Animated.View style={[styles.fill, { backgroundColor: ZelvoColors[color] }, width]} />
    </View>
  );
};

const CounterSkeleton = ({ hasProgress }: { hasProgress: boolean }) => {
  const { skeleton } = useBonusCardColors();
  return (
    <View style={styles.centred}>
      <Skeleton width={64} height={16} radius={16} color={skeleton} />
      <VSpacer size={8} />
      <Skeleton width={100} height={24} radius={24} color={skeleton} />
      {hasProgress && (
        <>
          <VSpacer size={8} />
          <Skeleton width={110} height={6} radius={8} color={skeleton} />
        </>
      )}
    </View>
  );
};

/** An amount with its caption. */
export const BonusCardCounter = (counter: BonusCardCounterProps) =>
  counter.isLoading ? (
    <CounterSkeleton hasProgress={counter.type === "ValueWithProgress"} />
  ) : (
    <View>
      <Label fontSize="mini" weight="Regular" style={styles.text}>
        {counter.label}
      </Label>
      <VSpacer size={4} />
      <H3 color="zodeRedavi-500" style={styles.text}>
        {counter.value}
      </H3>
      {counter.type === "ValueWithProgress" && (
        <>
          <VSpacer size={8} />
          <ProgressBar progress={counter.progress} />
        </>
      )}
    </View>
  );

const styles = StyleSheet.create({
  centred: { alignItems: "center" },
  text: { textAlign: "center" },
  track: {
    height: 4,
    marginHorizontal: 16,
    borderRadius: 4,
    overflow: "hidden",
    backgroundColor: ZelvoColors.white
  },
  fill: { height: 4 }
});
