/** Writes small documents: on each page a title, lines of text, and a printed code if there is one. */

/** The squares of a printed code, row by row; whatever isn't 0 stays white. */
export interface Squares {
  data: ArrayLike<number>;
  width: number;
  height: number;
}

interface Page {
  title: string;
  lines: ReadonlyArray<string>;
  code?: Squares;
}

const escaped = (text: string) =>
  text
    // what the standard fonts' encoding lacks
    .replace(/[’‘]/g, "'")
    .replace(/[“”]/g, '"')
    .replace(/€/g, "EUR")
    .replace(/[–—]/g, "-")
    .replace(/[\\()]/g, character => `\\${character}`);

const codeSize = 200;

const drawn = ({ data, width, height }: Squares) => {
  const side = codeSize / Math.max(width, height);
  const squares = Array.from({ length: width * height }, (_, index) => {
    const x = 50 + (index % width) * side;
    const y = 80 + (height - 1 - Math.floor(index / width)) * side;
    return data[index] === 0 ? [`${x.toFixed(3)} ${y.toFixed(3)} ${side} ${side} re`] : [];
  });
  return [...squares.flat(), "f"];
};

const contentOf = ({ title, lines, code }: Page) =>
  [
    "0.04 0.35 0.86 rg 0 792 595 50 re f",
    "1 1 1 rg BT /F2 13 Tf 50 810 Td (Documento di prova) Tj ET",
    `0 0 0 rg BT /F2 18 Tf 50 740 Td (${escaped(title)}) Tj ET`,
    "BT /F1 11 Tf 50 705 Td 17 TL",
    ...lines.map(line => `(${escaped(line)}) Tj T*`),
    "ET",
    ...(code ? drawn(code) : [])
  ].join("\n");

const font = (name: string) =>
  `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;

export const pdfOfPages = (pages: ReadonlyArray<Page>): Uint8Array<ArrayBuffer> => {
  // four objects stand before the pages, each of which has two
  const numberOf = (page: number) => 5 + page * 2;
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    `<< /Type /Pages /Kids [${pages.map((_, page) => `${numberOf(page)} 0 R`).join(" ")}] /Count ${pages.length} >>`,
    font("Helvetica"),
    font("Helvetica-Bold"),
    ...pages.flatMap((page, index) => {
      const content = contentOf(page);
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${numberOf(index) + 1} 0 R /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`
      ];
    })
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

export const pdf = (title: string, lines: ReadonlyArray<string>) => pdfOfPages([{ title, lines }]);
