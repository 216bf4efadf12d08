import { zendeskSupportCancel } from "@/features/support/store/assistanceToolsActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const RequestZandeskTokenErrorScreen = () => {
  const dispatch = useZelvoDispatch();
  return (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={I18n.t("support.errorGetZendeskToken.title")}
      subtitle={I18n.t("support.errorGetZendeskToken.subtitle")}
      action={{
        label: I18n.t("global.buttons.close"),
        onPress: () => dispatch(zendeskSupportCancel())
      }}
    />
  );
};
