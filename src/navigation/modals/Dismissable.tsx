import type { PropsWithChildren } from "react";
import { Dimensions } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  Easing,
  runOnJS,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming
} from "react-native-reanimated";

const { width } = Dimensions.get("window");

type DismissableProps = PropsWithChildren<{
  onDismiss?: () => void;
  /** how far a swipe must go */
  dismissThreshold?: number;
  testID?: string;
}>;

/** Can be swept away sideways. */
export const Dismissable = ({
  onDismiss = () => undefined,
  dismissThreshold = width / 3,
  testID = "",
  children
}: DismissableProps) => {
  const offset = useSharedValue(0);
  const pan = Gesture.Pan()
    .withTestId(testID)
    .onUpdate(({ translationX }) => {
      offset.set(translationX);
    })
    .onEnd(({ translationX }) => {
      if (Math.abs(translationX) <= dismissThreshold) {
        offset.set(withSpring(0, { mass: 0.5 }));
        return;
      }
      offset.set(
        withTiming(
          width * Math.sign(translationX),
          { duration: 300, easing: Easing.inOut(Easing.exp) },
          isFinished => {
            if (isFinished) {
              runOnJS(onDismiss)();
            }
          }
        )
      );
    });
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={moved}>{children}</Animated.View>
    </GestureDetector>
  );
};
