import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** In the place of all that a page shows, below its header. */
export const NotLoadedPage = ({ onRetry }: { onRetry: () => void }) => {
  const navigation = useZelvoNavigation();
  return (
    <OperationResultScreenContent
      isHeaderVisible
      pictogram="umbrellaNew"
      title={I18n.t("global.notLoaded")}
      action={{ label: I18n.t("global.buttons.retry"), onPress: onRetry }}
      secondaryAction={{ label: I18n.t("global.buttons.back"), onPress: navigation.goBack }}
    />
  );
};
