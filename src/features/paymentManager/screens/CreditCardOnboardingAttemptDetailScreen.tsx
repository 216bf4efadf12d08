import { ROUTES } from "@/app/store/routes";
import { ButtonOutline } from "@/design/Button";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import {
  AttemptResult,
  getAttemptTime,
  getPanDescription
} from "@/features/paymentManager/components/CreditCardAttempt";
import { SlidedContentComponent } from "@/features/paymentManager/components/contentFrames";
import { DetailRow } from "@/features/paymentManager/components/DetailRow";
import type { CardInsertionAttempt } from "@/features/paymentManager/store/cardInsertion";
import {
  getPaymentOutcomeCodeDescription,
  OutcomeCodesPrintable
} from "@/features/paymentManager/store/outcomeCodes";
import {
  addTicketCustomField,
  appendLog,
  resetCustomFields
} from "@/features/support/assistanceData";
import {
  zendeskSelectedCategory,
  zendeskSupportStart
} from "@/features/support/store/assistanceToolsActions";
import { canShowHelpSelector } from "@/features/support/store/help";
import { zendeskCategoryId, zendeskPaymentMethodCategory } from "@/features/support/ticketFields";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H2, H5 } from "@/ui/classic/Text";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

const Failure = ({ attempt }: { attempt: CardInsertionAttempt }) => {
  const { failureReason, outcomeCode, onboardingComplete } = attempt;
  const reason =
    failureReason?.kind === "GENERIC_ERROR" ? failureReason.reason : failureReason?.kind;
  const outcome =
    outcomeCode !== undefined && !onboardingComplete
      ? getPaymentOutcomeCodeDescription(outcomeCode, OutcomeCodesPrintable())
      : undefined;
  return [reason, outcome].map(text => text && <Body key={text}>{text}</Body>);
};

const useAttemptSupportRequest = () => {
  const dispatch = useZelvoDispatch();
  return ({ hashedPan: _, ...attempt }: CardInsertionAttempt) => {
    resetCustomFields();
    addTicketCustomField(zendeskCategoryId, zendeskPaymentMethodCategory.value);
    appendLog(JSON.stringify(attempt));
    dispatch(
      zendeskSupportStart({
        startingRoute: "n/a",
        assistanceForPayment: false,
        assistanceForCard: true,
        assistanceForKesto: false
      })
    );
    dispatch(zendeskSelectedCategory(zendeskPaymentMethodCategory));
  };
};

export const CreditCardOnboardingAttemptDetailScreen = () => {
  const { attempt } = useScreenParams(ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPT_DETAIL);
  // the build and the remote settings decide whether the app offers help
  const hasHelp = useZelvoSelector(canShowHelpSelector);
  const askSupport = useAttemptSupportRequest();
  return (
    <BaseScreenComponent
      dark
      goBack
      titleColor="white"
      headerTitle={I18n.t("wallet.creditCard.onboardingAttempts.title")}
    >
      <SlidedContentComponent hasFlatBottom>
        <H2 role="heading">{I18n.t("wallet.creditCard.onboardingAttempts.detailTitle")}</H2>
        <VSpacer size={16} />
        <Divider />
        <VSpacer size={16} />
        <AttemptResult attempt={attempt} />
        <VSpacer size={8} />
        <Body>{getPanDescription(attempt)}</Body>
        <VSpacer size={8} />
        <Failure attempt={attempt} />
        <VSpacer size={16} />
        <DetailRow
          label={I18n.t("payment.details.info.outcomeCode")}
          value={attempt.outcomeCode ?? "-"}
        />
        <DetailRow
          label={I18n.t("wallet.creditCard.onboardingAttempts.dateTime")}
          value={getAttemptTime(attempt)}
        />
        <VSpacer size={16} />
        <Divider />
        {hasHelp && (
          <>
            <VSpacer size={16} />
            <H5 weight="Regular">{I18n.t("wallet.creditCard.onboardingAttempts.help")}</H5>
            <VSpacer size={16} />
            <ButtonOutline
              fullWidth
              icon="chat"
              label={I18n.t("payment.details.info.buttons.help")}
              onPress={() => askSupport(attempt)}
            />
          </>
        )}
      </SlidedContentComponent>
    </BaseScreenComponent>
  );
};
