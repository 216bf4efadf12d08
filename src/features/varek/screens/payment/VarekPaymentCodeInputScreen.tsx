import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { TextInput } from "@/design/TextInput";
import { isLoadingSelector } from "@/features/varek/flows";
import { usePaymentSelector, usePaymentSend, wrongCodeSelector } from "@/features/varek/payment";
import { VarekTransactionCode } from "@/features/varek/paymentFailures";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H1 } from "@/ui/classic/Text";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { AboveKeyboard } from "@/ui/keyboard";

const CODE_LENGTH = 8;

/** For a till's code that the camera can't read. */
export const VarekPaymentCodeInputScreen = () => {
  const send = usePaymentSend();
  const isReading = usePaymentSelector(
    snapshot => isLoadingSelector(snapshot) && !snapshot.matches("Idle")
  );
  const wrongCode = usePaymentSelector(wrongCodeSelector);
  const [trxCode, setTrxCode] = useState("");
  return (
    <BaseScreenComponent goBack contextualHelp={emptyContextualHelp}>
      <AboveKeyboard hasFooter>
        <ScrollView
          style={ZelvoStyles.flex}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
        >
          <H1 role="heading">{I18n.t("varek.payment.manualInput.title")}</H1>
          <VSpacer size={16} />
          <Body>{I18n.t("varek.payment.manualInput.subtitle")}</Body>
          <VSpacer size={24} />
          <TextInput
            value={trxCode}
            onChangeText={setTrxCode}
            placeholder={I18n.t("varek.payment.manualInput.input")}
            errorMessage={
              trxCode === wrongCode ? I18n.t("varek.payment.manualInput.wrongCode") : undefined
            }
            counterLimit={CODE_LENGTH}
            textInputProps={{
              keyboardType: "default",
              autoCapitalize: "characters",
              autoCorrect: false
            }}
          />
        </ScrollView>
        <FooterWithButtons
          type="SingleButton"
          primary={{
            type: "Solid",
            buttonProps: {
              label: I18n.t("varek.payment.manualInput.button"),
              disabled: !VarekTransactionCode.is(trxCode),
              loading: isReading,
              onPress: () => send({ type: "authorize-payment", trxCode, isTyped: true })
            }
          }}
        />
      </AboveKeyboard>
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault }
});
