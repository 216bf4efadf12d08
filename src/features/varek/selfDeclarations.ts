/** What a citizen declares when they join an initiative. */
import {
  type Consent,
  type InitiativeDataDTO,
  type RequiredCriteriaDTO,
  SelfDeclarationBoolDTO,
  SelfDeclarationMultiDTO
} from "./api/onboarding";

export type SelfDeclarationMultiAnswer = Extract<
  Consent["selfDeclarationList"][number],
  { readonly _type: "multi" }
>;

export interface Declared {
  /** none where nothing is required */
  readonly requiredCriteria?: RequiredCriteriaDTO;
  /** by code: where each switch stands */
  readonly selfDeclarationsBoolAnswers: Readonly<Record<string, boolean>>;
  /** by the question's place among the multiple-choice ones */
  readonly selfDeclarationsMultiAnwsers: Readonly<Record<number, SelfDeclarationMultiAnswer>>;
}

type OfCriteria = Pick<Declared, "requiredCriteria">;

export const getBooleanSelfDeclarationListFromContext = ({ requiredCriteria }: OfCriteria) =>
  requiredCriteria?.selfDeclarationList.filter(SelfDeclarationBoolDTO.is) ?? [];
export const getMultiSelfDeclarationListFromContext = ({ requiredCriteria }: OfCriteria) =>
  requiredCriteria?.selfDeclarationList.filter(SelfDeclarationMultiDTO.is) ?? [];

export const isAllDeclared = (declared: Declared) =>
  getBooleanSelfDeclarationListFromContext(declared).every(
    ({ code }) => declared.selfDeclarationsBoolAnswers[code]
  );

/** Nothing without all that it takes. */
export const consentOf = (
  declared: Declared & { readonly initiative?: InitiativeDataDTO }
): Consent | undefined => {
  const answers = getMultiSelfDeclarationListFromContext(declared).map(
    (_, page) => declared.selfDeclarationsMultiAnwsers[page]
  );
  return declared.initiative &&
    declared.requiredCriteria &&
    isAllDeclared(declared) &&
    answers.every(answer => answer !== undefined)
    ? {
        initiativeId: declared.initiative.initiativeId,
        ombrinAccept: true,
        selfDeclarationList: [
          ...getBooleanSelfDeclarationListFromContext(declared).map(({ _type, code }) => ({
            _type,
            code,
            accepted: true as const
          })),
          ...answers
        ]
      }
    : undefined;
};
