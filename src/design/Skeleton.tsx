import type { DimensionValue } from "react-native";
import Animated from "react-native-reanimated";

/** the same grey in every place that waits */
const COLOR = "#efefef";

interface SkeletonProps {
  width: DimensionValue;
  height: number;
  radius: number;
}

/** Stands in the place of what is loading. */
export const Skeleton = ({ width, height, radius }: SkeletonProps) => (
  <Animated.View
    style={[{ width, height, borderRadius: radius, backgroundColor: COLOR }, breathing]}
  />
);

const breathing = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.4 } },
  animationDuration: "700ms",
  animationIterationCount: "infinite",
  animationDirection: "alternate",
  animationTimingFunction: "ease-in-out"
} as const;
