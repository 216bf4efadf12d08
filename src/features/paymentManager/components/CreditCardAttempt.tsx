/** One card that the citizen tried to add: which, when, and whether it worked. */
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { HSpacer } from "@/design/Spacers";
import type { CardInsertionAttempt } from "@/features/paymentManager/store/cardInsertion";
import { FOUR_UNICODE_CIRCLES } from "@/features/paymentManager/store/paymentMethods";
import { formatDateAsLocal } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { BadgeComponent } from "@/ui/classic/badges";
import { H5 } from "@/ui/classic/Text";

export const getPanDescription = ({
  blurredPan,
  expireMonth,
  expireYear
}: CardInsertionAttempt): string =>
  `${FOUR_UNICODE_CIRCLES} ${blurredPan}\n${I18n.t("cardComponent.validUntil").toLowerCase()} ${expireMonth}/${expireYear}`;

export const getAttemptTime = ({ startDate }: CardInsertionAttempt): string => {
  const date = new Date(startDate);
  return `${formatDateAsLocal(date, true, true)} - ${date.toLocaleTimeString()}`;
};

export const AttemptResult = ({ attempt }: { attempt: CardInsertionAttempt }) => (
  <View style={styles.result}>
    <BadgeComponent color={ZelvoColors[attempt.onboardingComplete ? "greenLight" : "red"]} />
    <HSpacer size={8} />
    <H5>
      {I18n.t(
        `wallet.creditCard.onboardingAttempts.${attempt.onboardingComplete ? "success" : "failure"}`
      )}
    </H5>
  </View>
);

const styles = StyleSheet.create({ result: { flexDirection: "row", alignItems: "center" } });
