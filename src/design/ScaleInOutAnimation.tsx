import type { ReactElement } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import Animated, { ZoomIn, ZoomOut } from "react-native-reanimated";
import { type SpringConfig, ZelvoSpringValues } from "./motion";

interface ScaleInOutAnimationProps {
  visible: boolean;
  springConfig?: SpringConfig;
  style?: StyleProp<ViewStyle>;
  children: ReactElement;
}

/** Grows in when it comes, and shrinks when it goes. */
export const ScaleInOutAnimation = ({
  visible,
  springConfig = ZelvoSpringValues.button,
  style,
  children
}: ScaleInOutAnimationProps) => {
  const { damping, mass, stiffness } = springConfig;
  const sprung = (zoom: typeof ZoomIn | typeof ZoomOut) =>
    zoom.springify().damping(damping).mass(mass).stiffness(stiffness);
  return (
    visible && (
      <Animated.View entering={sprung(ZoomIn)} exiting={sprung(ZoomOut)} style={style}>
        {children}
      </Animated.View>
    )
  );
};
