/**
 * The page behind the youth card: three blobs that drift and change their shape, without the app's doing,
 * unless the phone's owner wants nothing to move.
 */

interface Point {
  readonly x: number;
  readonly y: number;
}

const randomBetween = (a: number, b: number) => Math.floor(Math.random() * (a - b + 1) + b);

/** Random places between the two points, for an animation that ends where it began. */
export const generateRandomSvgMovement = (count: number, a: Point, b: Point): string => {
  const places = Array.from(
    { length: Math.max(0, Math.floor(count)) },
    () => `${randomBetween(a.x, b.x)} ${randomBetween(a.y, b.y)}`
  );
  const [first] = places;
  return first === undefined ? "" : `${[...places, first].join(";")};`;
};

/** A smooth closed line through points in all directions, so far from the centre. */
const outline = ({ x, y }: Point, radii: ReadonlyArray<number>) => {
  const points = radii.map((radius, index) => {
    const angle = (2 * Math.PI * index) / radii.length;
    return { x: x + radius * Math.cos(angle), y: y + radius * Math.sin(angle) };
  });
  const at = (index: number) => points.at(index % points.length) as Point;
  const words = ({ x: left, y: top }: Point) => `${left.toFixed(1)} ${top.toFixed(1)}`;
  // each curve leaves a point in the direction from the one before to the one after
  const beside = (index: number, sign: 1 | -1) => ({
    x: at(index).x + (sign * (at(index + 1).x - at(index - 1).x)) / 6,
    y: at(index).y + (sign * (at(index + 1).y - at(index - 1).y)) / 6
  });
  const curves = points.map(
    (_, index) =>
      `C${words(beside(index, 1))} ${words(beside(index + 1, -1))} ${words(at(index + 1))}`
  );
  return `M${words(at(0))}${curves.join("")}Z`;
};

const blobs = [
  {
    transform: "scale(-0.8,0.8) translate(-200,-100)",
    period: 5,
    centre: { x: -60, y: 130 },
    shapes: [
      [110, 95, 120, 90, 105, 125],
      [95, 115, 100, 110, 125, 100],
      [120, 100, 95, 120, 95, 110]
    ]
  },
  {
    transform: "scale(0.8) translate(250,80)",
    period: 6,
    centre: { x: 40, y: 60 },
    shapes: [
      [90, 110, 85, 100, 115, 95],
      [110, 90, 105, 85, 95, 115],
      [95, 100, 115, 95, 90, 105]
    ]
  },
  {
    transform: "scale(0.7) translate(-50,50)",
    period: 10,
    centre: { x: 90, y: 230 },
    shapes: [
      [120, 100, 115, 130, 95, 110],
      [100, 125, 100, 110, 125, 95],
      [130, 95, 120, 100, 110, 125]
    ]
  }
] as const;

export const CARD_GROUND = "#f4f5f8";

export const playSvg = (...movements: readonly [string, string, string]): string => {
  const groups = blobs.map(({ transform, period, centre, shapes }, index) => {
    const [rest, ...others] = shapes.map(radii => outline(centre, radii));
    const outlines = [rest, ...others, rest].join(";");
    return `<g transform="${transform}"><path fill="#c8c3dc" opacity="0.6" d="${rest}">
<animate attributeName="d" dur="${period}s" repeatCount="indefinite" values="${outlines}"/>
<animateTransform attributeName="transform" type="translate" begin="0s" dur="12s" repeatCount="indefinite" values="${movements[index]}"/>
</path></g>`;
  });
  return `<!DOCTYPE html><html><head><meta name="viewport" content="width=device-width"><style>
body{margin:0;overflow:hidden;background:${CARD_GROUND};opacity:0;transition:opacity .5s}
svg{display:block;width:100%}
</style></head><body>
<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 1000">${groups.join("")}</svg>
<script>
setTimeout(function () { document.body.style.opacity = 1; }, 0);
var stillness = matchMedia("(prefers-reduced-motion: reduce)");
(stillness.onchange = function () {
  document.querySelector("svg")[stillness.matches ? "pauseAnimations" : "unpauseAnimations"]();
})();
</script>
</body></html>`;
};
