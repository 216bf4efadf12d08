/** Logos of bodies, banks and identity providers, drawn from their names. */
import { readFileSync } from "node:fs";
import { initWasm, Resvg } from "@resvg/resvg-wasm";
import type { Logo } from "@/design/logos/layers";
import { drawingFor, outlineOf } from "./emblems";

const tints = [
  "#0B3EE3",
  "#00797F",
  "#6A1B9A",
  "#AD1457",
  "#2E7D32",
  "#C2410C",
  "#37474F",
  "#1E5A8A"
] as const;

const numberOf = (text: string) => {
  let sum = 0;
  for (const character of text) {
    sum = (sum * 139 + character.charCodeAt(0)) % 9973;
  }
  return sum;
};

const pick = <T>(list: readonly [T, ...ReadonlyArray<T>], text: string): T =>
  list[numberOf(text) % list.length] ?? list[0];

export const tintOf = (name: string) => pick(tints, name);

const escaped = (text: string) => text.replace(/&/g, "&amp;").replace(/</g, "&lt;");

const picture = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width * 4}" height="${height * 4}">${content}</svg>`;

export interface Layer {
  d: string;
  /** "#rrggbb" */
  fill: string;
  /** where the outline begins, and how far it is enlarged */
  x?: number;
  y?: number;
  scale?: number;
}

const svgOf = (layers: ReadonlyArray<Layer>) =>
  layers
    .map(
      ({ d, fill, x = 0, y = 0, scale = 1 }) =>
        `<path transform="translate(${x} ${y}) scale(${scale})" fill="${fill}" d="${d}"/>`
    )
    .join("");

/** A drawing in white, `side` wide around a point. */
const drawn = (drawing: string, x: number, y: number, side: number): Layer => ({
  d: outlineOf(drawing),
  fill: "#FFFFFF",
  x: x - side / 2,
  y: y - side / 2,
  scale: side / 256
});

const darker = (tint: string) =>
  `#${[1, 3, 5]
    .map(at => Math.round(Number.parseInt(tint.slice(at, at + 2), 16) * 0.82))
    .map(part => part.toString(16).padStart(2, "0"))
    .join("")}`;

const shield = "M12 22H84V50C84 72 66 86 48 94C30 86 12 72 12 50Z";
const crown = "M12 18V4H24V10H34V4H44V10H52V4H62V10H72V4H84V18Z";
/** the darker part of a town's shield */
const divisions = [
  "M12 22H84V34H12Z",
  "M48 22H84V50C84 72 66 86 48 94Z",
  "M12 50L84 50C84 72 66 86 48 94C30 86 12 72 12 50Z",
  "M84 22V50C84 72 66 86 48 94C36 89 27 82 21 75Z"
] as const;

/** Of 96 × 96: a town has its arms, any other body a seal. */
export const emblemOf = (name: string): ReadonlyArray<Layer> => {
  const fill = pick(tints, name);
  const drawing = drawingFor(name);
  return name.startsWith("Comune")
    ? [
        { d: crown, fill },
        { d: shield, fill },
        { d: pick(divisions, `${name} `), fill: darker(fill) },
        drawn(drawing, 48, 54, 52)
      ]
    : [{ d: "M48 0a48 48 0 1 0 0 96a48 48 0 1 0 0-96Z", fill }, drawn(drawing, 48, 48, 60)];
};

export const emblem = (name: string) => picture(96, 96, svgOf(emblemOf(name)));

/** The mark of a payment brand. */
export const brandLogo = ({ viewBox: [width, height], layers }: Logo) =>
  picture(
    width,
    height,
    layers
      .map(
        ({ d, fill = "none", stroke = "none", strokeWidth = 0, transform = "" }) =>
          `<path transform="${transform}" fill="${fill}" stroke="${stroke}" stroke-width="${strokeWidth}" d="${d}"/>`
      )
      .join("")
  );

const grounds = [
  "M30 4a26 26 0 1 0 0 52a26 26 0 1 0 0-52Z",
  "M16 4H44A12 12 0 0 1 56 16V44A12 12 0 0 1 44 56H16A12 12 0 0 1 4 44V16A12 12 0 0 1 16 4Z",
  "M30 4H56V30A26 26 0 1 1 30 4Z",
  "M4 4H56V34Q56 50 30 57Q4 50 4 34Z"
] as const;

const word = (text: string, y: number, fontSize: number, fill: string) =>
  `<text x="${66 - fontSize / 20}" y="${y}" font-family="Readex Pro" font-weight="700" font-size="${fontSize}" letter-spacing="-.5" fill="${fill}">${escaped(text)}</text>`;

const mark = (name: string, drawing: string) =>
  svgOf([{ d: pick(grounds, `${name} `), fill: pick(tints, name) }, drawn(drawing, 30, 30, 36)]);

/** The kind of bank, and below it the place that tells it from others. */
export const bankLogo = (name: string) => {
  const of = name.lastIndexOf(" di ");
  const end = of === -1 ? name.lastIndexOf(" ") : of + 3;
  const place = name.slice(end + 1);
  const tint = pick(tints, name);
  const size = Math.min(28, 290 / place.length);
  return picture(
    240,
    60,
    `${mark(name, drawingFor(place))}
<text x="66" y="20" font-family="Titillium Web" font-weight="700" font-size="13" fill="${tint}">${escaped(name.slice(0, end))}</text>
${word(place, 38 + size / 3, size, tint)}`
  );
};

const locks = [
  "fingerprint",
  "identification-badge",
  "key",
  "lock-key",
  "seal-check",
  "shield-check",
  "user-focus"
] as const;

export const providerLogo = (name: string) => {
  const size = Math.min(28, 290 / name.length);
  return picture(
    240,
    60,
    mark(name, pick(locks, name)) + word(name, 30 + size * 0.36, size, pick(tints, name))
  );
};

const fonts = [
  "titillium-web/700Bold/TitilliumWeb_700Bold",
  "readex-pro/700Bold/ReadexPro_700Bold"
];

let renderer: Promise<(svg: string) => InstanceType<typeof Resvg>> | undefined;
const loadRenderer = async () => {
  await initWasm(readFileSync(require.resolve("@resvg/resvg-wasm/index_bg.wasm")));
  const fontBuffers = fonts.map(font =>
    readFileSync(require.resolve(`@expo-google-fonts/${font}.ttf`))
  );
  return (svg: string) => new Resvg(svg, { font: { fontBuffers } });
};
const rendered = async (svg: string) => {
  renderer ??= loadRenderer();
  return (await renderer)(svg);
};

/** With outlines in place of text: a picture can't load the app's fonts. */
export const withoutText = async (svg: string) => (await rendered(svg)).toString();

/** Phones read no SVG. */
export const toPng = async (svg: string) => new Uint8Array((await rendered(svg)).render().asPng());
