/** The form of the animations: Lottie documents, written from drawings on a field of 240 × 240. */
import { ZelvoColors } from "@/design/colors";
import type { AnimationDocument } from "@/platform/types";
import { type Contour, contoursOf, move, type Point, slide, stretch, turn } from "./contours";

/** What changes: its values at some frames. */
export interface Track<T> {
  readonly steps: ReadonlyArray<readonly [frame: number, value: T]>;
}
type Value<T> = T | Track<T>;

export const track = <T>(...steps: Track<T>["steps"]): Track<T> => ({ steps });
const isTrack = <T>(value: Value<T>): value is Track<T> =>
  typeof value === "object" && value !== null && "steps" in value;

export const mapTrack = <T, U>({ steps }: Track<T>, change: (value: T) => U): Track<U> =>
  track(...steps.map(([frame, value]) => [frame, change(value)] as const));

const SIDE = 480;
const FRAMES = 50;
/** Leaves the drawings some room to move. */
const SCALE = 1.8;
const CENTRE: Point = [120, 120];

const round = (value: number) => Math.round(value * 1000) / 1000;
const place = ([x, y]: Point) =>
  [round(SIDE / 2 + (x - CENTRE[0]) * SCALE), round(SIDE / 2 + (y - CENTRE[1]) * SCALE)] as const;

const SOFT = { out: [0.333, 0], in: [0.667, 1] } as const;
const EVEN = { out: [0.167, 0.167], in: [0.833, 0.833] } as const;

/** How far a soft step has come, both from 0 to 1. */
const softly = (time: number) => {
  const curve = (at: number, first: number, second: number) =>
    3 * at * (1 - at) ** 2 * first + 3 * at ** 2 * (1 - at) * second + at ** 3;
  let [low, high] = [0, 1];
  for (let halving = 0; halving < 20; halving++) {
    const middle = (low + high) / 2;
    if (curve(middle, SOFT.out[0], SOFT.in[0]) < time) {
      low = middle;
    } else {
      high = middle;
    }
  }
  return curve(low, SOFT.out[1], SOFT.in[1]);
};

const mixNumbers = (a: number, b: number, share: number) => a + (b - a) * share;
const mixPoints = (a: Point, b: Point, share: number): Point => [
  mixNumbers(a[0], b[0], share),
  mixNumbers(a[1], b[1], share)
];
const mixContours = (a: Contour, b: Contour, share: number): Contour => ({
  ...a,
  points: a.points.map((point, index) => mixPoints(point, b.points[index] ?? point, share))
});

const valueAt = <T>(value: Value<T>, frame: number, mix: (a: T, b: T, share: number) => T): T => {
  if (!isTrack(value)) {
    return value;
  }
  const { steps } = value;
  const from = steps.findLast(([time]) => time <= frame) ?? steps[0];
  const to = steps.find(([time]) => time > frame) ?? steps.at(-1);
  if (!from || !to) {
    throw new Error("A track needs a step");
  }
  return from === to ? from[1] : mix(from[1], to[1], softly((frame - from[0]) / (to[0] - from[0])));
};

interface Kind<T> {
  readonly written: (value: T) => unknown;
  /** a number for each dimension that eases by itself */
  readonly dimensions?: number;
  readonly isPlace?: boolean;
}

const property = <T>(
  value: Value<T>,
  { written, dimensions, isPlace }: Kind<T>,
  { out, in: into }: typeof SOFT | typeof EVEN = SOFT
) => {
  if (!isTrack(value)) {
    return { a: 0, k: written(value) };
  }
  const eased = ([x, y]: readonly [number, number]) =>
    dimensions ? { x: Array(dimensions).fill(x), y: Array(dimensions).fill(y) } : { x, y };
  const inList = (one: unknown) => (Array.isArray(one) ? one : [one]);
  return {
    a: 1,
    k: value.steps.map(([t, step], index) =>
      index === value.steps.length - 1
        ? { t, s: inList(written(step)) }
        : {
            i: eased(into),
            o: eased(out),
            t,
            s: inList(written(step)),
            ...(isPlace && { to: [0, 0, 0], ti: [0, 0, 0] })
          }
    )
  };
};

const amount: Kind<number> = { written: value => value, dimensions: 1 };
const size: Kind<number> = { written: value => [value, value, 100], dimensions: 3 };
const position: Kind<Point> = { written: point => [...place(point), 0], isPlace: true };

/** Vertices with their two handles, which count from the vertex. */
const outline: Kind<Contour> = {
  written: ({ points, isClosed }) => {
    const placed = points.map(place);
    const starts = placed.filter((_, index) => index % 3 === 0);
    const vertices = isClosed ? starts.slice(0, -1) : starts;
    const handle = (vertex: number, index: number) => {
      const at = placed[vertex * 3];
      const end = placed[index];
      return at && end ? [round(end[0] - at[0]), round(end[1] - at[1])] : [0, 0];
    };
    const last = placed.length - 1;
    return {
      i: vertices.map((_, vertex) =>
        handle(vertex, vertex === 0 ? (isClosed ? last - 1 : -1) : vertex * 3 - 1)
      ),
      o: vertices.map((_, vertex) => handle(vertex, vertex * 3 + 1)),
      v: vertices,
      c: isClosed
    };
  }
};

export interface Motion {
  /** the point that stays in place while the rest turns and grows */
  readonly about?: Point;
  readonly offset?: Value<Point>;
  readonly turn?: Value<number>;
  /** in per cent, as `opacity` */
  readonly size?: Value<number>;
  readonly opacity?: Value<number>;
}

