import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import * as pot from "@/core/pot";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { BarcodeExpiredContent } from "@/features/varek/components/barcode/BarcodeExpiredContent";
import { SuccessContent } from "@/features/varek/components/barcode/SuccessContent";
import { varekBarcodeByInitiativeIdSelector } from "@/features/varek/store/barcode";
import { varekInitiativeDetailsSelector } from "@/features/varek/store/initiative";
import { VarekBarcodeRoutes, VarekDetailsRoutes } from "@/features/varek/store/routes";
import { varekBarcodeLeft } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHasLasted } from "@/ui/hooks/useHasLasted";
import { LoadingIndicator } from "@/ui/LoadingIndicator";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { SlowNotice } from "@/ui/SlowNotice";

const texts = "varek.barCode.resultScreen";

/** How long a code is held back until the balance is read. Then it shows: an offline phone can pay with it, too. */
const READING_MS = 3000;

const LoadingScreen = () => (
  <SafeAreaView style={styles.loading}>
    <LoadingIndicator />
    <VSpacer size={24} />
    <H3 role="heading" style={styles.centred}>
      {I18n.t(`${texts}.loading.body`)}
    </H3>
    <VSpacer size={8} />
    <Body style={styles.centred}>{I18n.t(`${texts}.loading.subtitle`)}</Body>
    <SlowNotice />
  </SafeAreaView>
);

export const VarekBarcodeResultScreen = () => {
  const { initiativeId } = useScreenParams(VarekBarcodeRoutes.VAREK_BARCODE_RESULT);
  const dispatch = useZelvoDispatch();
  const { navigate } = useZelvoNavigation();
  const barcode = useZelvoSelector(varekBarcodeByInitiativeIdSelector)(initiativeId);
  useFocusEffect(useCallback(() => () => void dispatch(varekBarcodeLeft()), [dispatch]));
  const goBack = () =>
    navigate(VarekDetailsRoutes.VAREK_DETAILS_MAIN, {
      screen: VarekDetailsRoutes.VAREK_DETAILS_MONITORING,
      params: { initiativeId }
    });
  const isReading = pot.isLoading(useZelvoSelector(varekInitiativeDetailsSelector));
  const hasWaited = useHasLasted(READING_MS);
  if (pot.isLoading(barcode) || (isReading && !hasWaited)) {
    return <LoadingScreen />;
  }
  if (pot.isSome(barcode)) {
    return <SuccessContent key={barcode.value.id} barcode={barcode.value} goBack={goBack} />;
  }
  // a code whose money has been spent meanwhile is gone
  return pot.isStrictNone(barcode) ? (
    <BarcodeExpiredContent initiativeId={initiativeId} />
  ) : (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={I18n.t(`${texts}.error.generic.body`)}
      action={{ label: I18n.t("global.buttons.close"), onPress: goBack }}
    />
  );
};

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24 },
  centred: { textAlign: "center" }
});
