import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";
import { PageTitle } from "@/ui/PageTitle";

/** Without the card's data there is no login. */
export const CieAuthorizeDataUsageScreen = () => {
  const { goBack } = useZelvoNavigation();
  const [isLoadingCompleted, setIsLoadingCompleted] = useState(false);
  useHeaderSecondLevel({ title: "" });
  return (
    <View style={ZelvoStyles.flex}>
      <ScrollView contentContainerStyle={styles.content}>
        <PageTitle>{I18n.t("authentication.cie.noDataTitle")}</PageTitle>
        <VSpacer size={16} />
        <LegacyMarkdown onLoadEnd={() => setIsLoadingCompleted(true)}>
          {I18n.t("authentication.cie.authToSendData")}
        </LegacyMarkdown>
      </ScrollView>
      {isLoadingCompleted && (
        <FooterWithButtons
          type="TwoButtonsInlineThird"
          primary={{
            type: "Outline",
            buttonProps: { label: I18n.t("global.buttons.cancel"), onPress: goBack }
          }}
          secondary={{
            type: "Solid",
            buttonProps: {
              label: I18n.t("global.buttons.retry"),
              onPress: () => alert.show(I18n.t("global.notImplemented"))
            }
          }}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault }
});
