/**
 * Writes the app's own mark as phones and browsers show it: the pictures in assets/, which app.json names, and
 * public/icon.svg. Run it by hand after a change here: node scripts/appIcons.mjs
 * What a browser shows at the start stands in public/index.html, there before any other file.
 */
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { initWasm, Resvg } from "@resvg/resvg-wasm";

const blue = "#0B3EE3";
const white = "#FFFFFF";
const turquoise = "#19CBCF";

/** A Z of two bars and what joins them, around the middle of a field of 108 × 108. */
const mark = (bars, join) =>
  `<path fill="${bars}" d="M36 32.5H72a3 3 0 0 1 2.3 4.9L68.4 44.5H36a6 6 0 0 1 0-12ZM72 75.5H36a3 3 0 0 1-2.3-4.9L39.6 63.5H72a6 6 0 0 1 0 12Z"/><path fill="${join}" d="M55.5 44.5H68.4L52.5 63.5H39.6Z"/>`;

/** `side` of the field, around its middle. */
const picture = (side, content) => {
  const start = 54 - side / 2;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${start} ${start} ${side} ${side}"><title>Zelvo</title>${content}</svg>\n`;
};

const ground = `<path fill="${blue}" d="M0 0H108V108H0Z"/>`;
const wholeIcon = 80;
/** Android cuts a third off, in a shape of the phone's choice. */
const adaptiveIcon = 120;
const alone = 50;

const pictures = {
  icon: [1024, picture(wholeIcon, ground + mark(white, turquoise))],
  "icon-dark": [1024, picture(wholeIcon, mark(white, turquoise))],
  // the phone gives greys its own colour
  "icon-tinted": [1024, picture(wholeIcon, mark(white, "#A6A6A6"))],
  "icon-android": [1024, picture(adaptiveIcon, mark(white, turquoise))],
  "icon-monochrome": [1024, picture(adaptiveIcon, mark(white, white))],
  notification: [96, picture(alone, mark(white, white))],
  splash: [512, picture(alone, mark(blue, turquoise))]
};

const require = createRequire(import.meta.url);
await initWasm(readFileSync(require.resolve("@resvg/resvg-wasm/index_bg.wasm")));

const assets = new URL("../assets/", import.meta.url);
mkdirSync(assets, { recursive: true });
for (const [name, [value, svg]] of Object.entries(pictures)) {
  const drawing = new Resvg(svg, { fitTo: { mode: "width", value } }).render();
  writeFileSync(new URL(`${name}.png`, assets), drawing.asPng());
}
const tile = `<rect x="14" y="14" width="80" height="80" rx="18" fill="${blue}"/>`;
writeFileSync(
  new URL("../public/icon.svg", import.meta.url),
  picture(wholeIcon, tile + mark(white, turquoise))
);
