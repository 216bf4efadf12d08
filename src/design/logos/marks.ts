/** The brands' marks in their colours, the same in every theme. */
import { box } from "@/design/svgPaths";
import { fill, fitted, type Layer, type Logo, outline, type Place, placed } from "./layers";
import { outlines } from "./outlines";

const white = "#fff";

const small = (...layers: ReadonlyArray<Layer>): Logo => ({ viewBox: [24, 24], layers });
const wide = (...layers: ReadonlyArray<Layer>): Logo => ({ viewBox: [48, 30], layers });
const wider = (...layers: ReadonlyArray<Layer>): Logo => ({ viewBox: [49, 30], layers });

const cardFrame = [
  fill(box(0.25, 4.25, 23.5, 15.5, 2), white),
  outline(box(0.25, 4.25, 23.5, 15.5, 2), "#5C6F82", 0.5)
];

/** The diamond of the Italian bank cards' circuit, with a B in it. */
const diamond = (place: Place, color: string, letter: string): ReadonlyArray<Layer> => {
  const [x, y, width] = place;
  return [
    {
      d: "M10.2 .75a2.5 2.5 0 0 1 3.6 0L23.25 10.2a2.5 2.5 0 0 1 0 3.6L13.8 23.25a2.5 2.5 0 0 1-3.6 0L.75 13.8a2.5 2.5 0 0 1 0-3.6Z",
      fill: color,
      transform: fitted(place, 24)
    },
    ...placed(outlines.wordB, [x + width * 0.32, y + width * 0.28, width * 0.36], letter)
  ];
};

/** Two arrows that meet, 16 wide and 14 high. */
const satispay = (place: Place): ReadonlyArray<Layer> =>
  [
    "M1 0H5.2a2 2 0 0 1 1.6.8L10.6 5.9a1.8 1.8 0 0 1 0 2.2L6.8 13.2a2 2 0 0 1-1.6.8H1a.8.8 0 0 1-.64-1.28L4.65 7L.36 1.28A.8.8 0 0 1 1 0Z",
    "M15 0a.8.8 0 0 1 .64 1.28L12.6 5.33L10.1 2L11 .8A2 2 0 0 1 12.6 0ZM15 14a.8.8 0 0 0 .64-1.28L12.6 8.67L10.1 12L11 13.2a2 2 0 0 0 1.6.8Z"
  ].map(d => ({ d, fill: white, transform: fitted(place, 16) }));

const [, ...jcbBands] = outlines.jcb;
const amexBlue = "#016FD0";
const bancomatBlue = "#0D3567";

export const ZelvoPaymentLogos = {
  maestro: small(...placed(outlines.circles, [0, 4.6, 24], "#7673C0", "#EB001B", "#00A1DF")),
  mastercard: small(...placed(outlines.circles, [0, 4.6, 24], "#FF5F00", "#EB001B", "#F79E1B")),
  visa: small(...cardFrame, ...placed(outlines.visa, [2.6, 8.95, 18.8], "#171E6C")),
  amex: small(
    fill(box(0, 4, 24, 16, 2), amexBlue),
    ...placed(outlines.amex, [0, 7.05, 24], "#FFFFFE", amexBlue)
  ),
  diners: small(
    ...cardFrame,
    ...placed(outlines.diners, [5.2, 6.6, 13.6], "#0165AC", white, "#0165AC")
  ),
  discover: small(
    ...cardFrame,
    fill("M23.5 13.4C19.2 16.4 13.5 18.5 7.5 19.5H21.75a1.75 1.75 0 0 0 1.75-1.75Z", "#F27712"),
    ...placed(outlines.discover, [2, 9.3, 20], "#F27712", "#000")
  ),
  jcb: small(
    fill("M1.4 9h21.2v6H1.4Z", white),
    ...placed(jcbBands, [0, 2.75, 24], "#67B637", "#67B637", "#67B637", "#047AB1", "#D42D06")
  ),
  unionPay: small(
    ...placed(outlines.unionPay, [0, 4.5, 24], "#DD2423", "#16315E", "#036862", "#FEFEFE")
  ),
  payPal: small(...placed(outlines.payPal, [2.7, 1, 18.6], "#003087", "#0070E0", "#001C64")),
  bancomatPay: small(
    fill(box(0, 0, 24, 24, 4), "#3CBDEE"),
    ...diamond([3.5, 3.5, 17], white, "#3CBDEE")
  ),
  vPay: small(...placed(outlines.vPay, [1, 0, 22.154], "#1834CB", white, "#1834CB", white)),
  satispay: small(fill(box(0, 0, 24, 24, 4), "#FF3D00"), ...satispay([4.5, 5.44, 15])),
  postepay: {
    ...small(
      fill(box(0, 0, 24, 24, 3), "gradient"),
      ...placed(outlines.wordPp, [4, 7.3, 16], "#024FC0")
    ),
    gradient: ["#F6E301", "#E9D407"]
  },
  myBank: small(
    ...placed(outlines.wordMy, [1, 3, 12.6], "#27BCED"),
    ...placed(outlines.wordBank, [1, 11.2, 22], "#204866"),
    fill(box(1, 20, 22, 1.8, 0.9), "#27BCED")
  ),
  pagoBancomat: small(
    fill(box(0, 5.047, 23.954, 14.953, 1.6), bancomatBlue),
    fill("M1.6 5.647H22.354a1 1 0 0 1 1 1v7.977H.6V6.647a1 1 0 0 1 1-1Z", "#F6BD33"),
    fill("M.6 14.624H23.354V18.4a1 1 0 0 1-1 1H1.6a1 1 0 0 1-1-1Z", white),
    ...placed(outlines.wordPago, [2.4, 8.2, 12.4], "#FFFFFE"),
    ...diamond([16, 7.2, 6], "#FFFFFE", bancomatBlue),
    ...placed(outlines.wordBancomat, [2.4, 15.7, 19.2], bancomatBlue)
  ),
  applePay: small(
    fill(box(0, 5, 24, 15, 2), "#000"),
    fill(box(0.5, 5.5, 23, 14, 1.6), white),
    ...placed(outlines.applePay, [3.4, 8.85, 17.2], "#000")
  )
} as const satisfies Record<string, Logo>;

