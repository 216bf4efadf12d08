/** Writes the papers of public bodies: a letterhead, a title, and below it text, tables, cards and printed codes. */
import { drawSvgPath, rgb } from "@cantoo/pdf-lib";
import JsBarcode from "jsbarcode";
import { emblemOf, type Layer, tintOf } from "./logos";
import { openTypeface } from "./typeface";

/** The squares of a printed code, row by row; whatever isn't 0 stays white. */
export interface Squares {
  data: ArrayLike<number>;
  width: number;
  height: number;
}

export type Row = readonly [what: string, value: string];

export interface Card {
  name: string;
  rows: ReadonlyArray<Row>;
  /** in bars at its foot */
  number?: string;
}

export type Block =
  | string
  | ReadonlyArray<Row>
  | { heading: string }
  | { card: Card }
  | { code: Squares; note: string };

export interface Sheet {
  /** whose emblem and name stand above */
  from: string;
  office?: string;
  title: string;
  content: ReadonlyArray<Block>;
  /** where to sign */
  places?: ReadonlyArray<Place>;
}

/** A frame with what it is for below it, and perhaps a name in it; measured from the page's lower left corner. */
interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
  purpose: string;
  name?: string;
}

const WIDTH = 595;
const HEIGHT = 842;
const MARGIN = 50;
const ROOM = WIDTH - 2 * MARGIN;
const ink = "#17202E";
const faint = "#5A6577";

/** The papers' characters, each at its code: Latin-1, but with € and such where that has nothing to show. */
const characters = Array.from({ length: 256 }, (_, code) => String.fromCharCode(code));
characters.splice(0x80, 1, "€");
characters.splice(0x91, 7, "‘", "’", "“", "”", "•", "–", "—");

const alphabet = characters.slice(32).join("");
/** Each with the number of its first object in the file. */
const fonts = {
  plain: { number: 3, ...openTypeface("400Regular", alphabet) },
  bold: { number: 6, ...openTypeface("700Bold", alphabet) }
} as const;

interface Look {
  size: number;
  font?: keyof typeof fonts;
  color?: string;
}

const escaped = (text: string) =>
  text
    .replace(/[^\0-\x7f]/gu, character => {
      const code = characters.indexOf(character);
      return code < 0 ? "?" : String.fromCharCode(code);
    })
    .replace(/[\\()]/g, character => `\\${character}`);

const parts = (color: string) =>
  [1, 3, 5].map(at => Number.parseInt(color.slice(at, at + 2), 16) / 255) as [
    number,
    number,
    number
  ];

const paint = (color: string) =>
  `${parts(color)
    .map(part => part.toFixed(3))
    .join(" ")} rg`;

const box = (x: number, y: number, width: number, height: number, color: string) =>
  `${paint(color)} ${x} ${y} ${width} ${height} re f`;

const write = (x: number, y: number, text: string, { size, font = "plain", color = ink }: Look) =>
  `${paint(color)} BT /F${fonts[font].number} ${size} Tf ${x} ${y} Td (${escaped(text)}) Tj ET`;

const widthOf = (text: string, { size, font = "plain" }: Look) =>
  (Array.from(text).reduce((sum, character) => sum + fonts[font].widthOf(character), 0) * size) /
  1000;

const wrapped = (text: string, room: number, look: Look) =>
  text.split("\n").flatMap(line => {
    const lines = [""];
    for (const word of line.split(" ")) {
      const longer = `${lines.at(-1)} ${word}`.trimStart();
      if (widthOf(longer, look) <= room) {
        lines[lines.length - 1] = longer;
      } else {
        lines.push(word);
      }
    }
    return lines;
  });

const draw = (layers: ReadonlyArray<Layer>, left: number, top: number, size: number) =>
  layers.flatMap(({ d, fill, x = 0, y = 0, scale = 1 }) =>
    drawSvgPath(d, {
      x: left + x * size,
      y: top - y * size,
      scale: scale * size,
      color: rgb(...parts(fill)),
      borderColor: undefined,
      borderWidth: 0
    }).map(String)
  );

