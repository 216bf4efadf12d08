import { ScrollView, StyleSheet } from "react-native";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { VSpacer } from "@/design/Spacers";
import { useCodeGeneration } from "@/features/varek/hooks/useCodeGeneration";
import { useVarekInfoCieBottomSheet } from "@/features/varek/hooks/useVarekInfoCieBottomSheet";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { TopScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H2, Link } from "@/ui/classic/Text";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

const texts = "varek.code.renew";

export const VarekCodeRenewScreen = () => {
  const { present, bottomSheet } = useVarekInfoCieBottomSheet();
  const generate = useCodeGeneration({ isOnboarding: false });
  useBackGesture(false);
  const ask = () =>
    alert.show(I18n.t(`${texts}.alert.title`), I18n.t(`${texts}.alert.body`), [
      { text: I18n.t("global.buttons.continue"), style: "destructive", onPress: generate },
      { text: I18n.t("global.buttons.cancel"), style: "cancel" }
    ]);
  return (
    <TopScreenComponent goBack contextualHelp={emptyContextualHelp}>
      <ScrollView style={ZelvoStyles.flex} contentContainerStyle={styles.content}>
        <H2 role="heading">{I18n.t(`${texts}.screen.header`)}</H2>
        <VSpacer size={16} />
        <Body>{I18n.t(`${texts}.screen.body`)}</Body>
        <VSpacer size={8} />
        <Link onPress={present}>{I18n.t(`${texts}.screen.link`)}</Link>
        <VSpacer size={24} />
        <ListItemAction
          variant="danger"
          icon="change"
          label={I18n.t(`${texts}.screen.generateCTA`)}
          onPress={ask}
        />
      </ScrollView>
      {bottomSheet}
    </TopScreenComponent>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault }
});
