/*
 * Supplies one German text as a nested object that is checked against the type of the Italian one;
 * both imports are type-only and vanish at run time.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { varek as italian } from "@/i18n/texts/it/varek";

/**
 * The nesting is the lookup path, starting at varek and ending at formerCode, so renaming a level
 * here moves the text away from its key.
 */
export const varek: PartlyTranslated<typeof italian> = {
  varek: {
    initiative: {
      discountDetails: {
        VarekCode: {
          failureScreen: {
            formerCode:
              "Dein alter Code funktioniert vielleicht nicht mehr. Versuch es noch einmal, um einen neuen zu bekommen."
          }
        }
      }
    }
  }
};
