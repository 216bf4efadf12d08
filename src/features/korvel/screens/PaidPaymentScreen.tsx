import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** A notice of a cancelled notification that was paid before. */
export const PaidPaymentScreen = () => {
  const navigation = useZelvoNavigation();
  useHeaderSecondLevel({ title: "", supportRequest: true, contextualHelp: emptyContextualHelp });
  return (
    <OperationResultScreenContent
      isHeaderVisible
      pictogram="moneyCheck"
      title={I18n.t("wallet.payment.failure.PAYMENT_DUPLICATED.title")}
      action={{ label: I18n.t("global.buttons.close"), onPress: () => navigation.goBack() }}
    />
  );
};
