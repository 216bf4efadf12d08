import { useState } from "react";

/** as long as a hasty finger takes to press again */
export const HASTE_MS = 400;

/**
 * A second press may come before the screen shows what the first one started, and must not pay twice. A
 * timer ends it, not a comparison of times: when the app hangs, presses that waited still come first.
 */
const createSinglePress = () => {
  let wasPressed = false;
  return (act: () => void) => {
    if (!wasPressed) {
      wasPressed = true;
      setTimeout(() => {
        wasPressed = false;
      }, HASTE_MS);
      act();
    }
  };
};
export type SinglePress = ReturnType<typeof createSinglePress>;

/** Gives what runs the action of a press, unless that was a hasty second one. */
export const useSinglePress = (): SinglePress => useState(createSinglePress)[0];
