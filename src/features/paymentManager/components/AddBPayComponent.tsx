import { ScrollView, StyleSheet } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { HSpacer, VSpacer } from "@/design/Spacers";
import type { BPay } from "@/features/paymentManager/api/instruments";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H1 } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { BPayCard } from "./BPayCard";

interface AddBPayProps {
  account: BPay;
  accountsNumber: number;
  /** from 0 */
  currentIndex: number;
  handleContinue: () => void;
  handleSkip: () => void;
}

export const AddBPayComponent = ({
  account,
  accountsNumber,
  currentIndex,
  handleContinue,
  handleSkip
}: AddBPayProps) => {
  useAvoidHardwareBackButton();
  return (
    <BaseScreenComponent
      customGoBack={<HSpacer size={16} />}
      headerTitle={I18n.t("wallet.onboarding.bPay.headerTitle")}
      contextualHelp={emptyContextualHelp}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <H1 role="heading">{I18n.t("wallet.onboarding.bPay.add.screenTitle")}</H1>
        <VSpacer size={8} />
        <Body>
          {I18n.t("wallet.onboarding.bPay.add.label", {
            current: currentIndex + 1,
            length: accountsNumber
          })}
        </Body>
        <VSpacer size={24} />
        <BPayCard phone={account.numberObfuscated} bankName={account.bankName} />
      </ScrollView>
      <FooterWithButtons
        type="TwoButtonsInlineThird"
        primary={{
          type: "Outline",
          buttonProps: { label: I18n.t("global.buttons.skip"), onPress: handleSkip }
        }}
        secondary={{
          type: "Solid",
          buttonProps: { label: I18n.t("global.buttons.add"), onPress: handleContinue }
        }}
      />
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({ content: { padding: themeVariables.contentPadding } });
