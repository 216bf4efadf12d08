import { I18n } from "@/i18n/engine";
import { openAppStoreUrl } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** The installed app is too old. */
export const FimsUpdateAppAlert = () => {
  const navigation = useZelvoNavigation();
  useHeaderSecondLevel({ title: "", canGoBack: false, supportRequest: true });
  return (
    <OperationResultScreenContent
      isHeaderVisible
      pictogram="updateOS"
      title={I18n.t("FIMS.updateApp.header")}
      subtitle={I18n.t("FIMS.updateApp.body")}
      action={{ label: I18n.t("btnUpdateApp"), onPress: () => openAppStoreUrl() }}
      secondaryAction={{
        label: I18n.t("global.buttons.close"),
        onPress: () => navigation.goBack()
      }}
    />
  );
};
