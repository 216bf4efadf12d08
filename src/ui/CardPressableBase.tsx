import type { PropsWithChildren } from "react";
import { StyleSheet } from "react-native";
import Animated from "react-native-reanimated";
import { useModuleSpringAnimation } from "@/design/motion";
import { Pressable } from "@/platform/Pressable";

export interface CardPressableBaseProps {
  onPress?: () => void;
  accessibilityLabel?: string;
  testID?: string;
}

/** Lets a card answer to a finger, if it leads anywhere. */
export const CardPressableBase = ({
  onPress,
  accessibilityLabel,
  testID,
  children
}: PropsWithChildren<CardPressableBaseProps>) => {
  const { handlePressIn, handlePressOut, animatedStyle } = useModuleSpringAnimation();
  if (!onPress) {
    return children;
  }
  return (
    <Pressable
      accessible
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      testID={testID && `${testID}-pressable`}
      onPress={onPress}
      onPressIn={handlePressIn}
      onPressOut={handlePressOut}
      onTouchEnd={handlePressOut}
    >
      <Animated.View style={[styles.filling, animatedStyle]}>{children}</Animated.View>
    </Pressable>
  );
};

const styles = StyleSheet.create({ filling: { flexGrow: 1 } });
