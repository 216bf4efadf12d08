import LottieView from "lottie-react-native";
import { useState } from "react";
import type { AnimationPlayerProps } from "@/platform/types";

export const AnimationPlayer = ({
  document,
  size,
  autoplay = false,
  loop = false
}: AnimationPlayerProps) => {
  const [played, setPlayed] = useState({ document, turn: 0 });
  if (played.document !== document) {
    setPlayed({ document, turn: played.turn + 1 });
  }
  return (
    <LottieView
      // a view that has played to its end doesn't begin again by itself
      key={played.turn}
      source={document}
      autoPlay={autoplay}
      loop={loop}
      style={{ width: size, height: size }}
    />
  );
};
