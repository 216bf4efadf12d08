import { symbols } from "@/design/pictograms/shapes";
import { box, circle } from "@/design/svgPaths";
import { contourOf, move, type Point, slide, stretch } from "./contours";
import { animation, filled, group, lined, type Motion, track, whereabouts } from "./document";
import { framesUpTo, hand } from "./hand";

const PHONE_LINE = 7;
const away: Point = [12, 20];

interface Scan {
  /** where the card is read, from where it is drawn */
  readonly to: Point;
  readonly wavesAt: Point;
  /** the card sets out, is there, leaves, and is back */
  readonly times: readonly [number, number, number, number];
}

/** A hand holds an identity card to the phone, and takes it away again. */
const scan = ({ to, wavesAt, times: [start, there, leaving, back] }: Scan) => {
  const held: Motion = { offset: track([start, away], [there, to], [leaving, to], [back, away]) };
  const waves = [0, 1, 2].map(index => {
    const symbol = move(contourOf(symbols.waves, index), stretch(0.6, 0.6, [0, 0]));
    const wide = move(symbol, slide(...wavesAt));
    const narrow = move(wide, stretch(0.7, 0.7, wavesAt));
    return track([there, narrow], [there + 3 + index, wide], [leaving, wide], [back, narrow]);
  });
  return {
    held,
    gripping: hand("grip", held),
    card: [
      group(filled("main", circle(88, 160, 8), "M74 186c0-20 28-20 28 0Z"), held),
      group(filled("secondary", box(62, 137, 98, 64, 9)), held)
    ],
    phone: [
      group(lined("secondary", PHONE_LINE, ...waves)),
      group(filled("main", box(-6, 14, 92, 160, 16)))
    ]
  };
};

/** At the upper edge. */
export const scanCardIos = () => {
  const { held, gripping, card, phone } = scan({
    to: [-4, -108],
    wavesAt: [36, 128],
    times: [0, 18, 30, 46]
  });
  const island = contourOf("M30 30H50");
  const wideIsland = move(island, stretch(1.4, 1, [40, 30]));
  return animation("S", [
    { groups: [gripping.lines, gripping.cuff], motion: held },
    { groups: card, mask: gripping.rest(framesUpTo(46)) },
    {
      groups: [
        group(lined("secondary", PHONE_LINE, track([14, island], [18, wideIsland], [30, island]))),
        ...phone
      ]
    }
  ]);
};

/** In the middle. */
export const scanCardAndroid = () => {
  const { held, gripping, card, phone } = scan({
    to: [-26, -56],
    wavesAt: [26, 43],
    times: [15, 27, 34, 43]
  });
  const frames = framesUpTo(43, 15);
  const gap = contourOf(box(56, 131, 110, 76, 14));
  return animation("S", [
    { groups: [gripping.lines, gripping.cuff], motion: held },
    { groups: card, mask: gripping.cover(frames) },
    {
      groups: [group(filled("secondary", circle(68, 32, 6))), ...phone],
      mask: { mode: "subtract", path: whereabouts(gap, held, frames) }
    }
  ]);
};
