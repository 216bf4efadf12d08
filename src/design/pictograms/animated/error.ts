import { symbols } from "@/design/pictograms/shapes";
import { circle } from "@/design/svgPaths";
import { contoursOf, move, type Point, slide, stretch } from "./contours";
import { animation, filled, group, lined, type Motion, track } from "./document";
import { alike, still } from "./hand";

const middle: Point = [120, 120];

/** It shakes its head, then insists. */
export const error = () => {
  const motion: Motion = {
    about: middle,
    turn: track([0, 0], [5, -14], [10, 12], [15.53, -8], [24, 0]),
    offset: track<Point>(
      [0, [0, 0]],
      [5, [-12, 0]],
      [10, [11, 0]],
      [15.53, [-7, 0]],
      [21, [3, 0]],
      [27, [0, 0]]
    ),
    size: track([28, 100], [30, 115], [32, 100], [34, 115], [36, 100])
  };
  const squeezed = track(
    [0, still],
    [5, stretch(0.95, 1.04, middle)],
    [10, still],
    [15.53, stretch(0.97, 1.02, middle)],
    [24, still]
  );
  const cross = contoursOf(symbols.cross).map(line =>
    move(move(line, stretch(1.3, 1.3, [0, 0])), slide(...middle))
  );
  return animation("E", [
    { groups: [group(lined("secondary", 15, ...cross))], motion },
    { groups: [group(lined("hands", 7, ...alike(circle(...middle, 92), squeezed)))], motion },
    { groups: [group(filled("main", ...alike(circle(...middle, 78), squeezed)))], motion }
  ]);
};
