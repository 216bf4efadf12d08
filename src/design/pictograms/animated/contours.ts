/** Drawings as curves whose points can be moved: what moves alike stays together. */
import { SVGPathData } from "svg-pathdata";

export type Point = readonly [x: number, y: number];
export type Move = (point: Point) => Point;

export interface Contour {
  /** where it starts, then two handles and an end for each curve */
  readonly points: ReadonlyArray<Point>;
  readonly isClosed: boolean;
}

const isAt = ([x, y]: Point, [x2, y2]: Point) => Math.hypot(x - x2, y - y2) < 0.01;

/** Each has its own start: an "M" of the path. */
export const contoursOf = (d: string): ReadonlyArray<Contour> => {
  const contours: Array<{ points: Array<Point>; isClosed: boolean }> = [];
  const commands = new SVGPathData(d).toAbs().aToC().normalizeST().normalizeHVZ(false).commands;
  for (const command of commands) {
    const current = contours.at(-1);
    const from = current?.points.at(-1);
    if (command.type === SVGPathData.MOVE_TO) {
      contours.push({ points: [[command.x, command.y]], isClosed: false });
    } else if (!(current && from)) {
      throw new Error(`"${d}" doesn't begin with a place`);
    } else if (command.type === SVGPathData.LINE_TO) {
      const to: Point = [command.x, command.y];
      current.points.push(from, to, to);
    } else if (command.type === SVGPathData.CURVE_TO) {
      const { x1, y1, x2, y2, x, y } = command;
      current.points.push([x1, y1], [x2, y2], [x, y]);
    } else if (command.type === SVGPathData.CLOSE_PATH) {
      const [start = from] = current.points;
      current.isClosed = true;
      if (!isAt(start, from)) {
        current.points.push(from, start, start);
      }
    } else {
      throw new Error(`"${d}" has a curve that the animations don't know`);
    }
  }
  return contours;
};

/** One line of a drawing. */
export const contourOf = (d: string, index = 0): Contour => {
  const contour = contoursOf(d)[index];
  if (!contour) {
    throw new Error(`"${d}" has no line ${index}`);
  }
  return contour;
};

export const move = ({ points, isClosed }: Contour, by: Move): Contour => ({
  points: points.map(by),
  isClosed
});

export const isSame = (one: Contour, other: Contour) =>
  one.points.every((point, index) => isAt(point, other.points[index] ?? point));

/** All but what a hand covers, whose outline begins and ends at the right. */
export const around = ({ points }: Contour): Contour => {
  const hand = points.slice(0, -3);
  const [start = [0, 0], end = [0, 0]] = [hand[0], hand.at(-1)];
  const corners: ReadonlyArray<Point> = [
    [999, end[1]],
    [999, 999],
    [-999, 999],
    [-999, -999],
    [999, -999],
    [999, start[1]],
    start
  ];
  const sides = corners.flatMap((corner, index) => [corners[index - 1] ?? end, corner, corner]);
  return { points: [...hand, ...sides], isClosed: true };
};

export const slide =
  (dx: number, dy: number): Move =>
  ([x, y]) => [x + dx, y + dy];

/** Clockwise, in degrees. */
export const turn =
  (degrees: number, [cx, cy]: Point): Move =>
  ([x, y]) => {
    const sin = Math.sin((degrees * Math.PI) / 180);
    const cos = Math.cos((degrees * Math.PI) / 180);
    return [cx + (x - cx) * cos - (y - cy) * sin, cy + (x - cx) * sin + (y - cy) * cos];
  };

export const stretch =
  (byX: number, byY: number, [cx, cy]: Point): Move =>
  ([x, y]) => [cx + (x - cx) * byX, cy + (y - cy) * byY];

/** Turns what lies above `joint`, the more the further away up to `reach`: so the lines below still fit. */
export const bend =
  (degrees: number, joint: Point, reach: number): Move =>
  point =>
    turn(degrees * Math.min(1, Math.max(0, (joint[1] - point[1]) / reach)), joint)(point);
