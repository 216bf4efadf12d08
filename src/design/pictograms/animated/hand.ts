/** The hands of the pictograms, in motion. */
import { hands } from "@/design/pictograms/shapes";
import { around, contourOf, contoursOf, isSame, type Move, move } from "./contours";
import {
  filled,
  group,
  lined,
  type Motion,
  mapTrack,
  type Track,
  track,
  whereabouts
} from "./document";

const HAND_LINE = 7;

/** The lines of a drawing, all moved alike. Those that no step reaches stand still. */
export const alike = (d: string, moves: Track<Move>) =>
  contoursOf(d).map(contour => {
    const moved = mapTrack(moves, by => move(contour, by));
    return moved.steps.every(([, step]) => isSame(step, contour)) ? contour : moved;
  });

export const still: Move = point => point;

/** Its lines and cuff, and the masks for what lies under it, which follow it at the given frames. */
export const hand = (name: keyof typeof hands, motion: Motion = {}, moves = track([0, still])) => {
  const { outline, inner, cuff } = hands[name];
  const outlines = mapTrack(moves, by => move(contourOf(outline), by));
  return {
    motion,
    lines: group(lined("hands", HAND_LINE, ...alike(outline, moves), ...alike(inner, moves))),
    cuff: group(filled("hands", cuff)),
    /** takes away what it covers */
    cover: (frames: ReadonlyArray<number>) =>
      ({ mode: "subtract", path: whereabouts(outlines, motion, frames) }) as const,
    /** the same, told by what is left */
    rest: (frames: ReadonlyArray<number>) =>
      ({ mode: "add", path: whereabouts(mapTrack(outlines, around), motion, frames) }) as const
  };
};

/** Every second one: between them masks move evenly. */
export const framesUpTo = (end: number, start = 0) =>
  Array.from({ length: (end - start) / 2 + 1 }, (_, index) => start + 2 * index);
