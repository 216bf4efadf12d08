import { bend, contourOf, move, type Point, stretch } from "./contours";
import {
  animation,
  drawnUpTo,
  ellipse,
  filled,
  group,
  lined,
  type Motion,
  track
} from "./document";
import { framesUpTo, hand, still } from "./hand";

const middle: Point = [96, 92];

/** Opens to the left (-1) or to the right (1). */
const flap = (side: -1 | 1) => {
  const open = contourOf(`M96 70l${side * 46} 18l${side * 12}-22l${side * -46}-18Z`);
  const shut = move(open, stretch(1, 0.5, [96, 88]));
  return track([0, shut], [8, open], [24, shut], [30, open]);
};

/** A box on an open hand. There is nothing in it. */
export const empty = () => {
  const offering = hand(
    "offer",
    { offset: track<Point>([0, [14, 6]], [4, [0, 0]]), opacity: track([0, 0], [4, 100]) },
    // it gives way a little when the box lands
    track([26, still], [32, bend(-3, [204, 200], 40)], [38, still])
  );
  const pop: Motion = {
    about: middle,
    size: track([0, 15.18], [8, 100], [15, 87], [21, 100], [26, 85], [32, 110], [38, 100])
  };
  const puff = track([0, 0], [11, 100], [24, 0], [28, 100]);
  return animation("E", [
    { groups: [offering.lines, offering.cuff], motion: offering.motion },
    {
      groups: [
        ...["M66 40L60 28", "M86 34L84 20", "M106 34L108 20", "M126 40L132 28"].map(line =>
          group([...lined("hands", 6, line), drawnUpTo(puff)])
        ),
        group(filled("secondary", "M50 88L96 106V146L50 128Z", "M142 88L96 106V146L142 128Z")),
        group(filled("hands", "M96 70L142 88L96 106L50 88Z")),
        group(filled("secondary", flap(-1), flap(1)))
      ],
      motion: pop
    },
    { groups: [group(ellipse("main", middle, 80), pop)], mask: offering.cover(framesUpTo(38)) }
  ]);
};
