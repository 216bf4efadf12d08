import { View } from "react-native";
import Animated from "react-native-reanimated";
import Svg, { Circle } from "react-native-svg";
import { os } from "@/platform/os";
import { hexToRgba, type ZelvoColor, ZelvoColors } from "./colors";
import { useInteractiveColor } from "./contexts";
import { useStillUnseen } from "./inSight";

interface LoadingSpinnerProps {
  color?: ZelvoColor;
  size?: number;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
}

export const LoadingSpinner = ({
  color,
  size = 24,
  accessibilityLabel,
  accessibilityHint,
  testID
}: LoadingSpinnerProps) => {
  const interactive = useInteractiveColor();
  const ink = ZelvoColors[color ?? interactive];
  const strokeWidth = size > 40 ? 4 : 3;
  const ring = { cx: size / 2, cy: size / 2, r: (size - strokeWidth) / 2, strokeWidth };
  const length = 2 * Math.PI * ring.r;
  return (
    <View
      // one without a name belongs to something that tells its state itself
      accessible={accessibilityLabel !== undefined}
      accessibilityRole={accessibilityLabel === undefined ? undefined : "progressbar"}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      // an iPhone has no word for it, and says the English one
      aria-busy={accessibilityLabel === undefined || os.isIos ? undefined : true}
      testID={testID}
      style={{ width: size, height: size }}
    >
      <Animated.View style={[turning, useStillUnseen()]}>
        <Svg aria-hidden width={size} height={size} fill="none">
          <Circle {...ring} stroke={hexToRgba(ink, 0.2)} />
          <Circle
            {...ring}
            stroke={ink}
            strokeLinecap="round"
            strokeDasharray={`${length * 0.3} ${length}`}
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
