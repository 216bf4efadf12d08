/** The brands' marks in their colours, the same in every theme. */
import { box, circle } from "@/design/svgPaths";
import { fill, type Layer, type Logo, outline, word } from "./layers";

const white = "#fff";

const small = (...layers: ReadonlyArray<Layer>): Logo => ({ viewBox: [24, 24], layers });
const wide = (...layers: ReadonlyArray<Layer>): Logo => ({ viewBox: [48, 30], layers });
const wider = (...layers: ReadonlyArray<Layer>): Logo => ({ viewBox: [49, 30], layers });

/** Two circles, and what they share over them. */
const circles = (
  [x1, x2, y, r]: readonly [number, number, number, number],
  left: string,
  right: string,
  shared: string
): ReadonlyArray<Layer> => {
  const half = (x2 - x1) / 2;
  const middle = x1 + half;
  const reach = Math.sqrt(r * r - half * half);
  return [
    fill(circle(x1, y, r), left),
    fill(circle(x2, y, r), right),
    fill(
      `M${middle} ${y - reach}A${r} ${r} 0 0 1 ${middle} ${y + reach}A${r} ${r} 0 0 1 ${middle} ${y - reach}Z`,
      shared
    )
  ];
};
const smallCircles = [7.4, 16.6, 12, 7.4] as const;
const wideCircles = [15.5, 32.5, 15, 14] as const;

const cardFrame = [
  fill(box(0.25, 4.25, 23.5, 15.5, 2), white),
  outline(box(0.25, 4.25, 23.5, 15.5, 2), "#5C6F82", 0.5)
];

/** The crossed letters P of the wallet, inside a box 24 wide and 30 high. */
const doubleP = (
  x: number,
  y: number,
  s: number,
  [back, front, shared]: readonly [string, string, string]
) => {
  const p = (dx: number, dy: number, w: number) =>
    `M${x + dx * s} ${y + (dy + 22) * s}L${x + (dx + 4) * s} ${y + dy * s}h${w * s}c${6 * s} 0 ${8 * s} ${4 * s} ${6.6 * s} ${8.4 * s}c${-1.4 * s} ${4.6 * s} ${-5 * s} ${6.4 * s} ${-9.6 * s} ${6.4 * s}h${-3 * s}l${-1.4 * s} ${7.2 * s}Z`;
  return [
    fill(p(5, 5, 7), front),
    fill(p(0, 0, 7), back),
    fill(
      `M${x + 10 * s} ${y + 5 * s}h${5.4 * s}c${1 * s} 0 ${1.8 * s} ${0.2 * s} ${2.4 * s} ${0.5 * s}c${-1 * s} ${5.4 * s} ${-4 * s} ${9 * s} ${-9.4 * s} ${9.2 * s}Z`,
      shared
    )
  ];
};

/** The diamond of the bank cards' circuit with a B in it. */
const diamond = (x: number, y: number, s: number, color: string, letter: string) => [
  fill(
    `M${x + 12 * s} ${y}L${x + 24 * s} ${y + 12 * s}L${x + 12 * s} ${y + 24 * s}L${x} ${y + 12 * s}Z`,
    color
  ),
  word("B", x + 9 * s, y + 7.5 * s, 6.5 * s, 9 * s, letter, { weight: 1.8 * s })
];

const apple = (x: number, y: number, s: number) =>
  fill(
    `M${x + 4 * s} ${y + 2.2 * s}c${0.9 * s} ${-1 * s} ${3.4 * s} ${-1.2 * s} ${4 * s} ${0.8 * s}c${-1.4 * s} ${1 * s} ${-1.2 * s} ${3 * s} ${0.3 * s} ${3.6 * s}c${-0.9 * s} ${2.4 * s} ${-2 * s} ${3.4 * s} ${-3.6 * s} ${2.7 * s}c${-0.8 * s} ${-0.3 * s} ${-1.2 * s} ${-0.2 * s} ${-2 * s} ${0.1 * s}c${-2 * s} ${0.7 * s} ${-3.8 * s} ${-5 * s} ${-1.6 * s} ${-6.7 * s}c${1 * s} ${-0.8 * s} ${2 * s} ${-0.8 * s} ${2.9 * s} ${-0.5 * s}ZM${4 * s + x} ${y + 1.4 * s}c0 ${-1.2 * s} ${0.8 * s} ${-2 * s} ${1.9 * s} ${-2.2 * s}c${0.1 * s} ${1.3 * s} ${-0.7 * s} ${2.1 * s} ${-1.9 * s} ${2.2 * s}Z`,
    "#000"
  );

