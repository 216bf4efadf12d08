/**
 * What pictograms are made of, on a field of 240 × 240: an object in the light tint, a symbol in a strong one,
 * and the line work of a hand. Whatever lies under a hand is cut away along its outline.
 */
import { box, circle } from "@/design/svgPaths";

export type Role = "hands" | "main" | "secondary" | "tertiary";

export interface Shape {
  readonly d: string;
  readonly role: Role;
  /** drawn as a line this wide instead of filled */
  readonly line?: number;
}

const fill = (d: string, role: Role = "main"): Shape => ({ d, role });
const line = (d: string, width = 10, role: Role = "secondary"): Shape => ({ d, role, line: width });

export interface Thing {
  readonly shapes: ReadonlyArray<Shape>;
  /** the middle of the symbol on it */
  readonly at: readonly [x: number, y: number, scale: number];
  /** the symbol stands on a disc of its own, at the object's corner */
  readonly badge?: true;
}

const corner = { badge: true, at: [166, 48, 0.5] } as const;

export const things = {
  disc: { shapes: [fill(circle(96, 92, 80))], at: [96, 92, 1] },
  panel: {
    shapes: [
      fill(
        "M62 12h68a20 20 0 0 1 17 10l35 60a20 20 0 0 1 0 20l-35 60a20 20 0 0 1-17 10H62a20 20 0 0 1-17-10L10 102a20 20 0 0 1 0-20L45 22a20 20 0 0 1 17-10Z"
      )
    ],
    at: [96, 92, 1]
  },
  doc: {
    shapes: [
      fill("M54 10h66l44 44v108a14 14 0 0 1-14 14H54a14 14 0 0 1-14-14V24a14 14 0 0 1 14-14Z"),
      fill("M120 10l44 44h-30a14 14 0 0 1-14-14Z", "secondary")
    ],
    at: [94, 98, 0.8]
  },
  /** of a bank */
  card: {
    shapes: [
      fill(box(10, 40, 172, 112, 14)),
      fill("M10 64h172v20H10Z", "secondary"),
      line("M30 128h30", 9)
    ],
    ...corner
  },
  /** of a person */
  identityCard: {
    shapes: [
      fill(box(10, 40, 172, 112, 14)),
      fill(circle(54, 80, 15), "secondary"),
      fill("M26 128c0-36 56-36 56 0Z", "secondary"),
      line("M104 88h36M104 112h26", 9)
    ],
    ...corner
  },
  letter: {
    shapes: [fill(box(10, 40, 172, 116, 14)), line("M20 54l76 58l76-58")],
    ...corner
  },
  phone: {
    shapes: [fill(box(46, 6, 104, 176, 18)), line("M88 24h20", 8)],
    at: [98, 80, 0.8]
  },
  calendar: {
    shapes: [
      fill(box(18, 24, 156, 138, 16)),
      fill("M34 24h124a16 16 0 0 1 16 16v24H18V40a16 16 0 0 1 16-16Z", "secondary"),
      line("M56 12v24M136 12v24", 10)
    ],
    at: [92, 112, 0.85]
  },
  shield: {
    shapes: [
      fill("M96 8c24 17 48 24 76 26c2 66-16 114-76 142C36 148 18 100 20 34C48 32 72 25 96 8Z")
    ],
    at: [96, 82, 0.95]
  },
  wallet: {
    shapes: [
      fill("M34 50L126 16a14 14 0 0 1 19 13v21Z", "secondary"),
      fill(box(10, 44, 172, 122, 18)),
      fill("M182 86h-38a19 19 0 0 0 0 38h38Z", "secondary")
    ],
    at: [66, 105, 0.8]
  },
  archive: {
    shapes: [
      fill(
        "M26 38l132-30a10 10 0 0 1 12 7l5 21a10 10 0 0 1-7 12L36 78a10 10 0 0 1-12-7l-5-21a10 10 0 0 1 7-12Z"
      ),
      fill("M30 88h132v58a16 16 0 0 1-16 16H46a16 16 0 0 1-16-16Z"),
      line("M40 67l122-28M43 102v36a10 10 0 0 0 10 10h46", 8),
      line("M14 28L7 14M35 18L31 5", 8)
    ],
    at: [96, 128, 0]
  },
  umbrella: {
    shapes: [
      line("M160 70L78 218C68 238 40 228 50 206", 12, "main"),
      fill(
        "M62 62C86 8 148-14 200 12C234 30 246 70 236 108c-12-14-30-16-42-6c-2-18-20-30-38-26c-6-16-26-24-44-18c-14-12-36-10-50 4Z"
      ),
      line("M78 61c12-8 24-8 34 0c18-7 36 2 42 18c18-3 34 8 38 26c12-8 24-8 34 0", 8),
      line("M108 78L98 96M164 122L144 158", 8)
    ],
    at: [0, 0, 0]
  },
  pencil: {
    shapes: [
      fill(
        "M36 214l16-54L152 60a18 18 0 0 1 26 0l12 12a18 18 0 0 1 0 26L90 198ZM52 198l24-8l-16-16Z"
      ),
      line("M80 168L154 94M144 68L182 106", 8)
    ],
    at: [0, 0, 0]
  },
  lens: {
    shapes: [fill(circle(66, 64, 48)), line(circle(66, 64, 52), 11), line("M105 103L170 168", 15)],
    at: [66, 64, 0.8]
  }
} as const satisfies Record<string, Thing>;

