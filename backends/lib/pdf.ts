/** Writes a small document of one page: a title, lines of text, and a frame. */

const escaped = (text: string) =>
  text
    // what the standard fonts' encoding lacks
    .replace(/[’‘]/g, "'")
    .replace(/[“”]/g, '"')
    .replace(/€/g, "EUR")
    .replace(/[–—]/g, "-")
    .replace(/[\\()]/g, character => `\\${character}`);

export const pdf = (title: string, lines: ReadonlyArray<string>): Uint8Array<ArrayBuffer> => {
  const content = [
    "0.04 0.35 0.86 rg 0 792 595 50 re f",
    "1 1 1 rg BT /F2 13 Tf 50 810 Td (Documento di prova) Tj ET",
    `0 0 0 rg BT /F2 18 Tf 50 740 Td (${escaped(title)}) Tj ET`,
    "BT /F1 11 Tf 50 705 Td 17 TL",
    ...lines.map(line => `(${escaped(line)}) Tj T*`),
    "ET"
  ].join("\n");
  const font = (name: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    "<< /Type /Pages /Kids [3 0 R] /Count 1 >>",
    "<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R /F2 6 0 R >> >> >>",
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    font("Helvetica"),
    font("Helvetica-Bold")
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
