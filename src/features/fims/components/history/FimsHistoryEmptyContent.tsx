import { ScrollView, StyleSheet, View } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { FimsHistoryHeaderComponent } from "./FimsHistoryHeaderComponent";

export const FimsHistoryEmptyContent = () => (
  <ScrollView contentContainerStyle={styles.content}>
    <FimsHistoryHeaderComponent />
    <View style={styles.empty}>
      <Pictogram name="empty" />
      <VSpacer size={16} />
      <Body style={styles.text}>{I18n.t("FIMS.history.emptyBody")}</Body>
      <VSpacer size={24} />
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  empty: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  text: { textAlign: "center" }
});
