import { StyleSheet, View } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H4 } from "@/design/Text";
import { I18n } from "@/i18n/engine";

/** Nothing was paid through the former payment system. */
export const PaymentsLegacyTransactionsEmptyContent = ({
  withPictogram = false
}: {
  withPictogram?: boolean;
}) => (
  <View style={styles.content}>
    {withPictogram && (
      <>
        <Pictogram name="emptyArchive" />
        <VSpacer size={16} />
      </>
    )}
    <H4 role="heading" style={styles.text}>
      {I18n.t("features.payments.transactions.legacy.empty.title")}
    </H4>
    <VSpacer size={8} />
    <Body style={styles.text}>{I18n.t("features.payments.transactions.legacy.empty.body")}</Body>
    <VSpacer size={24} />
  </View>
);

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  text: { textAlign: "center" }
});
