import { I18n } from "@/i18n/engine";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { navigateBack } from "./service/actions";

/** Something went wrong, or a link led nowhere. */
export const WorkunitGenericFailure = () => (
  <OperationResultScreenContent
    testID="WorkunitGenericFailure"
    pictogram="fatalError"
    title={I18n.t("global.jserror.title")}
    action={{
      label: I18n.t("global.buttons.close"),
      accessibilityLabel: I18n.t("global.buttons.close"),
      onPress: navigateBack
    }}
  />
);
