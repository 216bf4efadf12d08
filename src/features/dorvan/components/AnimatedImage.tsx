import { Image, type ImageProps } from "react-native";
import Animated, { Easing, useSharedValue, withTiming } from "react-native-reanimated";

const FADE = { duration: 200, easing: Easing.ease };

const FadingImage = Animated.createAnimatedComponent(Image);

/** Fades in when its content is there. */
export const AnimatedImage = ({ style, onLoad, ...image }: ImageProps) => {
  const opacity = useSharedValue(0);
  return (
    <FadingImage
      {...image}
      onLoad={event => {
        opacity.set(withTiming(1, FADE));
        onLoad?.(event);
      }}
      style={[{ opacity }, style]}
    />
  );
};
