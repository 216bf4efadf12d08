import { StyleSheet, View } from "react-native";
import { ButtonLink, ButtonSolid } from "@/design/Button";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H4 } from "@/design/Text";
import { openNoticeScanner, openOlderTransactions } from "@/features/payments/navigation";
import { I18n } from "@/i18n/engine";

const testID = "PaymentsHomeEmptyScreenContentTestID";

/** There is no receipt yet. */
export const PaymentsHomeEmptyScreenContent = ({
  withPictogram = false
}: {
  withPictogram?: boolean;
}) => (
  <View testID={testID} style={styles.content}>
    {withPictogram && (
      <View testID={`${testID}-pictogram`} style={styles.centred}>
        <Pictogram name="empty" />
        <VSpacer size={16} />
      </View>
    )}
    <H4 role="heading" style={styles.text}>
      {I18n.t("features.payments.transactions.empty.title")}
    </H4>
    <VSpacer size={8} />
    <Body style={styles.text}>{I18n.t("features.payments.transactions.empty.content")}</Body>
    <VSpacer size={24} />
    <ButtonSolid
      fullWidth
      label={I18n.t("features.payments.cta")}
      icon="qrCode"
      iconPosition="end"
      onPress={openNoticeScanner}
    />
    <VSpacer size={16} />
    <View style={styles.centred}>
      <ButtonLink
        label="Cerca ricevute meno recenti"
        onPress={() => openOlderTransactions("payments_home")}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: "center" },
  centred: { alignSelf: "center" },
  text: { textAlign: "center" }
});
