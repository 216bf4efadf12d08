/** What stands on a body's emblem, as its name tells. Phosphor's drawings, on fields of 256 × 256. */
import { readFileSync } from "node:fs";

/** The first word that a name holds decides: what a body does, then what its place is like. */
const drawings: ReadonlyArray<readonly [word: string, drawing: string]> = [
  ["sanit", "heartbeat"],
  ["salute", "heartbeat"],
  ["soccorso", "siren"],
  ["tribut", "coins"],
  ["previdenza", "umbrella"],
  ["notifiche", "seal-check"],
  ["veicoli", "steering-wheel"],
  ["giovan", "hand-waving"],
  ["scuola", "graduation-cap"],
  ["comprensivo", "graduation-cap"],
  ["territorio", "map-trifold"],
  ["acquisti", "shopping-cart"],
  ["brevetti", "lightbulb"],
  ["trasporti", "train"],
  ["biblioteca", "books"],
  ["per la casa", "house-line"],
  ["donazioni", "hand-heart"],
  ["turismo", "suitcase-rolling"],
  ["artigianato", "hammer"],
  ["consumatori", "scales"],
  ["ambiente", "leaf"],
  ["sport", "trophy"],
  ["beni comuni", "tree"],
  ["lavoro", "briefcase"],
  ["clima", "cloud-sun"],
  ["animali", "paw-print"],
  ["volontar", "hands-clapping"],
  ["offerte", "seal-percent"],
  ["firma", "pen-nib"],
  ["documenti", "identification-card"],
  ["cultura", "mask-happy"],
  ["acqu", "drop"],
  ["carta", "credit-card"],
  ["addebito", "bank"],
  ["borsellino", "wallet"],
  ["bonifico", "lightning"],
  ["assegno", "pen-nib"],
  ["orologio", "watch"],

  ["valsole", "sun-horizon"],
  ["lago", "waves"],
  ["isola", "island"],
  ["fiorito", "flower"],
  ["quercia", "acorn"],
  ["verde", "leaf"],
  ["vento", "wind"],
  ["freddo", "snowflake"],
  ["sereno", "sun"],
  ["santo", "church"],
  ["pieve", "church"],
  ["castel", "castle-turret"],
  ["rocca", "castle-turret"],
  ["torre", "lighthouse"],
  ["ponte", "bridge"],
  ["monte", "mountains"],
  ["colle", "tree-evergreen"],
  ["poggio", "tree"],
  ["sasso", "diamond"],
  ["valle", "bird"],
  ["vallo", "bird"],
  ["fonte", "drop"],
  ["campo", "grains"],
  ["pian", "plant"],
  ["villa", "barn"],
  ["borgo", "farm"]
];

export const drawingFor = (name: string) => {
  const text = name.toLowerCase();
  return drawings.find(([word]) => text.includes(word))?.[1] ?? "bank";
};

const outlines = new Map<string, string>();

/** The outline to fill. */
export const outlineOf = (drawing: string) => {
  const known = outlines.get(drawing);
  if (known !== undefined) {
    return known;
  }
  const file = require.resolve(`@phosphor-icons/core/assets/fill/${drawing}-fill.svg`);
  const [, outline = ""] = / d="([^"]+)"/.exec(readFileSync(file, "utf8")) ?? [];
  outlines.set(drawing, outline);
  return outline;
};
