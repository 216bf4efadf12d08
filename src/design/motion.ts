/** Springs, timings and pressed scales. Everything here runs off the script thread: a press redraws nothing. */
import { useCallback } from "react";
import {
  Easing,
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSpring
} from "react-native-reanimated";
import { hexToRgba, ZelvoColors } from "./colors";
import { useZelvoTheme } from "./contexts";

export const ZelvoSpringValues = {
  button: { damping: 40, mass: 1, stiffness: 600 },
  header: { damping: 30, mass: 1, stiffness: 250 },
  selection: { damping: 30, mass: 0.8, stiffness: 400 }
} as const;

export const ZelvoScaleValues = {
  basicButton: { pressedState: 0.98 },
  magnifiedButton: { pressedState: 0.97 },
  exaggeratedButton: { pressedState: 0.9 }
} as const;

export const alertEdgeToEdgeInsetTransitionConfig = {
  duration: 250,
  easing: Easing.bezier(0.33, 1, 0.68, 1)
};

export interface SpringConfig {
  readonly damping: number;
  readonly mass: number;
  readonly stiffness: number;
}

/** Follows a finger: 0 at rest, 1 fully pressed. */
export const useSpringPressProgressValue = (spring: SpringConfig = ZelvoSpringValues.button) => {
  const isPressed = useSharedValue(0);
  const progress = useDerivedValue(() => withSpring(isPressed.value, spring));
  const onPressIn = useCallback(() => isPressed.set(1), [isPressed]);
  const onPressOut = useCallback(() => isPressed.set(0), [isPressed]);
  return { progress, onPressIn, onPressOut };
};

export const useScaleStyle = (
  progress: SharedValue<number>,
  pressedScale: number = ZelvoScaleValues.basicButton.pressedState
) =>
  useAnimatedStyle(() => ({
    transform: [
      { scale: interpolate(progress.value, [0, 1], [1, pressedScale], Extrapolation.CLAMP) }
    ]
  }));

/** The press feedback of list rows. */
export const useListItemSpringAnimation = () => {
  const theme = useZelvoTheme();
  const { progress, onPressIn, onPressOut } = useSpringPressProgressValue();
  const pressed = ZelvoColors[theme["listItem-pressed"]];
  const clear = hexToRgba(pressed, 0);
  const animatedBackgroundStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.value, [0, 1], [clear, pressed])
  }));
  return {
    onPressIn,
    onPressOut,
    animatedScaleStyle: useScaleStyle(progress),
    animatedBackgroundStyle
  };
};

/** The press feedback of module frames. */
export const useModuleSpringAnimation = () => {
  const { progress, onPressIn, onPressOut } = useSpringPressProgressValue();
  return {
    handlePressIn: onPressIn,
    handlePressOut: onPressOut,
    animatedStyle: useScaleStyle(progress)
  };
};
