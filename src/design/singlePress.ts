import { useState } from "react";
import { observable } from "@/core/observable";

/** as long as a hasty finger takes to press again */
export const HASTE_MS = 400;

/**
 * A second press may come before the screen shows what the first one started, and must not pay twice. A
 * timer ends it, not a comparison of times: when the app hangs, presses that waited still come first.
 */
const createSinglePress = () => {
  let pause: ReturnType<typeof setTimeout> | undefined;
  /** From now on presses are ignored for a while. */
  const rest = (ms = HASTE_MS) => {
    clearTimeout(pause);
    pause = setTimeout(() => {
      pause = undefined;
    }, ms);
  };
  const press = (act: () => void) => {
    if (pause === undefined) {
      rest();
      act();
    }
  };
  return Object.assign(press, { rest });
};
export type SinglePress = ReturnType<typeof createSinglePress>;

/** Gives what runs the action of a press, unless that was a hasty second one. */
export const useSinglePress = (): SinglePress => useState(createSinglePress)[0];

interface Spot {
  readonly x: number;
  readonly y: number;
}
let pressedSpot: Spot | undefined;
let end: ReturnType<typeof setTimeout> | undefined;

/** Where no finger reaches what has just appeared. */
export const restingSpot = observable<Spot | undefined>(undefined);

/** `spot`: where the finger came down, in the window; none after a press that others may follow at once. */
export const notePress = (spot: Spot | undefined) => {
  pressedSpot = spot;
};

/** Something else has come to the front: whoever presses the same spot again still means what was there before. */
export const restPressedSpot = () => {
  if (pressedSpot) {
    clearTimeout(end);
    end = setTimeout(() => restingSpot.set(undefined), HASTE_MS);
    restingSpot.set(pressedSpot);
  }
};
