import type { ComponentProps } from "react";
import Animated, { LinearTransition } from "react-native-reanimated";

const transition = LinearTransition.duration(200);

/** Glides to where the layout puts it anew. */
export const Moving = (props: ComponentProps<typeof Animated.View>) => (
  <Animated.View layout={transition} {...props} />
);
