/**
 * What pictograms are made of, on a field of 240 × 240: an object in the light tint, a symbol in the strong
 * one, and the line work of a hand. Whatever lies under a hand is cut away along its outline.
 */

export type Role = "hands" | "main" | "secondary" | "tertiary";

export interface Shape {
  readonly d: string;
  readonly role: Role;
  /** drawn as a line this wide instead of filled */
  readonly line?: number;
}

const fill = (d: string, role: Role = "main"): Shape => ({ d, role });
const line = (d: string, width = 11, role: Role = "secondary"): Shape => ({ d, role, line: width });

const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;
const box = (x: number, y: number, width: number, height: number, r: number) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

/** Objects, and where the symbol on them has its middle. */
export interface Thing {
  readonly shapes: ReadonlyArray<Shape>;
  readonly at: readonly [x: number, y: number, scale: number];
}

export const things = {
  disc: { shapes: [fill(circle(96, 92, 78))], at: [96, 92, 1.1] },
  panel: {
    shapes: [
      fill(
        "M60 14h72a18 18 0 0 1 16 9l34 58a18 18 0 0 1 0 18l-34 58a18 18 0 0 1-16 9H60a18 18 0 0 1-16-9L10 99a18 18 0 0 1 0-18l34-58a18 18 0 0 1 16-9Z"
      )
    ],
    at: [96, 90, 1.1]
  },
  doc: {
    shapes: [
      fill("M56 10h72l36 36v108a14 14 0 0 1-14 14H56a14 14 0 0 1-14-14V24a14 14 0 0 1 14-14Z"),
      fill("M128 10l36 36h-24a12 12 0 0 1-12-12Z", "secondary")
    ],
    at: [103, 98, 0.8]
  },
  card: {
    shapes: [
      fill(box(12, 36, 172, 112, 16)),
      fill("M12 60h172v18H12Z", "secondary"),
      line("M32 126h34", 9)
    ],
    at: [150, 112, 0.55]
  },
  letter: {
    shapes: [fill(box(14, 34, 168, 116, 14)), line("M22 46l76 56l76-56", 9)],
    at: [150, 124, 0.55]
  },
  phone: {
    shapes: [fill(box(48, 8, 100, 166, 18)), line("M86 24h24", 7)],
    at: [98, 94, 0.9]
  },
  calendar: {
    shapes: [
      fill(box(20, 26, 154, 134, 16)),
      fill("M36 26h122a16 16 0 0 1 16 16v22H20V42a16 16 0 0 1 16-16Z", "secondary"),
      line("M58 14v22M136 14v22", 9)
    ],
    at: [97, 112, 0.75]
  },
  shield: {
    shapes: [
      fill("M97 8c24 16 46 22 74 24c2 66-16 112-74 140C39 144 21 98 23 32C51 30 73 24 97 8Z")
    ],
    at: [97, 86, 1]
  },
  wallet: {
    shapes: [
      fill(box(14, 42, 166, 116, 18)),
      fill("M34 42L128 14a14 14 0 0 1 18 12v16Z", "secondary"),
      fill(box(128, 84, 60, 34, 17), "secondary")
    ],
    at: [66, 102, 0.6]
  },
  archive: {
    shapes: [
      fill(
        "M30 30l134-22a9 9 0 0 1 10 7l4 22a9 9 0 0 1-7 10L37 69a9 9 0 0 1-10-7l-4-22a9 9 0 0 1 7-10Z"
      ),
      fill("M32 84h128v76a14 14 0 0 1-14 14H46a14 14 0 0 1-14-14Z"),
      line("M40 62l126-21M42 92v60a12 12 0 0 0 12 12h60", 7),
      line("M12 22l-6-12M28 14l-2-12", 7)
    ],
    at: [96, 128, 0.5]
  },
  umbrella: {
    shapes: [
      fill(
        "M14 92C34 26 104-8 176 12c42 12 60 40 62 66c-14-10-32-10-42 4c-12-14-34-16-48-4c-10-14-34-18-50-4c-10-8-24-8-34 2c-12-6-34 0-50 16Z"
      ),
      line(
        "M22 88c14-10 30-12 42-4c10-10 24-12 36-2c14-12 36-10 48 4c14-10 34-8 46 6c10-10 24-12 36-6",
        7
      ),
      line("M122 84l-40 118c-6 18-34 16-32-6", 11, "main"),
      line("M160 112l-12 34M84 104l-12 34", 7)
    ],
    at: [120, 60, 0.01]
  },
  pencil: {
    shapes: [
      fill(
        "M20 166l16-50L128 22a16 16 0 0 1 23 0l12 12a16 16 0 0 1 0 23L70 150Zm22-22l16-5l-12-12Z"
      ),
      line("M48 124L132 40M122 30l34 34", 7)
    ],
    at: [90, 90, 0.01]
  },
  lens: {
    shapes: [fill(circle(84, 80, 66)), line(circle(84, 80, 66), 11), line("M132 128l38 38", 16)],
    at: [84, 80, 0.9]
  },
  plain: { shapes: [], at: [96, 92, 1.9] }
} as const satisfies Record<string, Thing>;