/** What was drawn, and how far down it reaches. */
type Drawn = readonly [operators: ReadonlyArray<string>, height: number];

const paragraph = (text: string, look: Look, lineHeight = look.size * 1.45): Drawn => {
  const lines = wrapped(text, ROOM, look);
  return [
    lines.map((line, index) => write(MARGIN, -look.size - index * lineHeight, line, look)),
    lines.length * lineHeight
  ];
};

const table = (rows: ReadonlyArray<Row>): Drawn => {
  const look = { size: 12.5, font: "bold" } as const;
  const column = 190;
  let y = 0;
  const operators = rows.flatMap(([what, value]) => {
    const lines = wrapped(value, ROOM - column, look);
    const top = y - 20;
    y -= lines.length * 17 + 13;
    return [
      write(MARGIN, top, what, { size: 11.5, color: faint }),
      ...lines.map((line, index) => write(MARGIN + column, top - index * 17, line, look)),
      box(MARGIN, y, ROOM, 0.7, "#D5DBE5")
    ];
  });
  return [operators, -y];
};

const bars = (text: string, x: number, y: number, height: number) => {
  const drawing: { encodings?: ReadonlyArray<{ data: string }> } = {};
  JsBarcode(drawing, text, { format: "CODE39" });
  const data = (drawing.encodings ?? []).map(encoding => encoding.data).join("");
  return Array.from(data.matchAll(/1+/g), ({ index, 0: { length } }) =>
    box(x + index, y, length, height, "#000000")
  );
};

/** As large as the page allows, in the proportions of cards. */
const card = ({ name, rows, number }: Card, from: string): Drawn => {
  const height = 282;
  const tint = tintOf(from);
  const x = MARGIN + 22;
  return [
    [
      ...draw(
        [
          {
            d: `M16 0H${ROOM - 16}a16 16 0 0 1 16 16V${height - 16}a16 16 0 0 1-16 16H16a16 16 0 0 1-16-16V16a16 16 0 0 1 16-16Z`,
            fill: "#E4EEF8"
          },
          {
            d: `M0 170C130 120 250 250 ${ROOM} 130V${height - 16}a16 16 0 0 1-16 16H16a16 16 0 0 1-16-16Z`,
            fill: "#D3E3F3"
          },
          { d: `M16 0H${ROOM - 16}a16 16 0 0 1 16 16V54H0V16a16 16 0 0 1 16-16Z`, fill: tint }
        ],
        MARGIN,
        0,
        1
      ),
      write(x, -34, name.toUpperCase(), { size: 16, font: "bold", color: "#FFFFFF" }),
      ...rows.flatMap(([what, value], index) => {
        const left = x + (index % 2) * 232;
        const top = -76 - Math.floor(index / 2) * 38;
        return [
          write(left, top, what, { size: 10, color: faint }),
          write(left, top - 16, value, { size: 13.5, font: "bold" })
        ];
      }),
      ...(number === undefined
        ? []
        : [
            box(x, 14 - height, ROOM - 44, 42, "#FFFFFF"),
            ...bars(number, MARGIN + (ROOM - (number.length + 2) * 16) / 2, 19 - height, 32)
          ])
    ],
    height
  ];
};

const CODE = 190;

const printed = ({ data, width, height }: Squares, note: string): Drawn => {
  const side = CODE / Math.max(width, height);
  const look = { size: 11.5, color: faint };
  return [
    [
      "0 g",
      ...Array.from({ length: width * height }, (_, index) => {
        const x = MARGIN + (index % width) * side;
        const y = -(Math.floor(index / width) + 1) * side;
        return data[index] === 0 ? [`${x.toFixed(3)} ${y.toFixed(3)} ${side} ${side} re`] : [];
      }).flat(),
      "f",
      ...wrapped(note, ROOM - CODE - 24, look).map((line, index) =>
        write(MARGIN + CODE + 24, -40 - index * 17, line, look)
      )
    ],
    CODE
  ];
};