const satispayMark = (x: number, y: number, s: number) => [
  fill(
    `M${x} ${y}h${5 * s}l${4.4 * s} ${6 * s}l${-4.4 * s} ${6 * s}h${-5 * s}l${4.4 * s} ${-6 * s}Z`,
    white
  ),
  fill(
    `M${x + 12.6 * s} ${y}h${-4 * s}l${-1.6 * s} ${2.2 * s}l${2.2 * s} ${3 * s}Zm0 ${12 * s}h${-4 * s}l${-1.6 * s} ${-2.2 * s}l${2.2 * s} ${-3 * s}Z`,
    white
  )
];

const dinersMark = (x: number, y: number, r: number, color: string, ground: string) => [
  fill(circle(x, y, r), color),
  fill(circle(x, y, r * 0.78), ground),
  fill(
    `M${x - r * 0.14} ${y - r * 0.5}v${r}a${r * 0.52} ${r * 0.52} 0 0 1 0 ${-r}ZM${x + r * 0.14} ${y - r * 0.5}v${r}a${r * 0.52} ${r * 0.52} 0 0 0 0 ${-r}Z`,
    color
  )
];

/** Three bands side by side, curved at two corners, each with its letter. */
const jcbBand = (x: number, y: number, w: number, h: number, color: string, letter: string) => {
  const r = w * 0.55;
  return [
    fill(
      `M${x + r} ${y}h${w - r}v${h - r}a${r} ${r} 0 0 1 ${-r} ${r}h${r - w}v${r - h}a${r} ${r} 0 0 1 ${r} ${-r}Z`,
      color
    ),
    word(letter, x + w * 0.24, y + h * 0.36, w * 0.52, h * 0.28, white, { weight: w * 0.16 })
  ];
};

const slanted = (x: number, w: number, y: number, h: number, color: string) => {
  const lean = h * 0.22;
  return fill(`M${x + lean} ${y}h${w}l${-lean} ${h}h${-w}Z`, color);
};

const amexBlue = "#016FD0";
const bancomatBlue = "#0D3567";

