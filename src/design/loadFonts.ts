import { fonts } from "@/platform/fonts";
import { os } from "@/platform/os";
import type { FontFace } from "@/platform/types";
import { fontFiles } from "./fontFiles";
import {
  fontWeights,
  makeFontFamilyName,
  type ZelvoFontFamily,
  type ZelvoFontWeight
} from "./fonts";

const families = Object.keys(fontFiles) as ReadonlyArray<ZelvoFontFamily>;
const weights: ReadonlyArray<ZelvoFontWeight> = ["Regular", "Semibold", "Bold", "Medium", "Light"];

/** Every cut under the name by which the styles ask for it. */
export const loadFonts = (): Promise<void> =>
  fonts.load(
    families.flatMap(family =>
      weights.flatMap(weight =>
        fontFiles[family][weight].map((file, index): FontFace => {
          const isItalic = index === 1;
          const name = makeFontFamilyName(family, weight, isItalic);
          return os.isAndroid
            ? { family: name, file }
            : { family: name, file, weight: fontWeights[weight], isItalic };
        })
      )
    )
  );
