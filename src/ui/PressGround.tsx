import { type PropsWithChildren, useLayoutEffect, useSyncExternalStore } from "react";
import { View } from "react-native";
import { observable } from "@/core/observable";
import { ZelvoStyles } from "@/design/constants";
import { SightGround } from "@/design/inSight";
import { beginPress, countEachPress, restPressedSpot } from "@/platform/hastyPresses";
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
    >
      {children}
    </View>
  );
};

const covers = observable(0);

/** For what covers the screen as long as it is drawn. */
export const useCoveringScreen = () =>
  useLayoutEffect(() => {
    const changeBy = (count: number) => {
      restPressedSpot();
      covers.set(covers.get() + count);
    };
    changeBy(1);
    return () => changeBy(-1);
  }, []);

/** Around what that covers. */
export const CoveredGround = ({ children }: PropsWithChildren) => (
  <SightGround isHidden={useSyncExternalStore(covers.subscribe, covers.get, covers.get) > 0}>
    {children}
  </SightGround>
);
