import lottie from "lottie-web/build/player/lottie_light";
import { useEffect, useRef } from "react";
import type { AnimationPlayerProps } from "@/platform/types";

export const AnimationPlayer = ({
  document: animation,
  size,
  autoplay = false,
  loop = false
}: AnimationPlayerProps) => {
  const stage = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const player =
      stage.current &&
      lottie.loadAnimation({
        container: stage.current,
        renderer: "svg",
        autoplay,
        loop,
        // it writes into what it plays
        animationData: structuredClone(animation)
      });
    return () => player?.destroy();
  }, [animation, autoplay, loop]);
  return <div ref={stage} aria-hidden style={{ width: size, height: size }} />;
};
