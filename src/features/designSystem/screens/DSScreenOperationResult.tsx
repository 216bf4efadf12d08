/*
 * Fills the operation result content with sample texts and two buttons. Both buttons go back, so
 * "retry" repeats nothing here. The middle part of the subtitle carries its own leading and
 * trailing space to keep it apart from the translated parts.
 */
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const DSScreenOperationResult = () => {
  const { goBack } = useZelvoNavigation();
  return (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title="C’è un problema temporaneo, riprova."
      subtitle={[
        { text: I18n.t("email.cduScreens.emailAlreadyTaken.subtitleStart") },
        { text: " maria.rossi@example.com ", weight: "Semibold" },
        { text: I18n.t("email.cduScreens.emailAlreadyTaken.subtitleEnd") }
      ]}
      action={{ label: I18n.t("global.buttons.close"), onPress: goBack }}
      secondaryAction={{ label: I18n.t("global.buttons.retry"), onPress: goBack }}
    />
  );
};
