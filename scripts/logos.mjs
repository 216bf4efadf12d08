/**
 * Writes src/design/logos/outlines.ts: the outlines of payment brands, out of published sets, and words in our
 * own type for the brands that no set has. After a change here, run it by hand with what it reads from:
 *
 *   npm install --no-save react-svg-credit-card-payment-icons@6.0.4 react-pay-icons@4.0.0 \
 *     @iconify-json/logos@1.2.21 svgpath@2.7.0 opentype.js@2.0.0
 *   node scripts/logos.mjs
 */
import { readFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import opentype from "opentype.js";
import { createElement } from "react";
import { renderToStaticMarkup } from "react-dom/server";
import svgpath from "svgpath";

const require = createRequire(import.meta.url);
const cards = require("react-svg-credit-card-payment-icons");
const { icons } = require("@iconify-json/logos/icons.json");

const pathsOf = svg => [...svg.matchAll(/<path[^>]* d="([^"]+)"/g)].map(([, d]) => d);
/** One outline of several: where the next one starts must not depend on the end of the last. */
const joined = (...paths) => paths.map(d => d.replace(/^m/, "M")).join("");
const ofCards = name => pathsOf(renderToStaticMarkup(createElement(cards[`${name}LogoIcon`])));
const ofPay = name =>
  pathsOf(renderToStaticMarkup(createElement(require(`react-pay-icons/${name}`).default)));
const ofLogos = name => pathsOf(icons[name].body);

/** Outlines are 1000 units wide: fine enough for any screen, and without decimals. */
const WIDTH = 1000;
/** `x`, `y` and `width`: the part of the original that is to fill this width. */
const framed = (paths, [x, y, width]) =>
  paths.map(d =>
    svgpath(d)
      .translate(-x, -y)
      .scale(WIDTH / width)
      .rel()
      .round(0)
      .toString()
  );

const fontFile = new URL(
  "../node_modules/@expo-google-fonts/readex-pro/700Bold/ReadexPro_700Bold.ttf",
  import.meta.url
);
const font = opentype.parse(new Uint8Array(readFileSync(fontFile)).buffer);
const word = text => {
  const path = font.getPath(text, 0, 0, WIDTH);
  const { x1, y1, x2 } = path.getBoundingBox();
  return framed([path.toPathData(3)], [x1, y1, x2 - x1]);
};

const [payP, palL, payY, palA, payA, palP] = ofCards("PayPal");
const [, ...amex] = ofLogos("amex");
const [, ...vPay] = ofPay("Vpay");
const [payPalBack, , payPalFront, payPalShared] = ofLogos("paypal");

const outlines = {
  // what both circles share, the left one, the right one
  circles: framed(ofCards("Mastercard"), [109.3, 76.4, 561.4]),
  visa: framed(ofCards("Visa"), [60.2, 143.1, 659.6]),
  visaElectron: framed(ofLogos("visaelectron"), [0, 0, 256]),
  // the panel, the field in it, the mark, the word
  vPay: framed(vPay, [15.772, 5.662, 27.994]),
  // what lies behind the letters, the letters
  amex: framed(amex, [0, 79.3, 256]),
  // the ground, the disc, the halves in it
  diners: framed(ofCards("DinersClub"), [180.1, 83.3, 419.8]),
  dinersName: framed(ofLogos("dinersclub").slice(2), [183.8, 17, 327.9]),
  // the disc, the other letters
  discover: framed(ofCards("Discover"), [61.7, 197.3, 656.6]),
  // the ground, three parts of the green band, the blue one, the red one
  jcb: framed(ofLogos("jcb"), [0, 0, 256]),
  // three bands, the letters
  unionPay: framed(ofLogos("unionpay"), [0, 0, 255.5]),
  // the letter behind, the one in front, what they share
  payPal: framed([payPalBack, payPalFront, payPalShared], [0, 0.8, 255.1]),
  payPalName: framed([joined(payP, payY, payA), joined(palP, palA, palL)], [55, 160.7, 670]),
  applePay: framed(ofPay("Applepay").slice(2), [5.4, 7, 29.1]),

  wordB: word("B"),
  wordBancomat: word("BANCOMAT"),
  wordBank: word("Bank"),
  wordMy: word("My"),
  wordPago: word("PAGO"),
  wordPay: word("PAY"),
  wordPp: word("pp"),
  registered: word("®"),
  trademark: word("™")
};

writeFileSync(
  new URL("../src/design/logos/outlines.ts", import.meta.url),
  `// Written by scripts/logos.mjs: change the choice there.
// Marks, scaled and rounded: react-svg-credit-card-payment-icons by Marco Oliveira (Apache-2.0), react-pay-icons
// by Tommy Ljungberg (MIT), logos by Gil Barbara (CC0). Words are set in Readex Pro. The brands belong to their
// owners.

/** Each ${WIDTH} units wide, in layers from back to front. */
export const outlines = {
${Object.entries(outlines)
  .map(([name, layers]) => `  ${name}: [\n${layers.map(d => `    "${d}"`).join(",\n")}\n  ]`)
  .join(",\n")}
} as const satisfies Record<string, ReadonlyArray<string>>;
`
);
