import type { TextStyle } from "react-native";
import { os } from "@/platform/os";

/** Android knows a family by the name that we give it, an iPhone by the one inside the font's files. */
const families = {
  TitilliumSansPro: { android: "TitilliumSansPro", ios: "Titillium Web" },
  ReadexPro: { android: "ReadexPro", ios: "Readex Pro" },
  DMMono: { android: "DMMono", ios: "DM Mono" }
} as const;
export type ZelvoFontFamily = keyof typeof families;

export const fontWeights = {
  Light: "300",
  Regular: "400",
  Medium: "500",
  Semibold: "600",
  Bold: "700"
} as const;
export type ZelvoFontWeight = keyof typeof fontWeights;

export const FontStyle = { normal: "normal", italic: "italic" } as const;

/** Android has one name for each cut, the others one for the family. */
export const makeFontFamilyName = (
  font: ZelvoFontFamily,
  weight: ZelvoFontWeight = "Regular",
  isItalic = false
): string =>
  os.isAndroid
    ? `${families[font].android}-${weight}${isItalic ? "Italic" : ""}`
    : families[font].ios;

export const makeFontStyleObject = (
  weight?: ZelvoFontWeight,
  isItalic = false,
  font: ZelvoFontFamily = "TitilliumSansPro"
): TextStyle => ({
  fontFamily: makeFontFamilyName(font, weight, isItalic),
  ...(os.isAndroid
    ? { includeFontPadding: false }
    : {
        ...(weight && { fontWeight: fontWeights[weight] }),
        fontStyle: isItalic ? FontStyle.italic : FontStyle.normal
      })
});
