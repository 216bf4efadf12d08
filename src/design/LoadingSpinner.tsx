import { View } from "react-native";
import Animated from "react-native-reanimated";
import Svg, { Circle } from "react-native-svg";
import { type ZelvoColor, ZelvoColors } from "./colors";

interface LoadingSpinnerProps {
  color?: ZelvoColor;
  size?: number;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
}

export const LoadingSpinner = ({
  color = "blueZelvo-500",
  size = 24,
  accessibilityLabel,
  accessibilityHint,
  testID
}: LoadingSpinnerProps) => {
  const strokeWidth = size > 40 ? 4 : 3;
  const radius = (size - strokeWidth) / 2;
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      aria-busy
      testID={testID}
      style={{ width: size, height: size }}
    >
      <Animated.View style={turning}>
        <Svg width={size} height={size} fill="none">
          <Circle
            cx={size / 2}
            cy={size / 2}
            r={radius}
            stroke={ZelvoColors[color]}
            strokeWidth={strokeWidth}
            strokeLinecap="round"
            strokeDasharray={`${radius * 4.2} ${radius * 2.1}`}
          />
        </Svg>
      </Animated.View>
    </View>
  );
};

const turning = {
  animationName: {
    from: { transform: [{ rotate: "0deg" }] },
    to: { transform: [{ rotate: "360deg" }] }
  },
  animationDuration: "750ms",
  animationIterationCount: "infinite",
  animationTimingFunction: "linear"
} as const;
