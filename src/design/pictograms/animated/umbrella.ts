import { things } from "@/design/pictograms/shapes";
import { bend, type Point, stretch } from "./contours";
import { animation, filled, group, lined, track } from "./document";
import { alike, hand, still } from "./hand";

const gust = (degrees: number) => bend(degrees, [150, 110], 100);

/** Shows only on its way. */
const drop = (d: string, start: number, end: number) => ({
  groups: [group(lined("hands", 6, d))],
  motion: {
    offset: track<Point>([start, [8, -15]], [end, [-16, 29]]),
    opacity: track([start, 0], [start + 6, 100], [end - 6, 100], [end, 0])
  }
});

export const umbrella = () => {
  const [, canopy, rim] = things.umbrella.shapes;
  const blown = track([0, still], [12, gust(3)], [30, gust(-2)], [49, still]);
  const holding = hand(
    "hold",
    {},
    track([0, still], [12, stretch(1.02, 0.98, [34, 134])], [49, still])
  );
  return animation("U", [
    { groups: [holding.lines, holding.cuff] },
    {
      groups: [
        group(lined("secondary", 8, ...alike(rim.d, blown))),
        group(filled("main", ...alike(canopy.d, blown))),
        // the hand hides what is between
        group(lined("main", 12, "M160 70L124 135M100 178L78 218C68 238 40 228 50 206"))
      ],
      motion: { about: [112, 140], turn: track([0, 0], [12, 1.5], [30, -1], [49, 0]) }
    },
    drop("M52 10L38 36", 0, 24),
    drop("M226 140L212 166", 0, 18),
    drop("M24 42L10 68", 27, 49),
    drop("M208 174L194 200", 28, 49)
  ]);
};
