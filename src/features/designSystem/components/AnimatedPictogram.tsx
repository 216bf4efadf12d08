/** The animations with their player: large, and loaded only when one is shown. */
import { animatedPictograms } from "@/design/pictograms/animated/table";
import { AnimationPlayer } from "@/platform/AnimationPlayer";
import type { AnimationPlayerProps } from "@/platform/types";

export type AnimatedPictogramName = keyof typeof animatedPictograms;

interface AnimatedPictogramProps extends Omit<AnimationPlayerProps, "document"> {
  name: AnimatedPictogramName;
}

const AnimatedPictogram = ({ name, ...playing }: AnimatedPictogramProps) => (
  <AnimationPlayer {...playing} document={animatedPictograms[name]} autoplay />
);

export default AnimatedPictogram;
