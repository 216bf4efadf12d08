import { things } from "@/design/pictograms/shapes";
import { bend, contourOf, move, type Point, stretch } from "./contours";
import { animation, ellipse, filled, group, lined, track } from "./document";
import { alike, framesUpTo, hand, still } from "./hand";

const dot: Point = [96, 128];

export const warning = () => {
  // only the raised finger is above this joint
  const tap = bend(-12, [157, 138], 30);
  const pointing = hand(
    "point",
    {
      about: [185, 214],
      offset: track<Point>([0, [8, 16]], [5, [0, 0]]),
      turn: track([0, 16], [5, 0]),
      opacity: track([0, 0], [5, 100])
    },
    track([8, still], [13, tap], [19, still])
  );
  const line = contourOf("M96 52V98");
  const [panel] = things.panel.shapes;
  return animation("W", [
    { groups: [pointing.lines, pointing.cuff], motion: pointing.motion },
    {
      groups: [
        group(ellipse("secondary", dot, 8), {
          about: dot,
          size: track([6, 0], [12, 120], [16, 100])
        })
      ]
    },
    {
      groups: [
        group(lined("secondary", 13, track([6, move(line, stretch(1, 0.3, [96, 52]))], [13, line])))
      ],
      motion: {
        offset: track<Point>([6, [0, -14]], [13, [0, 0]]),
        opacity: track([6, 0], [8, 100])
      }
    },
    {
      groups: [
        group(
          filled(
            "main",
            ...alike(panel.d, track([8, still], [12, stretch(1, 0.97, [96, 92])], [16, still]))
          ),
          { about: [96, 92], size: track([0, 10.548], [8, 116], [13, 100]) }
        )
      ],
      mask: pointing.cover(framesUpTo(20))
    }
  ]);
};
