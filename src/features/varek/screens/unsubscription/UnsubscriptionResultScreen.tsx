import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ROUTES } from "@/app/store/routes";
import { isRecord } from "@/core/collections";
import { ButtonOutline } from "@/design/Button";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useBottomMargins } from "@/design/footerMeasurements";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { varekUnsubscribeAction } from "@/features/varek/store/initiativeActions";
import { VarekDetailsRoutes, VarekUnsubscriptionRoutes } from "@/features/varek/store/routes";
import { isFailureSelector, leftInitiativesSelector } from "@/features/varek/store/unsubscription";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { Body, H3 } from "@/ui/classic/Text";
import { useZelvoDispatch, useZelvoStore } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";

const isOfOne = (initiatives: ReadonlyArray<string>) => (params: unknown) => {
  const inner = isRecord(params) && isRecord(params.params) ? params.params : {};
  return initiatives.some(id => id === inner.initiativeId);
};

export const UnsubscriptionResultScreen = () => {
  const dispatch = useZelvoDispatch();
  const { getState } = useZelvoStore();
  const { goBack } = useZelvoNavigation();
  // the page still shows while it closes, when the next attempt may begin
  const [hasFailed] = useState(() => isFailureSelector(getState()));
  const outcome = hasFailed ? "failure" : "success";
  const { bottomMargin } = useBottomMargins(false);
  const button = I18n.t(`varek.unsubscription.${outcome}.button`);

  const leave = () => {
    if (hasFailed) {
      dispatch(varekUnsubscribeAction.cancel());
      goBack();
    } else {
      NavigationService.close(
        [
          VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_MAIN,
          VarekDetailsRoutes.VAREK_DETAILS_MAIN
        ],
        { screen: ROUTES.WALLET_HOME, params: { newMethodAdded: false } },
        isOfOne(leftInitiativesSelector(getState()))
      );
    }
  };
  useBackGesture(false);
  useHardwareBackButton(() => {
    leave();
    return true;
  });
  return (
    <SafeAreaView edges={["top"]} style={ZelvoStyles.flex}>
      <ScrollView centerContent contentContainerStyle={styles.content}>
        <Pictogram name={hasFailed ? "umbrellaNew" : "completed"} size={120} />
        <VSpacer size={16} />
        <H3 role="heading" style={styles.centred}>
          {I18n.t(`varek.unsubscription.${outcome}.title`)}
        </H3>
        <VSpacer size={16} />
        <Body style={styles.centred}>{I18n.t(`varek.unsubscription.${outcome}.content`)}</Body>
      </ScrollView>
      <View style={[styles.button, { paddingBottom: bottomMargin }]}>
        <ButtonOutline fullWidth label={button} accessibilityLabel={button} onPress={leave} />
      </View>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 32 },
  centred: { textAlign: "center" },
  button: { padding: ZelvoVisualCostants.appMarginDefault }
});
