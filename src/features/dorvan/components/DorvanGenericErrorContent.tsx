import { useNavigation } from "@react-navigation/native";
import { I18n } from "@/i18n/engine";
import { isRoomFailure } from "@/platform/room";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** What a screen needs to show isn't there. */
export const DorvanGenericErrorContent = ({ error }: { error?: unknown }) => {
  const navigation = useNavigation();
  const [title, subtitle] = isRoomFailure(error)
    ? [I18n.t("global.noRoom.title"), I18n.t("global.noRoom.body")]
    : [I18n.t("features.dorvan.generic.error.title"), I18n.t("features.dorvan.generic.error.body")];
  return (
    <OperationResultScreenContent
      pictogram="fatalError"
      title={title}
      subtitle={subtitle}
      action={{ label: I18n.t("global.buttons.back"), onPress: () => navigation.goBack() }}
    />
  );
};
