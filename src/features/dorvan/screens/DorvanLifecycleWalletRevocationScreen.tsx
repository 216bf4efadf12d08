import { StyleSheet } from "react-native";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import {
  selectIsLoading,
  useEidIssuance,
  useEidIssuanceSelector
} from "@/features/dorvan/eidIssuance";
import { useDorvanDisableGestureNavigation } from "@/features/dorvan/hooks/useDorvanDisableGestureNavigation";
import { I18n } from "@/i18n/engine";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const RevocationLoadingScreen = () => {
  useDorvanDisableGestureNavigation();
  useAvoidHardwareBackButton();
  return (
    <LoadingScreenContent
      contentTitle={I18n.t("features.dorvan.walletRevocation.loadingScreen.title")}
    >
      <ContentWrapper>
        <VSpacer size={8} />
        <Body style={styles.text}>
          {I18n.t("features.dorvan.walletRevocation.loadingScreen.subtitle")}
        </Body>
      </ContentWrapper>
    </LoadingScreenContent>
  );
};

/** The wallet's deactivation. */
export const DorvanLifecycleWalletRevocationScreen = () => {
  const machine = useEidIssuance();
  const isRunning = useEidIssuanceSelector(selectIsLoading);
  if (isRunning) {
    return <RevocationLoadingScreen />;
  }
  return (
    <OperationResultScreenContent
      pictogram="attention"
      title={I18n.t("features.dorvan.walletRevocation.confirmScreen.title")}
      subtitle={I18n.t("features.dorvan.walletRevocation.confirmScreen.subtitle")}
      action={{
        label: I18n.t("features.dorvan.walletRevocation.confirmScreen.action"),
        onPress: () => machine.send({ type: "revoke-wallet-instance" })
      }}
      secondaryAction={{
        label: I18n.t("global.buttons.cancel"),
        onPress: () => machine.send({ type: "close" })
      }}
    />
  );
};

const styles = StyleSheet.create({
  text: { textAlign: "center" }
});
