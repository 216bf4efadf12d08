import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const PaymentsMethodDetailsErrorContent = ({ onRetry }: { onRetry: () => void }) => {
  const { goBack } = useZelvoNavigation();
  useHeaderSecondLevel({ title: "" });
  return (
    <OperationResultScreenContent
      isHeaderVisible
      pictogram="umbrellaNew"
      title={I18n.t("wallet.methodDetails.error.title")}
      subtitle={I18n.t("wallet.methodDetails.error.subtitle")}
      action={{ label: I18n.t("wallet.methodDetails.error.primaryButton"), onPress: goBack }}
      secondaryAction={{
        label: I18n.t("wallet.methodDetails.error.secondaryButton"),
        onPress: onRetry
      }}
    />
  );
};
