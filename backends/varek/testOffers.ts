/** Initiatives for developers: each begins anew whenever a citizen opens it, and ends as its name says. */
import type { OnboardingStatusEnum } from "@/features/varek/api/onboarding";
import { institutions } from "../data/services";
import type { Criteria, Offer } from "./joining";
import type { RefusalCode } from "./refusals";

export interface TestedEnd {
  /** where the citizen stands before */
  status?: OnboardingStatusEnum;
  /** of the terms */
  refusal?: RefusalCode;
}

export const testOffers = ({
  ombrinCriteria,
  selfDeclarationList
}: Criteria): ReadonlyArray<Offer> => {
  const all = { ombrinCriteria, selfDeclarationList };
  const none: Criteria = { ombrinCriteria: [], selfDeclarationList: [] };
  const ends: ReadonlyArray<readonly [name: string, end: TestedEnd, criteria?: Criteria]> = [
    ["Flusso completo", {}],
    ["Iniziativa con invito", { status: "INVITED" }],
    ["Senza prerequisiti", {}, none],
    ["Solo Ombrin", {}, { ...none, ombrinCriteria }],
    ["Solo autodichiarazioni", {}, { ...none, selfDeclarationList }],
    ["KO - Generico", { status: "ONBOARDING_KO" }],
    ["KO - Iniziativa non iniziata", { refusal: "ONBOARDING_INITIATIVE_NOT_STARTED" }],
    ["KO - Iniziativa conclusa", { refusal: "ONBOARDING_INITIATIVE_ENDED" }],
    ["KO - Budget terminato", { refusal: "ONBOARDING_BUDGET_EXHAUSTED" }],
    ["KO - Requisiti non soddisfatti", { refusal: "ONBOARDING_UNSATISFIED_REQUIREMENTS" }],
    ["KO - Non in whitelist", { refusal: "ONBOARDING_USER_NOT_IN_WHITELIST" }],
    ["KO - In valutazione", { status: "ON_EVALUATION" }],
    ["KO - Non ammissibile", { status: "ELIGIBLE_KO" }],
    ["KO - Utente già ammesso", { status: "ONBOARDING_OK" }],
    ["KO - Recesso", { status: "UNSUBSCRIBED" }]
  ];
  return ends.map(([name, end, criteria = all], index) => {
    const serviceId = `TESTSRV${String(index + 1).padStart(2, "0")}`;
    return {
      id: serviceId.toLowerCase(),
      name,
      institution: institutions.valsole,
      serviceId,
      rewardType: "REFUND",
      budget: 10_000,
      percentage: 100,
      daysLeft: 30,
      description: `Un'iniziativa di prova: **${name}**.`,
      criteria,
      end
    };
  });
};
