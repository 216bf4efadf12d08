import { ScrollView, StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { isLoadingSelector } from "@/features/varek/flows";
import { useOnboardingSelector, useOnboardingSend } from "@/features/varek/onboarding";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H3 } from "@/ui/classic/Text";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

/** The request is on its way; a message will bring the answer. */
export const CompletionScreen = () => {
  const send = useOnboardingSend();
  if (useOnboardingSelector(isLoadingSelector)) {
    return (
      <BaseScreenComponent goBack headerTitle={I18n.t("varek.onboarding.headerTitle")}>
        <LoadingSpinnerOverlay isLoading />
      </BaseScreenComponent>
    );
  }
  return (
    <SafeAreaView edges={["top"]} style={ZelvoStyles.flex}>
      <ScrollView centerContent contentContainerStyle={styles.content}>
        <Pictogram name="completed" size={120} />
        <VSpacer size={16} />
        <H3 role="heading" style={styles.centred}>
          {I18n.t("varek.onboarding.success.requestSent.title")}
        </H3>
        <VSpacer size={16} />
        <Body style={styles.centred}>{I18n.t("varek.onboarding.success.requestSent.body")}</Body>
      </ScrollView>
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Solid",
          buttonProps: {
            label: I18n.t("varek.onboarding.success.button.continue"),
            onPress: () => send({ type: "close" })
          }
        }}
      />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 48 },
  centred: { textAlign: "center" }
});