export const ZelvoPaymentLogos = {
  maestro: small(...circles(smallCircles, "#EB001B", "#00A1DF", "#7673C0")),
  mastercard: small(...circles(smallCircles, "#EB001B", "#F79E1B", "#FF5F00")),
  visa: small(
    ...cardFrame,
    word("VISA", 3.4, 9.2, 15.6, 5.6, "#171E6C", { slant: 0.22, weight: 1.4 })
  ),
  amex: small(
    fill(box(0, 4, 24, 16, 2), amexBlue),
    word("AM", 5.6, 6.4, 12.8, 4.6, "#FFFFFE", { weight: 1.1 }),
    word("EX", 5.6, 13, 12.8, 4.6, "#FFFFFE", { weight: 1.1 })
  ),
  diners: small(...cardFrame, ...dinersMark(12, 12, 5.6, "#0165AC", white)),
  discover: small(
    ...cardFrame,
    fill("M23.5 12.5C19 16 13 18.4 6.5 19.5H21.5a2 2 0 0 0 2-2Z", "#F27712"),
    word("DISC", 1.8, 9.6, 8, 3.4, "#000", { weight: 0.8 }),
    fill(circle(12.4, 11.3, 2), "#F27712"),
    word("VER", 15, 9.6, 7, 3.4, "#000", { weight: 0.8 })
  ),
  jcb: small(
    ...jcbBand(1.5, 4, 6.4, 16, "#047AB1", "J"),
    ...jcbBand(8.8, 4, 6.4, 16, "#D42D06", "C"),
    ...jcbBand(16.1, 4, 6.4, 16, "#67B637", "B")
  ),
  unionPay: small(
    slanted(0.2, 7.4, 4, 16, "#DD2423"),
    slanted(6.8, 7.4, 4, 16, "#16315E"),
    slanted(13.4, 7, 4, 16, "#036862"),
    word("UP", 7, 9, 9, 6, "#FEFEFE", { slant: 0.2, weight: 1.3 })
  ),
  payPal: small(...doubleP(2.6, 0.6, 0.82, ["#003087", "#0070E0", "#001C64"])),
  bancomatPay: small(
    fill(box(0, 0, 24, 24, 4), "#3CBDEE"),
    ...diamond(4.5, 4.5, 0.625, white, "#3CBDEE")
  ),
  vPay: small(
    fill("M1 0h22.154v24H1Z", "#1834CB"),
    fill("M1.6 .554h20.95v15.032H1.6Z", white),
    word("V", 6.6, 3, 11, 10, "#1834CB", { weight: 2.8 }),
    word("PAY", 5, 18.2, 14, 3.6, white, { weight: 1 })
  ),
  satispay: small(fill(box(0, 0, 24, 24, 4), "#FF3D00"), ...satispayMark(5.6, 5.6, 1.05)),
  postepay: {
    ...small(
      fill(box(0, 0, 24, 24, 3), "gradient"),
      word("PP", 5, 7, 14, 10, "#024FC0", { weight: 2.6, slant: 0.1 })
    ),
    gradient: ["#F6E301", "#E9D407"]
  },
  myBank: small(
    fill("M2 6h8l4 6l-4 6H2l4-6Z", "#27BCED"),
    fill("M10 6h4l4 6l-4 6h-4l4-6Z", "#204866"),
    fill("M15.6 6H19l4 6l-4 6h-3.4l4-6Z", "#27BCED")
  ),
  pagoBancomat: small(
    fill("M1.5 5.047h20.954a1.5 1.5 0 0 1 1.5 1.5v8.077H0V6.547a1.5 1.5 0 0 1 1.5-1.5Z", "#F6BD33"),
    fill("M0 14.624h23.954V18.5a1.5 1.5 0 0 1-1.5 1.5H1.5A1.5 1.5 0 0 1 0 18.5Z", white),
    outline(box(0.3, 5.3, 23.35, 14.4, 1.5), bancomatBlue, 0.6),
    word("PAGO", 3, 7.8, 12, 4, "#FFFFFE", { weight: 1 }),
    ...diamond(16.4, 6.9, 0.25, bancomatBlue, "#FFFFFE"),
    word("BANCOMAT", 2.4, 16.2, 19, 1.9, bancomatBlue, { weight: 0.6 })
  ),
  applePay: small(
    fill(box(0, 5, 24, 15, 2), "#000"),
    fill(box(0.5, 5.5, 23, 14, 1.6), white),
    apple(2.6, 9.4, 0.7),
    word("PAY", 10.4, 10, 10.4, 5, "#000", { weight: 1 })
  )
} as const satisfies Record<string, Logo>;

const wideSlanted = [
  slanted(0.4, 16, 0, 30, "#E21836"),
  slanted(15, 16, 0, 30, "#00447C"),
  slanted(29.6, 12, 0, 30, "#007B84")
];

