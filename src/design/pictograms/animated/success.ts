import { symbols } from "@/design/pictograms/shapes";
import { circle } from "@/design/svgPaths";
import { bend, contourOf, type Move, move, type Point, slide, stretch } from "./contours";
import { animation, drawnUpTo, filled, group, lined, mapTrack, track } from "./document";
import { hand, still } from "./hand";

const middle: Point = [96, 92];
const GROWN = 218.53;
/** The fist closes as the thumb goes up. */
const thumb =
  (degrees: number): Move =>
  point =>
    stretch(1 - degrees / 300, 1, [208, 186])(bend(degrees, [200, 168], 30)(point));

export const success = () => {
  const approving = hand(
    "approve",
    {
      about: [220, 186],
      turn: track([0.123, 20], [13.354, -9], [21, 4], [30, 0]),
      opacity: track([0, 0], [6.738, 100])
    },
    track([0, thumb(12)], [8.062, thumb(12)], [16, thumb(-8)], [24, still])
  );
  const size = track([0.123, 83.577], [13.354, 190], [30, GROWN]);
  return animation("Success", [
    { groups: [approving.lines, approving.cuff], motion: approving.motion },
    {
      groups: [
        group([
          ...lined("secondary", 13, move(contourOf(symbols.check), slide(...middle))),
          drawnUpTo(track([0, 0], [13, 100]))
        ])
      ],
      motion: { about: middle, size: mapTrack(size, share => (100 * share) / GROWN) }
    },
    {
      groups: [
        group(filled("main", circle(...middle, (100 * 80) / GROWN)), { about: middle, size })
      ],
      mask: approving.cover([0, 2, 4, 6, 8, 10, 13, 17, 22, 30])
    }
  ]);
};
