import { useCompletion } from "@/features/support/requestHooks";
import { I18n } from "@/i18n/engine";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** The support desk is out of order. */
export const ZendeskPanicMode = () => {
  const complete = useCompletion();
  return (
    <OperationResultScreenContent
      pictogram="fatalError"
      title={I18n.t("support.panicMode.title")}
      subtitle={I18n.t("support.panicMode.body")}
      action={{ label: I18n.t("global.buttons.close"), onPress: () => complete() }}
    />
  );
};