export const ZelvoPaymentExtLogos = {
  maestro: wide(
    ...placed(outlines.circles, [1, 0.8, 46], "#7673C0", "#EB001B", "#00A1DF"),
    ...placed(outlines.trademark, [45.4, 27, 2], "#00A1DF")
  ),
  mastercard: wide(
    ...placed(outlines.circles, [1, 0.8, 46], "#FF5F00", "#EB001B", "#F79E1B"),
    ...placed(outlines.trademark, [45.4, 27, 2], "#F79E1B")
  ),
  visa: wide(...placed(outlines.visa, [0, 7.2, 48], "#1434CB")),
  visaElectron: wide(...placed(outlines.visaElectron, [0, 4.3, 48], "#1334CB")),
  vPay: wide(...placed(outlines.vPay, [20, 0, 27.7], "#1834CB", white, "#1834CB", white)),
  amex: wide(
    fill(box(0, 0, 48, 30, 3), "#006FCF"),
    ...placed(outlines.amex, [0, 5.1, 48], white, "#006FCF")
  ),
  diners: wide(
    fill(box(0, 0, 48, 30, 3), "#184977"),
    fill(box(0.5, 0.5, 47, 29, 2.5), "#FFFFFE"),
    ...placed(outlines.dinersName, [8.4, 19, 31.2], "#1A1919"),
    ...placed(outlines.diners, [15.4, 3.2, 17.2], "#184977", "#FFFFFE", "#184977")
  ),
  jcb: wide(
    ...placed(
      outlines.jcb,
      [5.07, 0.3, 38.11],
      white,
      "#67B637",
      "#67B637",
      "#67B637",
      "#047AB1",
      "#D42D06"
    )
  ),
  unionPay: wide(
    ...placed(outlines.unionPay, [0, 0, 48], "#E21836", "#00447C", "#007B84", "#FEFEFE")
  ),
  payPal: wide(...placed(outlines.payPal, [12.1, 0.9, 23.8], "#003087", "#0070E0", "#001C64")),
  satispay: wide(fill(box(0, 0, 48, 30, 3), "#FF3D00"), ...satispay([14, 6.25, 20])),
  bancomatPay: wider(
    ...diamond([1.4, 4.85, 20.3], "#3FBDEE", white),
    ...placed(outlines.wordPay, [23.4, 10, 22.4], "#3EBEEF"),
    ...placed(outlines.registered, [46.6, 9.4, 2.2], "#3EBEEF")
  ),
  postepay: {
    ...wider(
      fill(box(0, 0, 48, 30, 3), "gradient"),
      ...placed(outlines.wordPp, [13, 8.5, 22], "#024FC0")
    ),
    gradient: ["#F6E301", "#E9D407"]
  },
  pagoBancomat: wide(
    fill(box(0, 0, 48, 30, 3), bancomatBlue),
    fill("M3 .8H45A2.2 2.2 0 0 1 47.2 3V19.25H.8V3A2.2 2.2 0 0 1 3 .8Z", "#F6BD33"),
    fill("M.8 19.25H47.2V27A2.2 2.2 0 0 1 45 29.2H3A2.2 2.2 0 0 1 .8 27Z", white),
    ...placed(outlines.wordPago, [5, 6.4, 24.6], "#FFFFFE"),
    ...diamond([31.6, 4, 12], "#FFFFFE", bancomatBlue),
    ...placed(outlines.wordBancomat, [5, 21.5, 38], bancomatBlue)
  ),
  applePay: wider(
    fill(box(0, 0, 48, 30, 3), "#000"),
    fill(box(1, 1, 46, 28, 2.2), white),
    ...placed(outlines.applePay, [6.5, 7.5, 35], "#000")
  )
} as const satisfies Record<string, Logo>;

export const ZelvoPaymentCardLogos = {
  payPal: {
    viewBox: [170, 48],
    layers: [
      ...placed(outlines.payPalName, [50, 11.2, 118], "#003087", "#0070E0"),
      ...placed(outlines.payPal, [2, 2.9, 35.7], "#003087", "#0070E0", "#001C64")
    ]
  },
  bancomatPay: {
    viewBox: [137, 24],
    layers: [
      ...diamond([81.5, 0, 24], "#3FBDEE", white),
      ...placed(outlines.wordBancomat, [0, 6, 78.5], "#223264"),
      ...placed(outlines.wordPay, [107.2, 6.3, 25.4], "#3EBEEF"),
      ...placed(outlines.registered, [133.4, 6, 2.4], "#3EBEEF")
    ]
  }
} as const satisfies Record<string, Logo>;
