import { StyleSheet } from "react-native";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { ActivationOutcome } from "@/features/bonus/components/activation/ActivationOutcome";
import { isDodActivationLoading } from "@/features/bonus/store/dod";
import { dodActivationCancel } from "@/features/bonus/store/dodActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";

export const DodActivationLoadingScreen = () => {
  const dispatch = useZelvoDispatch();
  return useZelvoSelector(isDodActivationLoading) ? (
    <LoadingScreenContent contentTitle={I18n.t("bonus.dod.activation.loading.caption")}>
      <VSpacer size={24} />
      <Body style={styles.text}>{I18n.t("bonus.dod.activation.loading.subCaption")}</Body>
    </LoadingScreenContent>
  ) : (
    <ActivationOutcome
      pictogram="umbrellaNew"
      title={I18n.t("bonus.dod.activation.error.title")}
      subtitle={I18n.t("bonus.dod.activation.error.body")}
      actionLabel={I18n.t("global.buttons.close")}
      onClose={() => dispatch(dodActivationCancel())}
    />
  );
};

const styles = StyleSheet.create({
  text: { textAlign: "center" }
});
