import { type StackNavigationOptions, TransitionPresets } from "@react-navigation/stack";
import { os } from "@/platform/os";

/** For a screen that takes the place of one that only waits: its words would shine through. It leaves like any other. */
export const comesAtOnce = (): StackNavigationOptions => {
  const { SlideFromRightIOS, DefaultTransition } = TransitionPresets;
  const { close } = (os.isIos ? SlideFromRightIOS : DefaultTransition).transitionSpec;
  return { transitionSpec: { open: { animation: "timing", config: { duration: 0 } }, close } };
};
