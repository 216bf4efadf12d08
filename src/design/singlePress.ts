import { useState } from "react";
import { HASTE_MS } from "@/platform/hastyPresses";

/**
 * A second press may come before the screen shows what the first one started, and must not pay twice. A
 * timer ends the pause, not a comparison of times: after the app has hung, presses that waited come before the timer.
 */
const createSinglePress = () => {
  let isResting = false;
  return (act: () => void) => {
    if (!isResting) {
      isResting = true;
      setTimeout(() => {
        isResting = false;
      }, HASTE_MS);
      act();
    }
  };
};

/** Gives what runs the action of a press, unless that was a hasty second one. */
export const useSinglePress = () => useState(createSinglePress)[0];
