import { useEffect, useEffectEvent, useState } from "react";
import { Animated, Easing, StyleSheet } from "react-native";
import { hexToRgba, ZelvoColors } from "@/design/colors";

export type FlashState = "fadeIn" | "fadeOut";

interface FlashProps {
  /** a new one starts a fade */
  state?: FlashState;
  /** also told of a fade that was stopped */
  onFadeInCompleted?: () => void;
  onFadeOutCompleted?: () => void;
  /** in milliseconds */
  animationDuration?: number;
}

/** Covers what contains it in white, as the flash of a camera does. */
export const FlashAnimatedComponent = ({
  state,
  onFadeInCompleted,
  onFadeOutCompleted,
  animationDuration = 240
}: FlashProps) => {
  const [progress] = useState(() => new Animated.Value(0));
  const onEnd = useEffectEvent((ended: FlashState) =>
    (ended === "fadeIn" ? onFadeInCompleted : onFadeOutCompleted)?.()
  );
  useEffect(() => {
    if (!state) {
      return undefined;
    }
    const fade = Animated.timing(progress, {
      toValue: state === "fadeIn" ? 1 : 0,
      duration: animationDuration,
      easing: Easing.cubic,
      useNativeDriver: false
    });
    fade.start(() => onEnd(state));
    return () => fade.stop();
  }, [state, animationDuration, progress]);
  const backgroundColor = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [hexToRgba(ZelvoColors.white, 0), hexToRgba(ZelvoColors.white, 1)]
  });
  return <Animated.View style={[styles.cover, { backgroundColor }]} />;
};

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: "none" }
});
