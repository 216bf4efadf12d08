import { useNavigation } from "@react-navigation/native";
import { I18n } from "@/i18n/engine";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** What a screen needs to show isn't there. */
export const DorvanGenericErrorContent = () => {
  const navigation = useNavigation();
  return (
    <OperationResultScreenContent
      pictogram="fatalError"
      title={I18n.t("features.dorvan.generic.error.title")}
      subtitle={I18n.t("features.dorvan.generic.error.body")}
      action={{ label: I18n.t("global.buttons.back"), onPress: () => navigation.goBack() }}
    />
  );
};