/** Around a middle of 0, 0; lines unless they are closed and say "solid". */
export const symbols = {
  none: "",
  check: "M-30 2L-9 23L31-20",
  cross: "M-24-24L24 24M24-24L-24 24",
  exclamation: "M0-36V8M0 34v.1",
  question: "M-20-18C-20-46 22-44 20-16C19-2 0-2 0 14M0 36v.1",
  info: "M0-6V34M0-34v.1",
  clock: "M0-34V2L22 16",
  refresh: "M28-18A34 34 0 1 0 33 10M34-36V-14H12",
  plus: "M0-28V28M-28 0H28",
  minus: "M-28 0H28",
  star: "M0-38L11-13L38-11L17 7L24 34L0 19L-24 34L-17 7L-38-11L-11-13Z",
  heart: "M0 34C-54 0-32-42 0-18C32-42 54 0 0 34Z",
  lock: "M-26-2H26V32H-26ZM-15-2V-16A15 15 0 0 1 15-16V-2",
  person: "M0-38a15 15 0 1 0 .1 0M-32 34C-32 2 32 2 32 34",
  gear: "M0-14a14 14 0 1 0 .1 0M0-38V-28M0 28V38M-38 0H-28M28 0H38M-27-27l7 7M20 20l7 7M27-27l-7 7M-20 20l-7 7",
  bell: "M-30 18C-16 8-24-32 0-32S16 8 30 18ZM-8 34H8",
  key: "M-16-34a17 17 0 1 0 .1 0M-3-5L26 26M12 11l12-12",
  euro: "M24-25A33 33 0 1 0 24 25M-38-8H8M-38 10H8",
  waves: "M-20-18A28 28 0 0 1-20 18M0-30A44 44 0 0 1 0 30M20-42A60 60 0 0 1 20 42",
  offline: "M-38-10A56 56 0 0 1 38-10M-20 10A28 28 0 0 1 20 10M0 30v.1M-30-36L30 38",
  code: "M-34-34H-8V-8H-34ZM8-34H34V-8H8ZM-34 8H-8V34H-34ZM10 10v.1M32 10v.1M10 32v.1M32 32v.1M21 21v.1",
  finger: "M-30 14A34 34 0 1 1 32 14M-15 30C-22 10-16-16 0-16S20 6 14 34M0 2V36",
  face: "M-34-18V-34H-18M34-18V-34H18M-34 18V34H-18M34 18V34H18M-12-10v4M12-10v4M-12 14C-4 22 4 22 12 14",
  smile: "M-16-14v.1M16-14v.1M-24 10C-12 30 12 30 24 10",
  bulb: "M-12 16C-38-4-22-38 0-38S38-4 12 16ZM-10 32H10",
  camera: "M-36-20H-18L-10-32H10L18-20H36V28H-36ZM0-10a13 13 0 1 0 .1 0",
  lines: "M-32-20H32M-32 4H32M-32 28H8",
  clip: "M26-8L-4 24C-20 40-44 18-28 0L6-34C18-46 36-28 24-16L-8 16",
  bin: "M-30-22H30M-22-22L-17 34H17L22-22M-10-22V-34H10V-22",
  wave: "M-34 8C-24-12-12-12-2 8S20 28 32 8M-34-18C-24-38-12-38-2-18S20 2 32-18",
  tools: "M-32 32L6-6M12-34A18 18 0 1 0 34-12L22-10L10-22Z",
  power: "M0-36V-4M-20-24A32 32 0 1 0 20-24",
  flight: "M-36 0L36-32L14 34L0 6ZM0 6L36-32",
  flag: "M-20 36V-34H28L16-14L28 6H-20",
  download: "M0-34V14M-20-6L0 14L20-6M-30 34H30",
  iban: "M-34 30H34M-34-8L0-32L34-8ZM-20 0V20M0 0V20M20 0V20",
  dots: "M-26 0v.1M0 0v.1M26 0v.1",
  speech: "M-36-30H36V16H0L-16 34V16H-36Z",
  hourglass: "M-22-36H22M-22 36H22M-16-36C-16-10 16 10 16 36M16-36C16-10-16 10-16 36"
} as const satisfies Record<string, string>;

/** A closed outline, and the lines inside it. */
export interface Hand {
  readonly outline: string;
  readonly inner: string;
}

export const hands = {
  thumbUp: {
    outline:
      "M248 150h-44c-12 0-18-6-22-16l-12-50c-4-18-30-14-28 4l4 34h-34c-17 0-17 25 0 25c-20 0-20 25-2 25c-15 1-14 24 2 24c-13 1-12 22 4 22h80c14 0 22-8 34-8h18Z",
    inner: "M112 147h34M110 172h36M112 196h32"
  },
  point: {
    outline:
      "M248 166l-34-2l-22-70c-5-17-31-10-27 8l14 52c-10-10-28-4-26 8c-14-4-26 6-20 18c-14 2-18 16-8 26l28 30c10 10 24 12 40 10l55-4Z",
    inner: "M153 162l16 18M133 180l16 16M179 154l6 18"
  },
  palm: {
    outline:
      "M248 184l-38-4c-14-2-20-14-34-18c-16-4-24 10-12 18l20 12l-88-6c-16-1-18 18-2 20l46 6l-26 2c-14 2-12 18 2 19l60 7c20 2 32-2 48-4h24Z",
    inner: "M140 212l30 2M184 192l14 4"
  },
  grip: {
    outline:
      "M248 118l-30-14c-14-6-24-2-34 4l-34 22c-14 10-2 28 12 20l22-12l-28 26c-12 12 2 26 14 16c-10 12 4 24 16 14c-6 12 8 20 18 12l20-14h24Z",
    inner: "M170 180l24-22M186 194l20-18"
  }
} as const satisfies Record<string, Hand>;
