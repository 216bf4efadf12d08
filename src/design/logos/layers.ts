/** What the marks of payment brands are made of: flat layers, painted one over the other. */

export interface Layer {
  readonly d: string;
  readonly fill?: string;
  /** a line instead of a surface */
  readonly stroke?: string;
  readonly strokeWidth?: number;
  readonly transform?: string;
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

export type Place = readonly [x: number, y: number, width: number];

/** For what is drawn `units` wide from 0, 0. */
export const fitted = ([x, y, width]: Place, units: number) =>
  `translate(${x} ${y}) scale(${width / units})`;

const OUTLINE_WIDTH = 1000;

/** Outlines of `outlines.ts`, each in its colour. */
export const placed = <const Outlines extends ReadonlyArray<string>>(
  outlines: Outlines,
  place: Place,
  ...colors: { readonly [Index in keyof Outlines]: string }
): ReadonlyArray<Layer> =>
  outlines.map((d, index) => ({
    d,
    fill: colors[index],
    transform: fitted(place, OUTLINE_WIDTH)
  }));
