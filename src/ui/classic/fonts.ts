import type { TextStyle } from "react-native";
import { makeFontStyleObject as makeNewFontStyle, type ZelvoFontFamily } from "@/design/fonts";

export const fontWeights = ["Light", "Regular", "Semibold", "Bold"] as const;
export type FontWeight = (typeof fontWeights)[number];

/** The second monospaced font has no files of its own: the first one draws it. */
const drawnFonts = {
  TitilliumSansPro: "TitilliumSansPro",
  RobotoMono: "DMMono",
  ReadexPro: "ReadexPro",
  DMMono: "DMMono"
} as const satisfies Record<string, ZelvoFontFamily>;
export type Font = keyof typeof drawnFonts;

/** Unlike the design system's, it keeps Android's own space above and below a text. */
export const makeFontStyleObject = (
  weight?: FontWeight,
  isItalic = false,
  font: Font = "TitilliumSansPro"
): TextStyle => {
  const { includeFontPadding: _, ...style } = makeNewFontStyle(weight, isItalic, drawnFonts[font]);
  return style;
};
