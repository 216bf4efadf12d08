/** The typeface of the papers, which bring it along: a phone may have none whose letters are as wide. */
import { readFileSync } from "node:fs";
import { deflateSync } from "node:zlib";

/** The file begins with a list of its tables: name, checksum, start and length. */
const tableOf = (file: Buffer, name: string) => {
  const entry = file.subarray(file.indexOf(name));
  const start = entry.readUInt32BE(8);
  return file.subarray(start, start + entry.readUInt32BE(12));
};

/** `cut`: of its family, such as "400Regular"; `alphabet`: all that is ever written */
export const openTypeface = (cut: string, alphabet: string) => {
  const file = readFileSync(
    require.resolve(`@expo-google-fonts/titillium-web/${cut}/TitilliumWeb_${cut}.ttf`)
  );
  const cmap = tableOf(file, "cmap");
  const hmtx = tableOf(file, "hmtx");
  const loca = tableOf(file, "loca");
  const glyf = tableOf(file, "glyf");

  // characters stand in runs: where each of them ends, then where it begins, then how far its glyphs are
  const runs = cmap.subarray(cmap.readUInt32BE(8) + 14);
  const length = cmap.readUInt16BE(cmap.readUInt32BE(8) + 6);
  const glyphOf = (character: string) => {
    const code = character.charCodeAt(0);
    let run = 0;
    while (runs.readUInt16BE(run) < code) {
      run += 2;
    }
    const isThere = runs.readUInt16BE(length + 2 + run) <= code;
    return isThere ? (code + runs.readUInt16BE(length * 2 + 2 + run)) % 0x10000 : 0;
  };

  // what is empty takes no room once it is compressed
  tableOf(file, "GPOS").fill(0);
  const kept = new Set(Array.from(alphabet, glyphOf));
  const drawingOf = (glyph: number) => loca.readUInt16BE(glyph * 2) * 2;
  for (let glyph = 0; glyph < loca.length / 2 - 1; glyph++) {
    if (!kept.has(glyph)) {
      glyf.fill(0, drawingOf(glyph), drawingOf(glyph + 1));
    }
  }
  return {
    /** in thousandths of its size */
    widthOf: (character: string) => hmtx.readUInt16BE(glyphOf(character) * 4),
    length: file.length,
    compressed: deflateSync(file).toString("latin1")
  };
};
