import { type PropsWithChildren, useLayoutEffect } from "react";
import { View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { coverPages } from "@/design/pages";
import { backButton } from "@/platform/backButton";
import { beginPress, countEachPress, endPress, restPressedSpot } from "@/platform/hastyPresses";
import { useScreenReader } from "./accessibility";

/** Around the whole app: a hasty second press never reaches what the first one has brought to the front. */
export const PressGround = ({ children }: PropsWithChildren) => {
  const hasReader = useScreenReader();
  // a reader presses by touches of its own
  useLayoutEffect(() => (hasReader ? countEachPress() : undefined), [hasReader]);
  return (
    <View
      style={ZelvoStyles.flex}
      onStartShouldSetResponderCapture={event => {
        const { pageX, pageY } = event.nativeEvent;
        if (!beginPress({ x: pageX, y: pageY })) {
          // nobody below is asked, so nothing is pressed; claimed here, the touch couldn't scroll on iOS
          event.stopPropagation();
        }
        return false;
      }}
      onTouchEnd={endPress}
      // VoiceOver's gesture for "back" on whatever page or sheet it is made
      onAccessibilityEscape={backButton.press}
    >
      {children}
    </View>
  );
};

/** For what covers the screen as long as it is drawn; a window of the phone's leads the reader back by itself. */
export const useCoveringScreen = (isWindow = false) =>
  useLayoutEffect(() => {
    restPressedSpot();
    const uncover = coverPages(isWindow);
    return () => {
      restPressedSpot();
      uncover();
    };
  }, [isWindow]);