const transform = ({ about = CENTRE, offset = [0, 0], ...motion }: Motion) => {
  const shifted = ([dx, dy]: Point): Point => [about[0] + dx, about[1] + dy];
  return {
    o: property(motion.opacity ?? 100, amount),
    r: property(motion.turn ?? 0, amount),
    p: property(isTrack(offset) ? mapTrack(offset, shifted) : shifted(offset), position),
    a: property(about, { written: point => [...place(point), 0] }),
    s: property(motion.size ?? 100, size)
  };
};

const colors = {
  hands: ZelvoColors["blueZelvo-500"],
  secondary: ZelvoColors["turquoise-500"],
  main: ZelvoColors["turquoise-150"]
};
type Role = keyof typeof colors;

const color = (role: Role) => ({
  a: 0,
  k: [1, 3, 5].map(at => round(Number.parseInt(colors[role].slice(at, at + 2), 16) / 255)).concat(1)
});

/** What a group holds, in the order of the format: paths, what changes them, and the paint for all above it. */
type Item = Readonly<Record<string, unknown>>;
/** as the drawings are written, or a line of them that moves */
type Drawn = string | Value<Contour>;

const paths = (drawn: ReadonlyArray<Drawn>): ReadonlyArray<Item> =>
  drawn
    .flatMap(
      (one): ReadonlyArray<Value<Contour>> => (typeof one === "string" ? contoursOf(one) : [one])
    )
    .map(contour => ({ ty: "sh", ks: property(contour, outline) }));

const fill = (role: Role): Item => ({
  ty: "fl",
  c: color(role),
  o: property(100, amount),
  r: 1
});

export const filled = (role: Role, ...drawn: ReadonlyArray<Drawn>) => [...paths(drawn), fill(role)];

export const lined = (role: Role, width: number, ...drawn: ReadonlyArray<Drawn>) => [
  ...paths(drawn),
  {
    ty: "st",
    c: color(role),
    o: property(100, amount),
    w: property(round(width * SCALE), amount),
    lc: 2,
    lj: 2,
    ml: 4
  }
];

/** Paths that count as one. Players that don't know how fill them one by one, which looks the same. */
export const merged = (role: Role, ...drawn: ReadonlyArray<Drawn>) => [
  ...paths(drawn),
  { ty: "mm", mm: 1 },
  fill(role)
];

export const ellipse = (role: Role, middle: Point, radius: number) => [
  {
    ty: "el",
    d: 1,
    p: property(middle, { written: place }),
    s: property(2 * radius * SCALE, { written: side => [side, side] })
  },
  fill(role)
];

/** The share of a line that is drawn, in per cent. */
export const drawnUpTo = (end: Track<number>): Item => ({
  ty: "tm",
  s: property(0, amount),
  e: property(end, amount),
  o: property(0, amount),
  m: 1
});

export const group = (items: ReadonlyArray<Item>, motion: Motion = {}): Item => ({
  ty: "gr",
  it: [
    ...items,
    { ty: "tr", ...transform(motion), sk: property(0, amount), sa: property(0, amount) }
  ]
});

interface Mask {
  /** what lies under the outline is taken away, or alone is left */
  readonly mode: "subtract" | "add";
  readonly path: Track<Contour>;
}

/** Where a moving outline is at some frames, for the mask of a layer that stands still. */
export const whereabouts = (
  contour: Value<Contour>,
  { about = CENTRE, offset = [0, 0], turn: angle = 0, size: share = 100 }: Motion,
  frames: ReadonlyArray<number>
): Track<Contour> =>
  track(
    ...frames.map(frame => {
      const scale = valueAt(share, frame, mixNumbers) / 100;
      const moves = [
        stretch(scale, scale, about),
        turn(valueAt(angle, frame, mixNumbers), about),
        slide(...valueAt(offset, frame, mixPoints))
      ];
      return [frame, moves.reduce(move, valueAt(contour, frame, mixContours))] as const;
    })
  );

/** Browsers cut a masked layer at the bounds of its paths, from which lines stand out. */
const frame = group([
  ...paths(["M-10-10H250V250H-10Z"]),
  { ...fill("main"), o: property(0, amount) }
]);

interface Layer {
  readonly groups: ReadonlyArray<Item>;
  readonly motion?: Motion;
  readonly mask?: Mask;
}

/** The first layer lies on top. */
export const animation = (name: string, layers: ReadonlyArray<Layer>): AnimationDocument => ({
  v: "4.8.0",
  meta: { g: "zelvo 3.0.0", a: "", k: "", d: "", tc: "" },
  fr: 25,
  ip: 0,
  op: FRAMES,
  w: SIDE,
  h: SIDE,
  nm: name,
  assets: [],
  layers: layers.map(({ groups, motion = {}, mask }, index) => ({
    ddd: 0,
    ind: index + 1,
    ty: 4,
    nm: `${name} ${index + 1}`,
    sr: 1,
    ks: transform(motion),
    ao: 0,
    ...(mask && {
      hasMask: true,
      masksProperties: [
        {
          inv: false,
          mode: mask.mode === "add" ? "a" : "s",
          pt: property(mask.path, outline, EVEN),
          o: property(100, amount),
          x: property(0, amount)
        }
      ]
    }),
    shapes: mask ? [...groups, frame] : groups,
    ip: 0,
    op: FRAMES,
    st: 0,
    bm: 0
  })),
  markers: []
});
