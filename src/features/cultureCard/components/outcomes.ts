/** What the citizen reads of a request that was answered. */
import type { BlockButtonsProps } from "@/design/BlockButtons";
import type { ZelvoPictogram } from "@/design/Pictogram";
import {
  type CdcEnrollResult,
  type CdcRequestOutcome,
  RequestOutcomeEnum
} from "@/features/cultureCard/store/cdcActions";
import { I18n } from "@/i18n/engine";

interface Outcome {
  readonly picture: ZelvoPictogram;
  readonly title: string;
  readonly body: string;
  readonly button: string;
  readonly buttonType: BlockButtonsProps["primary"]["type"];
}

const BODY = "bonus.cdc.bonusRequest.bonusRequested.partiallySuccess.body";

const sentences: Readonly<Record<CdcRequestOutcome["outcome"], (years: string) => string>> = {
  OK: successfulYears => I18n.t(`${BODY}.success`, { successfulYears }),
  INIZIATIVA_TERMINATA: failedYears => I18n.t(`${BODY}.fail.initiativeFinished`, { failedYears }),
  CIT_REGISTRATO: failedYears => I18n.t(`${BODY}.fail.alreadyRegistered`, { failedYears }),
  ANNO_NON_AMMISSIBILE: failedYears => I18n.t(`${BODY}.fail.notEligible`, { failedYears }),
  RESIDENCE_ABROAD: failedYears => I18n.t(`${BODY}.fail.residenceAbroad`, { failedYears }),
  NOT_TAKEN: years => `${genericError().title}: ${years}. ${genericError().body}`
};
const order = [
  RequestOutcomeEnum.OK,
  RequestOutcomeEnum.INIZIATIVA_TERMINATA,
  RequestOutcomeEnum.CIT_REGISTRATO,
  RequestOutcomeEnum.ANNO_NON_AMMISSIBILE,
  RequestOutcomeEnum.RESIDENCE_ABROAD,
  RequestOutcomeEnum.NOT_TAKEN
];

/** One sentence for all years that ended alike. */
export const partialSuccessBody = (outcomes: ReadonlyArray<CdcRequestOutcome>): string =>
  order
    .flatMap(outcome => {
      const years = outcomes.filter(item => item.outcome === outcome).map(({ year }) => year);
      const conjunction = I18n.t("bonus.cdc.bonusRequest.misc.conjunction");
      return years.length > 0 ? `${sentences[outcome](years.join(conjunction))} ` : [];
    })
    .join("");

const closed = () => ({ button: I18n.t("global.buttons.close"), buttonType: "Outline" }) as const;

export const genericError = (): Outcome => ({
  ...closed(),
  picture: "fatalError",
  title: I18n.t("bonus.cdc.bonusRequest.bonusRequested.ko.genericError.title"),
  body: I18n.t("bonus.cdc.bonusRequest.bonusRequested.ko.genericError.body")
});

export const outcomeOf = (result: CdcEnrollResult): Outcome => {
  switch (result.kind) {
    case "success":
      return {
        picture: "completed",
        title: I18n.t("bonus.cdc.bonusRequest.bonusRequested.requestCompleted.title"),
        body: I18n.t("bonus.cdc.bonusRequest.bonusRequested.requestCompleted.body"),
        button: I18n.t("bonus.cdc.bonusRequest.bonusRequested.requestCompleted.cta"),
        buttonType: "Solid"
      };
    case "partialSuccess":
      return {
        picture: "attention",
        title: I18n.t("bonus.cdc.bonusRequest.bonusRequested.partiallySuccess.title"),
        body: partialSuccessBody(result.value),
        button: I18n.t("bonus.cdc.bonusRequest.bonusRequested.requestCompleted.cta"),
        buttonType: "Outline"
      };
    case "requirementsError":
      return {
        ...closed(),
        picture: "accessDenied",
        title: I18n.t("bonus.cdc.bonusRequest.bonusRequested.ko.requirementsError.title"),
        body: I18n.t("bonus.cdc.bonusRequest.bonusRequested.ko.requirementsError.body")
      };
    case "wrongFormat":
      return {
        ...closed(),
        picture: "fatalError",
        title: I18n.t("bonus.cdc.bonusRequest.bonusRequested.ko.wrongFormat.title"),
        body: I18n.t("bonus.cdc.bonusRequest.bonusRequested.ko.wrongFormat.body")
      };
    default:
      return genericError();
  }
};
