/** Public bodies whose logos the pages show. */
import { getLogoForInstitution, type ImageUri } from "@/features/services/api/logos";

interface SampleBody {
  readonly name: string;
  /**
   * Text, not a number: a leading zero, as in "01199250158", would otherwise be lost.
   */
  readonly fiscalCode: string;
}

/**
 * Checked against SampleBody yet kept as a tuple of literals, so the compiler knows which
 * positions exist.
 */
export const sampleBodies = [
  { name: "Comune di Milano", fiscalCode: "01199250158" },
  { name: "Comune di Sotto il Monte Giovanni XXIII", fiscalCode: "82003830161" },
  { name: "Comune di Controguerra", fiscalCode: "82001760675" },
  { name: "INPS", fiscalCode: "80078750587" },
  { name: "e-distribuzione", fiscalCode: "05779711000" },
  { name: "Agenzia della Difesa", fiscalCode: "97254170588" },
  { name: "Ministero dell'Interno", fiscalCode: "80215430580" }
] as const satisfies ReadonlyArray<SampleBody>;

/** Gives the sample bonuses. */
export const cultureMinistry: SampleBody = {
  name: "Ministero della Cultura",
  fiscalCode: "97904380587"
};

/**
 * The lookup yields a list of images, and the first one is taken.
 */
export const logoOfBody = ({ fiscalCode }: SampleBody): ImageUri =>
  getLogoForInstitution(fiscalCode)[0];
