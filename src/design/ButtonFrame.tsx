/** What every filled or outlined button is: a surface that answers to the finger, the keyboard and the reader. */
import type { ReactNode } from "react";
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type ViewStyle
} from "react-native";
import Animated, { interpolateColor, useAnimatedStyle } from "react-native-reanimated";
import { Pressable } from "@/platform/Pressable";
import { hexToRgba, type ZelvoColor, ZelvoColors } from "./colors";
import { useScaleStyle, useSpringPressProgressValue } from "./motion";
import { useFreeOfToasts } from "./toastPlace";

export interface ButtonLook {
  readonly background: string;
  readonly pressed: string;
  readonly label: ZelvoColor;
  readonly border?: string;
}

const solid = (background: ZelvoColor, pressed: ZelvoColor, label: ZelvoColor): ButtonLook => ({
  background: ZelvoColors[background],
  pressed: ZelvoColors[pressed],
  label
});

/** No surface until it is pressed. */
export const clearLook = (label: ZelvoColor): ButtonLook => ({
  background: hexToRgba(ZelvoColors[label], 0),
  pressed: hexToRgba(ZelvoColors[label], 0.12),
  label
});

export const solidLooks = {
  classic: {
    primary: solid("blue", "blue-600", "white"),
    danger: solid("error-600", "red", "white"),
    contrast: solid("white", "blue-50", "blue")
  },
  experimental: {
    primary: solid("blueZelvo-500", "blueZelvo-600", "white"),
    danger: solid("error-600", "red", "white"),
    contrast: solid("white", "blueZelvo-50", "blueZelvo-500")
  }
};
export type ButtonColor = keyof typeof solidLooks.classic;

/** What a screen says of any button. */
export interface PressableButtonProps {
  onPress: (event: GestureResponderEvent) => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  disabled?: boolean;
  testID?: string;
}

interface ButtonFrameProps extends PressableButtonProps {
  look: ButtonLook;
  shape: StyleProp<ViewStyle>;
  /** how the button stands in what is around it */
  style?: StyleProp<ViewStyle>;
  isBusy?: boolean;
  pressedScale?: number;
  children: ReactNode;
}

const ignore = () => undefined;

export const ButtonFrame = ({
  look,
  shape,
  isBusy = false,
  disabled = false,
  pressedScale,
  onPress,
  children,
  ...pressable
}: ButtonFrameProps) => {
  const { progress, onPressIn, onPressOut } = useSpringPressProgressValue();
  const scale = useScaleStyle(progress, pressedScale);
  const surface = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.value, [0, 1], [look.background, look.pressed])
  }));
  return (
    <Pressable
      {...pressable}
      ref={useFreeOfToasts()}
      // a busy one only ignores presses: disabled, it would lose the keyboard's and the reader's place
      disabled={disabled || undefined}
      accessibilityRole="button"
      aria-busy={isBusy}
      aria-disabled={disabled || isBusy}
      onPress={isBusy ? ignore : onPress}
      onPressIn={isBusy ? undefined : onPressIn}
      onPressOut={onPressOut}
    >
      <Animated.View
        style={[
          shape,
          look.border !== undefined && { borderWidth: 1, borderColor: look.border },
          disabled && styles.disabled,
          surface,
          scale
        ]}
      >
        {children}
      </Animated.View>
    </Pressable>
  );
};

const styles = StyleSheet.create({ disabled: { opacity: 0.4 } });
