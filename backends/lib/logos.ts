/** Simple logos: a tinted tile with initials, or for phones that read no SVG, a tile with a colonnade. */
import { deflateSync } from "node:zlib";

const tints = ["0B3EE3", "00838F", "6A1B9A", "AD1457", "2E7D32", "EF6C00", "37474F", "5D4037"];

const tintOf = (text: string) => {
  let sum = 0;
  for (const character of text) {
    sum = (sum * 139 + character.charCodeAt(0)) % 9973;
  }
  return tints[sum % tints.length] ?? "0B3EE3";
};

const small = new Set(["di", "del", "della", "dello", "delle", "dei", "e", "la", "per", "dell"]);

const initials = (name: string) =>
  name
    .split(/[^\p{L}\d]+/u)
    .filter(word => word !== "" && !small.has(word.toLowerCase()))
    .slice(0, 2)
    .map(word => word.charAt(0).toUpperCase())
    .join("");

export const svgTile = (name: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="192" height="192"><rect width="96" height="96" fill="#${tintOf(name)}"/><text x="48" y="50" font-family="Titillium Web, Helvetica, Arial, sans-serif" font-weight="600" font-size="40" fill="#fff" text-anchor="middle" dominant-baseline="middle">${initials(name)}</text></svg>`;

/** A provider's name as its logo: all have the same shape, so that they line up in a list. */
export const svgWordmark = (name: string) => {
  const label = name.replace(/&/g, "&amp;").replace(/</g, "&lt;");
  // whole in any font, since a picture can't load the app's own
  const fontSize = Math.min(22, Math.floor(270 / name.length));
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 60" width="480" height="120"><circle cx="20" cy="30" r="13" fill="#${tintOf(name)}"/><path d="M14 30l4.5 4.5L27 26" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/><text x="42" y="31" font-family="Titillium Web, Helvetica, Arial, sans-serif" font-weight="700" font-size="${fontSize}" fill="#${tintOf(name)}" dominant-baseline="middle">${label}</text></svg>`;
};

const crcTable = Uint32Array.from({ length: 256 }, (_, index) => {
  let value = index;
  for (let bit = 0; bit < 8; bit++) {
    value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1;
  }
  return value;
});

const chunk = (type: string, data: Buffer) => {
  const body = Buffer.concat([Buffer.from(type, "latin1"), data]);
  let crc = 0xffffffff;
  for (const byte of body) {
    crc = (crcTable[(crc ^ byte) & 0xff] ?? 0) ^ (crc >>> 8);
  }
  const length = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  const check = Buffer.alloc(4);
  check.writeUInt32BE((crc ^ 0xffffffff) >>> 0);
  return Buffer.concat([length, body, check]);
};

/** whether the colonnade covers a point, in a tile of 96 by 96 */
const inColonnade = (x: number, y: number) => {
  const roof = y >= 24 && y < 40 && Math.abs(x - 48) < (y - 24) * 1.9;
  const columns = y >= 43 && y < 64 && x >= 26 && x < 70 && (x - 26) % 13 < 5;
  const base = y >= 66 && y < 72 && x >= 20 && x < 76;
  return roof || columns || base;
};

export const pngTile = (name: string): Uint8Array<ArrayBuffer> => {
  const size = 96;
  const tint = Buffer.from(tintOf(name), "hex");
  const rows = Buffer.alloc(size * (1 + size * 3));
  for (let y = 0; y < size; y++) {
    for (let x = 0; x < size; x++) {
      const at = y * (1 + size * 3) + 1 + x * 3;
      for (let channel = 0; channel < 3; channel++) {
        rows[at + channel] = inColonnade(x, y) ? 255 : (tint[channel] ?? 0);
      }
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  header.set([8, 2, 0, 0, 0], 8);
  return new Uint8Array(
    Buffer.concat([
      Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
      chunk("IHDR", header),
      chunk("IDAT", deflateSync(rows)),
      chunk("IEND", Buffer.alloc(0))
    ])
  );
};