/** Lines around a middle of 0, 0. */
export const symbols = {
  none: "",
  check: "M-32 2L-10 24L32-20",
  cross: "M-24-24L24 24M24-24L-24 24",
  exclamation: "M0-38V8M0 36v.1",
  question: "M-20-18C-20-46 22-44 20-16C19-2 0-2 0 14M0 36v.1",
  info: "M0-6V34M0-34v.1",
  clock: "M0-34V2L24 16",
  refresh: "M28-18A34 34 0 1 0 33 10M32-38V-16H10",
  plus: "M0-28V28M-28 0H28",
  minus: "M-28 0H28",
  star: "M0-38L11-13L38-11L17 7L24 34L0 19L-24 34L-17 7L-38-11L-11-13Z",
  heart: "M0 34C-54 0-32-42 0-18C32-42 54 0 0 34Z",
  lock: "M-28-4H28V32H-28ZM-16-4V-18A16 16 0 0 1 16-18V-4M0 12V16",
  gear: "M-6-28L-6-38L6-38L6-28L16-24L23-31L31-23L24-16L28-6L38-6L38 6L28 6L24 16L31 23L23 31L16 24L6 28L6 38L-6 38L-6 28L-16 24L-23 31L-31 23L-24 16L-28 6L-38 6L-38-6L-28-6L-24-16L-31-23L-23-31L-16-24ZM-10 0a10 10 0 1 0 20 0a10 10 0 1 0-20 0",
  bell: "M-32 20C-20 8-26-34 0-34S20 8 32 20ZM-9 36H9",
  key: "M-18-34a17 17 0 1 0 .1 0M-5-5L28 28M14 14L25 3",
  euro: "M30-25A33 33 0 1 0 30 25M-34-8H12M-34 9H12",
  waves: "M-26-16A27 27 0 0 1-26 16M-8-28A44 44 0 0 1-8 28M10-40A60 60 0 0 1 10 40",
  offline: "M-38-10A56 56 0 0 1 38-10M-20 10A28 28 0 0 1 20 10M0 30v.1M-30-36L30 38",
  code: "M-34-34H-8V-8H-34ZM8-34H34V-8H8ZM-34 8H-8V34H-34ZM10 10v.1M32 10v.1M10 32v.1M32 32v.1M21 21v.1",
  finger: "M-32 12C-36-48 36-48 32 12M-17 30C-24 4-18-18 0-18S24 4 17 30M0-2V36",
  face: "M-36-20V-36H-20M36-20V-36H20M-36 20V36H-20M36 20V36H20M-13-12v5M13-12v5M-14 12C-5 20 5 20 14 12",
  smile: "M-18-16v.1M18-16v.1M-28 8C-16 34 16 34 28 8",
  bulb: "M-12 16C-38-4-22-38 0-38S38-4 12 16ZM-10 34H10",
  camera: "M-38-20H-19L-11-32H11L19-20H38V28H-38ZM0-10a13 13 0 1 0 .1 0",
  lines: "M-32-22H32M-32 2H32M-32 26H8",
  clip: "M26-8L-4 24C-20 40-44 18-28 0L6-34C18-46 36-28 24-16L-8 16",
  bin: "M-32-22H32M-24-22L-19 34H19L24-22M-10-22V-36H10V-22",
  wrench: "M-30 30L4-4M36-20A20 20 0 1 1 20-36L10-24L12-12L24-10Z",
  power: "M0-38V-6M-20-26A33 33 0 1 0 20-26",
  flight: "M-38-4L38-34L12 36L-2 6ZM-2 6L38-34",
  download: "M0-36V12M-20-8L0 12L20-8M-30 34H30",
  dots: "M-28 0v.1M0 0v.1M28 0v.1",
  speech: "M-38-30H38V16H2L-16 36V16H-38Z",
  hourglass: "M-24-36H24M-24 36H24M-17-36C-17-10 17 10 17 36M17-36C17-10-17 10-17 36"
} as const satisfies Record<string, string>;

