import { things } from "@/design/pictograms/shapes";
import { contourOf, type Point } from "./contours";
import { animation, filled, group, lined, type Motion, merged, track } from "./document";
import { hand } from "./hand";

/** A line of the text that goes by under the glass: half its length at each stop. */
const text = (y: number, lengths: readonly [number, number, number, number]) => {
  const line = (length: number) => contourOf(`M${66 - length} ${y}H${66 + length}`);
  const [first, second, third, fourth] = lengths;
  return track(
    [0, line(first)],
    [9, line(second)],
    [26, line(third)],
    [35, line(fourth)],
    [49, line(first)]
  );
};

export const search = () => {
  const [glass, ring] = things.lens.shapes;
  const motion: Motion = {
    about: [120, 120],
    turn: track([0, 0], [9, -5], [19, 3], [26, 6], [35, -3], [49, 0]),
    offset: track<Point>(
      [0, [0, 0]],
      [9, [14, -4]],
      [19, [12, 16]],
      [26, [-4, 18]],
      [35, [-14, 8]],
      [49, [0, 0]]
    )
  };
  const { lines, cuff } = hand("grip");
  return animation("S", [
    { groups: [lines, cuff], motion },
    {
      groups: [
        group(lined("secondary", 11, ring.d)),
        // ends where the hand begins
        group(
          merged(
            "secondary",
            "M100 107L109 98L134 122L124 132Z",
            "M108 116L118 106L134 122L124 132Z"
          )
        ),
        group(
          lined(
            "secondary",
            8,
            text(46, [18, 10, 16, 22]),
            text(65, [26, 18, 28, 12]),
            text(84, [12, 20, 8, 18])
          )
        ),
        group(filled("main", glass.d))
      ],
      motion
    }
  ]);
};
