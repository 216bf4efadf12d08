import { symbols } from "@/design/pictograms/shapes";
import { circle } from "@/design/svgPaths";
import { bend, contourOf, move, type Point, slide, stretch } from "./contours";
import { animation, filled, group, lined, track } from "./document";
import { framesUpTo, hand } from "./hand";

const wrist: Point = [185, 214];
const sway = (degrees: number) => bend(degrees, wrist, 50);

export const welcome = () => {
  const offset = track<Point>([0, [6, 14]], [10, [0, 0]]);
  const waving = hand(
    "raise",
    { about: wrist, offset, turn: track([0, 0], [40, 4.576]) },
    track(
      [0, sway(8)],
      [10, sway(-13)],
      [17, sway(8)],
      [24, sway(-13)],
      [31, sway(8)],
      [40, sway(0)]
    )
  );
  const mask = waving.cover(framesUpTo(40));
  const part = (index: number) => move(contourOf(symbols.smile, index), slide(96, 92));
  const mouth = track([0, move(part(2), stretch(0.7, 0.4, [96, 104]))], [14, part(2)]);
  const edge = 8.437;
  return animation("W", [
    { groups: [waving.lines], motion: waving.motion },
    { groups: [waving.cuff], motion: { offset } },
    { groups: [group(lined("secondary", 10, part(0), part(1), mouth))], mask },
    {
      groups: [group([...lined("main", edge, circle(96, 92, 80 - edge / 2)), ...filled("main")])],
      mask
    }
  ]);
};