/** An arm ends in a cuff, or it would end in mid-air. */
export interface Hand {
  /** closed: nothing shows through it */
  readonly outline: string;
  readonly inner: string;
  readonly cuff: string;
  /** turns an upright hand, so that its arm comes in over the right edge */
  readonly bleed?: string;
}

// of upright hands
const fromBelow = box(158, 206, 54, 28, 8);
const toTheRight = "translate(122 124) rotate(-40) scale(.86) translate(-157 -96)";

export const hands = {
  /** the thumb up */
  approve: {
    outline:
      "M208 158H198c-7 0-11-3-13-9L172 110c-3-9-8-13-14-13c-8 0-13 7-12 15L150 146H120a10 10 0 0 0 0 20a10 10 0 0 0 0 20a10 10 0 0 0 0 20a10 10 0 0 0 0 20H180c10 0 16-5 22-10H208Z",
    inner: "M120 166H146M120 186H146M120 206H146",
    cuff: box(204, 148, 28, 78, 8)
  },
  /** the first finger up */
  point: {
    outline:
      "M166 210C166 198 160 194 154 188L123 164A9.5 9.5 0 0 1 137 152L148 164V102a9.5 9.5 0 0 1 19 0V138a8.5 8.5 0 0 1 17 0V142a8.5 8.5 0 0 1 17 0V150a8.5 8.5 0 0 1 17 0V180C218 196 204 196 204 210Z",
    inner: "M167 138V158M184 142V160M201 150V164",
    cuff: fromBelow,
    bleed: toTheRight
  },
  /** open, with something above it */
  offer: {
    outline:
      "M208 168H204L192 157a16 16 0 0 0-11-4H134a15 15 0 0 0 0 30L76 169a14.5 14.5 0 0 0-9 27L118 216C136 224 150 228 168 228H208Z",
    inner: "M134 183H164",
    cuff: box(204, 158, 28, 78, 8)
  },
  /** around an edge */
  grip: {
    outline:
      "M208 146H204C196 132 186 126 172 126H134a10.5 10.5 0 0 0 0 21a10.5 10.5 0 0 0 0 21a10.5 10.5 0 0 0 0 21a10.5 10.5 0 0 0 0 21H176C190 210 198 206 204 200H208Z",
    inner: "M134 147H166M134 168H166M134 189H166",
    cuff: box(204, 134, 28, 78, 8)
  },
  /** the same from the other side */
  hold: {
    outline:
      "M34 114H38C46 100 56 94 70 94H110a10 10 0 0 1 0 20a10 10 0 0 1 0 20a10 10 0 0 1 0 20a10 10 0 0 1 0 20H68C54 174 44 172 38 166H34Z",
    inner: "M110 114H80M110 134H80M110 154H80",
    cuff: box(10, 102, 28, 76, 8)
  },
  /** raised, to greet or to stop */
  raise: {
    outline:
      "M166 210C166 198 160 194 154 188L123 164A9.5 9.5 0 0 1 137 152L148 164V118a8.5 8.5 0 0 1 17 0V106a8.5 8.5 0 0 1 17 0V112a8.5 8.5 0 0 1 17 0V128a8.5 8.5 0 0 1 17 0V180C216 196 204 196 204 210Z",
    inner: "M165 118V158M182 112V158M199 128V160",
    cuff: fromBelow,
    bleed: toTheRight
  }
} as const satisfies Record<string, Hand>;
