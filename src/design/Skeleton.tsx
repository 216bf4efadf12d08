import type { DimensionValue } from "react-native";
import Animated from "react-native-reanimated";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { useZelvoThemeContext } from "./contexts";
import { useStillUnseen } from "./inSight";

/** the same grey in every place that waits */
const colors = { light: "#efefef", dark: ZelvoColors["grey-850"] } as const;

interface SkeletonProps {
  width: DimensionValue;
  height: number;
  radius: number;
  /** on a surface that is itself grey */
  color?: ZelvoColor;
}

/** Stands in the place of what is loading. */
export const Skeleton = ({ width, height, radius, color }: SkeletonProps) => {
  const usual = colors[useZelvoThemeContext().themeType];
  return (
    <Animated.View
      style={[
        {
          width,
          maxWidth: "100%",
          height,
          borderRadius: radius,
          backgroundColor: color ? ZelvoColors[color] : usual
        },
        breathing,
        useStillUnseen()
      ]}
    />
  );
};

const breathing = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.4 } },
  animationDuration: "700ms",
  animationIterationCount: "infinite",
  animationDirection: "alternate",
  animationTimingFunction: "ease-in-out"
} as const;
