import { box, circle } from "@/design/svgPaths";
import { type Point, stretch } from "./contours";
import { animation, filled, group, lined, type Motion, track } from "./document";
import { alike, still } from "./hand";

/** Swings from its shackle, which snaps shut. */
export const lock = () => {
  const hanging: Motion = { about: [120, 30], turn: track([0, -7], [25, 7], [49, -7]) };
  const snap = track([0, still], [8, stretch(1, 0.97, [120, 204])], [16, still], [49, still]);
  return animation("L", [
    {
      groups: [
        group(lined("secondary", 12, ...alike("M120 150V172M76 184v.1M164 184v.1", snap))),
        group(filled("secondary", ...alike(circle(120, 146, 13), snap))),
        group(filled("main", ...alike(box(56, 104, 128, 100, 18), snap)))
      ],
      motion: hanging
    },
    {
      groups: [group(lined("hands", 14, ...alike("M84 130V74a36 36 0 0 1 72 0V130", snap)))],
      motion: {
        ...hanging,
        offset: track<Point>([0, [0, 0]], [8, [0, -14]], [16, [0, 0]], [49, [0, 0]])
      }
    }
  ]);
};
