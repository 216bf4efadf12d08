import { fimsHistoryGet } from "@/features/fims/store/fimsActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const FimsHistoryKoScreen = () => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  return (
    <OperationResultScreenContent
      isHeaderVisible
      pictogram="umbrellaNew"
      title={I18n.t("FIMS.history.errorStates.ko.title")}
      subtitle={I18n.t("FIMS.history.errorStates.ko.body")}
      action={{
        label: I18n.t("global.buttons.retry"),
        onPress: () => dispatch(fimsHistoryGet.request({ shouldReloadFromScratch: true }))
      }}
      secondaryAction={{
        label: I18n.t("global.buttons.back"),
        onPress: () => navigation.goBack()
      }}
    />
  );
};
