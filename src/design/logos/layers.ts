/** What the marks of payment brands are made of: flat layers, painted one over the other. */

export interface Layer {
  readonly d: string;
  readonly fill?: string;
  /** a line instead of a surface */
  readonly stroke?: string;
  readonly strokeWidth?: number;
}

export interface Logo {
  readonly viewBox: readonly [width: number, height: number];
  readonly layers: ReadonlyArray<Layer>;
  /** from top to bottom, for the layers that are filled with "gradient" */
  readonly gradient?: readonly [top: string, bottom: string];
}

export const fill = (d: string, color: string): Layer => ({ d, fill: color });
export const outline = (d: string, color: string, strokeWidth: number): Layer => ({
  d,
  stroke: color,
  strokeWidth
});

/** Lines through the points of a field 4 wide and 6 high. */
const letters: Readonly<Record<string, string>> = {
  A: "0 6 2 0 4 6|.7 4 3.3 4",
  B: "0 0 0 6 2.8 6 4 5.2 4 3.8 2.8 3 0 3|0 0 2.5 0 3.6 .8 3.6 2.2 2.8 3",
  C: "4 1 3 0 1 0 0 1.2 0 4.8 1 6 3 6 4 5",
  D: "0 0 0 6 2.4 6 4 4.6 4 1.4 2.4 0 0 0",
  E: "4 0 0 0 0 6 4 6|0 3 3.2 3",
  G: "4 1 3 0 1 0 0 1.2 0 4.8 1 6 3 6 4 5 4 3.2 2.4 3.2",
  I: "2 0 2 6",
  J: "4 0 4 4.6 3 6 1 6 0 4.8",
  L: "0 0 0 6 3.8 6",
  M: "0 6 0 0 2 3.6 4 0 4 6",
  N: "0 6 0 0 4 6 4 0",
  O: "1 0 3 0 4 1.2 4 4.8 3 6 1 6 0 4.8 0 1.2 1 0",
  P: "0 6 0 0 3 0 4 .9 4 2.5 3 3.4 0 3.4",
  R: "0 6 0 0 3 0 4 .9 4 2.3 3 3.2 0 3.2|2 3.2 4 6",
  S: "4 .9 3 0 1 0 0 .9 0 2.1 1 2.9 3 3.1 4 3.9 4 5.1 3 6 1 6 0 5.1",
  T: "0 0 4 0|2 0 2 6",
  U: "0 0 0 4.8 1 6 3 6 4 4.8 4 0",
  V: "0 0 2 6 4 0",
  X: "0 0 4 6|4 0 0 6",
  Y: "0 0 2 3 4 0|2 3 2 6"
};

interface WordStyle {
  /** how far the tops lean to the right, as a part of the height */
  readonly slant?: number;
  readonly weight?: number;
  readonly spacing?: number;
}

/** A word in plain capitals between `x` and `x + width`. */
export const word = (
  text: string,
  x: number,
  y: number,
  width: number,
  height: number,
  color: string,
  { slant = 0, weight = height / 6, spacing = 1.6 }: WordStyle = {}
): Layer => {
  const step = 4 + spacing;
  const scale = width / (text.length * step - spacing);
  const d = [...text]
    .flatMap((letter, index) =>
      (letters[letter] ?? "").split("|").map(stroke => {
        const values = stroke.split(" ").map(Number);
        const points = values.flatMap((value, at) => {
          if (at % 2 === 1) {
            return [];
          }
          const row = values[at + 1] ?? 0;
          const px = x + (index * step + value) * scale + slant * height * (1 - row / 6);
          return [`${px.toFixed(2)} ${(y + (row / 6) * height).toFixed(2)}`];
        });
        return `M${points.join("L")}`;
      })
    )
    .join("");
  return outline(d, color, weight);
};
