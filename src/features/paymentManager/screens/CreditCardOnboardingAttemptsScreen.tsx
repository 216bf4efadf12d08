import { ROUTES } from "@/app/store/routes";
import { VSpacer } from "@/design/Spacers";
import { CreditCardAttemptsList } from "@/features/paymentManager/components/CreditCardAttemptsList";
import { EdgeBorderComponent } from "@/features/paymentManager/components/contentFrames";
import { withValidatedTallixVersion } from "@/features/paymentManager/components/withValidatedTallixVersion";
import { creditCardAttemptsSelector } from "@/features/paymentManager/store/cardInsertion";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H3 } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";

const Nothing = () => (
  <>
    <VSpacer size={16} />
    <H3>{I18n.t("wallet.creditCard.onboardingAttempts.emptyTitle")}</H3>
    <VSpacer size={8} />
    <Body>{I18n.t("wallet.creditCard.onboardingAttempts.emptyBody")}</Body>
    <EdgeBorderComponent />
  </>
);

/** The last cards that the citizen tried to add. */
export const CreditCardOnboardingAttemptsScreen = withValidatedTallixVersion(() => {
  const { navigate } = useZelvoNavigation();
  return (
    <BaseScreenComponent goBack headerTitle={I18n.t("wallet.creditCard.onboardingAttempts.title")}>
      <CreditCardAttemptsList
        title={I18n.t("wallet.creditCard.onboardingAttempts.lastAttemptsTitle")}
        creditCardAttempts={useZelvoSelector(creditCardAttemptsSelector)}
        ListEmptyComponent={<Nothing />}
        onAttemptPress={attempt =>
          navigate(ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPT_DETAIL, { attempt })
        }
      />
    </BaseScreenComponent>
  );
});
