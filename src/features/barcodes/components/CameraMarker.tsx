/** What lies over the camera's picture: a frame to hold a code into, or a sign that something is being read. */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  Easing,
  FadeIn,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming
} from "react-native-reanimated";
import Svg, { Path } from "react-native-svg";
import { ZelvoColors } from "@/design/colors";
import { LoadingSpinner } from "@/design/LoadingSpinner";

interface SineWave {
  /** how far to either side */
  span: number;
  /** of the way to one side, in milliseconds */
  duration: number;
  axis: "x" | "y";
  enabled: boolean;
}

/** Swings about the middle; when it stops, it glides back there. */
export const useSineWaveAnimation = ({ span, duration, axis, enabled }: SineWave) => {
  const offset = useSharedValue(0);
  useEffect(() => {
    const easing = Easing.inOut(Easing.cubic);
    const swing = { duration, easing };
    offset.set(
      enabled
        ? withRepeat(withSequence(withTiming(-span, swing), withTiming(span, swing)), -1, true)
        : withTiming(0, { duration: duration / 2, easing })
    );
  }, [enabled, span, duration, offset]);
  return useAnimatedStyle(() => ({
    transform: axis === "x" ? [{ translateX: offset.value }] : [{ translateY: offset.value }]
  }));
};

const stroke = {
  stroke: ZelvoColors.white,
  strokeWidth: 4,
  strokeLinecap: "round",
  fill: "none"
} as const;

const corners = [
  { top: 0, left: 0 },
  { top: 0, right: 0, transform: [{ rotate: "90deg" }] },
  { bottom: 0, left: 0, transform: [{ rotate: "-90deg" }] },
  { bottom: 0, right: 0, transform: [{ rotate: "180deg" }] }
] as const;

interface MarkerProps {
  size?: number;
  cornerSize?: number;
  isAnimated?: boolean;
}

export const AnimatedCameraMarker = ({
  size = 230,
  cornerSize = 44,
  isAnimated = true
}: MarkerProps) => {
  const movement = useSineWaveAnimation({
    enabled: isAnimated,
    span: size / 2 - cornerSize - 8,
    duration: 1500,
    axis: "y"
  });
  return (
    <View style={styles.container}>
      <Animated.View entering={FadeIn} style={[styles.frame, { width: size, height: size }]}>
        {corners.map((place, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: there are always these four
          <View key={index} style={[styles.corner, place]}>
            <Svg width={cornerSize} height={cornerSize} viewBox="0 0 44 44" aria-hidden>
              <Path d="M2 42V28A26 26 0 0 1 28 2H42" {...stroke} />
            </Svg>
          </View>
        ))}
        <Animated.View style={movement}>
          <Svg width={size - 10} height={4} viewBox="0 0 223 4" aria-hidden>
            <Path d="M2 2H221" {...stroke} />
          </Svg>
        </Animated.View>
      </Animated.View>
    </View>
  );
};

export const LoadingMarkerComponent = () => (
  <Animated.View entering={FadeIn} style={styles.loading}>
    <LoadingSpinner size={76} color="white" />
  </Animated.View>
);

const styles = StyleSheet.create({
  container: { width: "100%", height: "105%", alignItems: "center", justifyContent: "center" },
  frame: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
  corner: { position: "absolute" },
  loading: { flex: 1, alignItems: "center", justifyContent: "center", marginTop: "15%" }
});
