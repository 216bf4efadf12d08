/*
 * Fills the screen with an error that offers the way back as its main action and a retry as the
 * second. It keeps no state: the caller decides when it shows, and has to replace it once a retry
 * begins or succeeds.
 */
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const InstitutionServicesFailure = ({ onRetry }: { onRetry: () => void }) => {
  const navigation = useZelvoNavigation();
  return (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={I18n.t("services.institution.failure.title")}
      subtitle={I18n.t("services.institution.failure.subtitle")}
      action={{
        label: I18n.t("services.institution.failure.back"),
        onPress: () => navigation.goBack()
      }}
      secondaryAction={{
        label: I18n.t("services.institution.failure.retry"),
        onPress: onRetry
      }}
    />
  );
};