const drawBlock = (block: Block, from: string): Drawn => {
  if (typeof block === "string") {
    return paragraph(block, { size: 13 });
  }
  if ("heading" in block) {
    return paragraph(block.heading, { size: 14, font: "bold" });
  }
  if ("card" in block) {
    return card(block.card, from);
  }
  return "code" in block ? printed(block.code, block.note) : table(block);
};

const drawPlace = ({ x, y, width, height, purpose, name = "" }: Place) => {
  const look = { size: 11 };
  return [
    `0.4 G 0.75 w ${x} ${y} ${width} ${height} re S`,
    write(x + 12, y + 17, name, { size: 15 }),
    ...wrapped(purpose, WIDTH - MARGIN - x, look).map((line, index) =>
      write(x, y - 16 - index * 14, line, look)
    )
  ];
};

const contentOf = (
  { from, office, title, content, places = [] }: Sheet,
  page: number,
  { length }: ReadonlyArray<Sheet>
) => {
  const footer = { size: 9, color: faint };
  const operators = [
    ...draw(emblemOf(from), MARGIN, HEIGHT - 40, 0.5),
    write(MARGIN + 62, HEIGHT - (office ? 62 : 69), from, { size: 15, font: "bold" }),
    ...(office ? [write(MARGIN + 62, HEIGHT - 79, office, { size: 11, color: faint })] : []),
    box(MARGIN, HEIGHT - 104, ROOM, 1.5, tintOf(from)),
    box(MARGIN, 52, ROOM, 0.7, "#D5DBE5"),
    write(MARGIN, 36, `${from} – documento di prova, senza valore legale`, footer),
    write(WIDTH - MARGIN - 60, 36, `Pagina ${page + 1} di ${length}`, footer)
  ];
  let top = HEIGHT - 130;
  for (const [drawn, height] of [
    paragraph(title, { size: 21, font: "bold" }, 27),
    ...content.map(block => drawBlock(block, from))
  ]) {
    operators.push(`q 1 0 0 1 0 ${top} cm`, ...drawn, "Q");
    top -= height + 14;
  }
  return operators.concat(places.flatMap(drawPlace)).join("\n");
};

const stream = (content: string, about = "") =>
  `<< /Length ${content.length}${about} >>\nstream\n${content}\nendstream`;

/** Each font is followed by its measures and its letters. */
const fontObjects = Object.values(fonts).flatMap(({ number, widthOf, length, compressed }) => {
  const name = `/Papers${number}`;
  const widths = Array.from(alphabet, widthOf).join(" ");
  return [
    `<< /Type /Font /Subtype /TrueType /BaseFont ${name} /Encoding /WinAnsiEncoding /FirstChar 32 /LastChar 255 /Widths [${widths}] /FontDescriptor ${number + 1} 0 R >>`,
    `<< /Type /FontDescriptor /FontName ${name} /Flags 32 /FontBBox [-224 -311 1067 1114] /ItalicAngle 0 /Ascent 1133 /Descent -388 /CapHeight 690 /StemV 90 /FontFile2 ${number + 2} 0 R >>`,
    stream(compressed, ` /Length1 ${length} /Filter /FlateDecode`)
  ];
});

export const pdfOfPages = (sheets: ReadonlyArray<Sheet>): Uint8Array<ArrayBuffer> => {
  // eight objects stand before the pages, each of which has two
  const numberOf = (page: number) => 9 + page * 2;
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    `<< /Type /Pages /Kids [${sheets.map((_, page) => `${numberOf(page)} 0 R`).join(" ")}] /Count ${sheets.length} >>`,
    ...fontObjects,
    ...sheets.flatMap((sheet, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Contents ${numberOf(index) + 1} 0 R /Resources << /Font << /F3 3 0 R /F6 6 0 R >> >> >>`,
      stream(contentOf(sheet, index, sheets))
    ])
  ];
  let file = "%PDF-1.4\n";
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, "0")} 00000 n \n`;
  });
  const table = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join("")}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  // every character is one byte, so that lengths and offsets hold
  return new Uint8Array(Buffer.from(file, "latin1"));
};

export const pdf = (sheet: Sheet) => pdfOfPages([sheet]);
