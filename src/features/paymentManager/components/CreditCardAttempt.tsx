/** One card that the citizen tried to add: which, when, and whether it worked. */
import { ZelvoColors } from "@/design/colors";
import type { CardInsertionAttempt } from "@/features/paymentManager/store/cardInsertion";
import { FOUR_UNICODE_CIRCLES } from "@/features/paymentManager/store/paymentMethods";
import { getDateAndTime } from "@/features/paymentManager/texts";
import { I18n } from "@/i18n/engine";
import { StatusLine } from "./StatusLine";

export const getPanDescription = ({
  blurredPan,
  expireMonth,
  expireYear
}: CardInsertionAttempt): string =>
  `${FOUR_UNICODE_CIRCLES} ${blurredPan}\n${I18n.t("cardComponent.validUntil").toLowerCase()} ${expireMonth}/${expireYear}`;

export const getAttemptTime = ({ startDate }: CardInsertionAttempt): string =>
  getDateAndTime(new Date(startDate), true);

export const AttemptResult = ({ attempt }: { attempt: CardInsertionAttempt }) => (
  <StatusLine
    color={ZelvoColors[attempt.onboardingComplete ? "greenLight" : "red"]}
    text={I18n.t(
      `wallet.creditCard.onboardingAttempts.${attempt.onboardingComplete ? "success" : "failure"}`
    )}
  />
);
