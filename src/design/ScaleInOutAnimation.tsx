import type { ReactElement } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import Animated, { ZoomIn, ZoomOut } from "react-native-reanimated";
import { ZelvoSpringValues } from "./motion";

interface ScaleInOutAnimationProps {
  visible: boolean;
  springConfig?: { damping: number; mass: number; stiffness: number };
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
  return (
    visible && (
      <Animated.View
        entering={ZoomIn.springify().damping(damping).mass(mass).stiffness(stiffness)}
        exiting={ZoomOut.duration(150)}
        style={style}
      >
        {children}
      </Animated.View>
    )
  );
};