export const ZelvoPaymentExtLogos = {
  maestro: wide(...circles(wideCircles, "#EB001B", "#00A1DF", "#7673C0")),
  mastercard: wide(...circles(wideCircles, "#EB001B", "#F79E1B", "#FF5F00")),
  visa: wide(word("VISA", 2, 8.4, 40, 13.2, "#1434CB", { slant: 0.24, weight: 3.4 })),
  visaElectron: wide(
    word("VISA", 2, 5.4, 40, 12, "#1334CB", { slant: 0.24, weight: 3.2 }),
    word("ELECTRON", 20, 21.4, 26, 4, "#1334CB", { weight: 1.1 })
  ),
  vPay: wide(
    fill("M20 0h27.7v30H20Z", "#1834CB"),
    fill("M20.7 .7H47v18.8H20.7Z", white),
    word("V", 27, 3.6, 13.6, 12.4, "#1834CB", { weight: 3.6 }),
    word("PAY", 25, 22.6, 17.6, 4.4, white, { weight: 1.3 })
  ),
  amex: wide(
    fill(box(0, 0, 48, 30, 3), "#006FCF"),
    fill("M5 6h38v8H5ZM5 16h38v8H5Z", white),
    word("AMERICAN", 6.6, 7.8, 34.8, 4.4, "#006FCF", { weight: 1.3 }),
    word("EXPRESS", 6.6, 17.8, 34.8, 4.4, "#006FCF", { weight: 1.3 })
  ),
  diners: wide(
    fill(box(0.3, 0.3, 47.4, 29.4, 3), "#FFFFFE"),
    outline(box(0.3, 0.3, 47.4, 29.4, 3), "#184977", 0.6),
    ...dinersMark(24, 10.4, 7, "#184977", "#FFFFFE"),
    word("DINERS", 9, 20, 14, 3.6, "#1A1919", { weight: 0.8 }),
    word("CLUB", 26.4, 20, 12, 3.6, "#1A1919", { weight: 0.8 }),
    word("INTERNATIONAL", 11, 25.6, 26, 1.6, "#1A1919", { weight: 0.4 })
  ),
  jcb: wide(
    fill("M13 0h30.18v22a8 8 0 0 1-8 8H5.07V8a8 8 0 0 1 8-8Z", white),
    ...jcbBand(31.2, 2, 10.4, 26, "#67B637", "B"),
    ...jcbBand(6.8, 2, 10.4, 26, "#047AB1", "J"),
    ...jcbBand(19, 2, 10.4, 26, "#D42D06", "C")
  ),
  unionPay: wide(
    ...wideSlanted,
    word("UNION", 9, 8, 22, 5.6, "#FEFEFE", { slant: 0.2, weight: 1.5 }),
    word("PAY", 19, 17, 15, 5.6, "#FEFEFE", { slant: 0.2, weight: 1.5 })
  ),
  payPal: wide(...doubleP(12.4, 0.6, 1.04, ["#003087", "#0070E0", "#001C64"])),
  satispay: wide(fill(box(0, 0, 48, 30, 3), "#FF3D00"), ...satispayMark(16.6, 7.4, 1.26)),
  bancomatPay: wider(
    ...diamond(1.4, 4.85, 0.845, "#3FBDEE", white),
    word("PAY", 25, 10, 21.6, 10, "#3EBEEF", { weight: 2.6 })
  ),
  postepay: {
    ...wider(
      fill(box(0, 0, 48, 30, 3), "gradient"),
      word("PP", 14, 7.4, 20, 15, "#024FC0", { weight: 4, slant: 0.1 })
    ),
    gradient: ["#F6E301", "#E9D407"]
  },
  pagoBancomat: wide(
    fill("M3 0h42a3 3 0 0 1 3 3v16.25H0V3a3 3 0 0 1 3-3Z", "#F6BD33"),
    fill("M0 19.25h48V27a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3Z", white),
    outline(box(0.4, 0.4, 47.2, 29.2, 2.7), bancomatBlue, 0.8),
    word("PAGO", 5, 5.6, 23, 8, "#FFFFFE", { weight: 2 }),
    ...diamond(32.4, 3.6, 0.5, bancomatBlue, "#FFFFFE"),
    word("BANCOMAT", 5, 22.4, 38, 4, bancomatBlue, { weight: 1.2 })
  ),
  applePay: wider(
    fill(box(0, 0, 48, 30, 3), "#000"),
    fill(box(1, 1, 46, 28, 2.4), white),
    apple(6, 8.6, 1.4),
    word("PAY", 21.6, 10, 20, 9.6, "#000", { weight: 2 })
  )
} as const satisfies Record<string, Logo>;

export const ZelvoPaymentCardLogos = {
  payPal: {
    viewBox: [170, 48],
    layers: [
      word("PAY", 53, 13, 50, 22, "#003087", { weight: 6.4, slant: 0.12 }),
      word("PAL", 114, 13, 50, 22, "#0070E0", { weight: 6.4, slant: 0.12 }),
      ...doubleP(2, 1.6, 1.58, ["#003087", "#0070E0", "#001C64"])
    ]
  },
  bancomatPay: {
    viewBox: [137, 24],
    layers: [
      ...diamond(81.5, 0, 1, "#3FBDEE", white),
      word("BANCOMAT", 1.5, 6.5, 76, 11, "#223264", { weight: 2.6 }),
      word("PAY", 109, 6.5, 25.6, 11, "#3EBEEF", { weight: 2.6 })
    ]
  }
} as const satisfies Record<string, Logo>;
