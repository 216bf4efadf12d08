import { type ReactNode, useEffect } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";

import { outOfReach } from "@/ui/accessibility";

interface FlippableCardProps {
  FrontComponent: ReactNode;
  BackComponent: ReactNode;
  /** gives the card its size */
  containerStyle?: StyleProp<ViewStyle>;
  /** milliseconds */
  duration?: number;
  isFlipped: boolean;
}

export const FlippableCard = ({
  FrontComponent,
  BackComponent,
  containerStyle,
  duration = 500,
  isFlipped
}: FlippableCardProps) => {
  const turn = useSharedValue(isFlipped ? 180 : 0);
  useEffect(
    () => turn.set(withTiming(isFlipped ? 180 : 0, { duration })),
    [turn, isFlipped, duration]
  );
  const front = useAnimatedStyle(() => ({ transform: [{ rotateY: `${turn.value}deg` }] }));
  const back = useAnimatedStyle(() => ({ transform: [{ rotateY: `${turn.value + 180}deg` }] }));
  return (
    <View style={containerStyle}>
      <Animated.View style={[styles.front, front]} {...(isFlipped && outOfReach)}>
        {FrontComponent}
      </Animated.View>
      <Animated.View style={[styles.back, back]} {...(!isFlipped && outOfReach)}>
        {BackComponent}
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  front: { ...StyleSheet.absoluteFill, zIndex: 1 },
  back: { ...StyleSheet.absoluteFill, zIndex: 2, backfaceVisibility: "hidden" }
});
