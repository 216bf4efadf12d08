import { symbols } from "@/design/pictograms/shapes";
import { bend, contoursOf, move, type Point, slide } from "./contours";
import { animation, drawnUpTo, filled, group, lined, type Motion, track } from "./document";
import { framesUpTo, hand, still } from "./hand";

const wrist: Point = [185, 214];

// both reach under the other's edge, or a seam would show
const panel =
  "M62 12H98L106 42L130 36L139 66L169.2 60L182 82a20 20 0 0 1 0 20l-35 60a20 20 0 0 1-17 10H62a20 20 0 0 1-17-10L10 102a20 20 0 0 1 0-20L45 22a20 20 0 0 1 17-10Z";
const corner = "M95 12H130a20 20 0 0 1 17 10L172 65L137 69L128 39L104 45Z";

/** The panel breaks, whatever the hand does. */
export const fatalError = () => {
  const stopping = hand(
    "raise",
    {
      about: wrist,
      size: track([0, 40], [12, 100]),
      turn: track([0, 14], [12, 0]),
      opacity: track([0, 0], [7, 100])
    },
    track([30, still], [34, bend(7, wrist, 50)], [40, still])
  );
  const struck: Motion = { about: [96, 92], turn: track([30, 0], [34, -4], [40, 0]) };
  const cross = contoursOf(symbols.cross).map(line => move(line, slide(84, 104)));
  return animation("F", [
    { groups: [stopping.lines, stopping.cuff], motion: stopping.motion },
    {
      groups: [group(lined("secondary", 13, ...cross))],
      motion: { ...struck, opacity: track([0, 0], [7, 100]) }
    },
    {
      groups: [
        group([
          ...lined("hands", 6, "M164 3L169-6", "M184 16L195 8", "M196 36L209 33"),
          drawnUpTo(track([33, 0], [37, 100]))
        ])
      ],
      motion: { opacity: track([0, 0], [33, 100]) }
    },
    {
      groups: [
        group(filled("main", corner), {
          about: [140, 40],
          offset: track<Point>([33, [0, 0]], [37, [13, -9]]),
          turn: track([33, 0], [37, 9])
        })
      ],
      motion: struck
    },
    { groups: [group(filled("main", panel), struck)], mask: stopping.cover(framesUpTo(40)) }
  ]);
};
