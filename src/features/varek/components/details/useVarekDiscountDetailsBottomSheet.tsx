import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { varekBarcodeSecondsTillExpireSelector } from "@/features/varek/store/barcode";
import { varekInitiativeGet } from "@/features/varek/store/initiativeActions";
import { VarekBarcodeRoutes, VarekPaymentRoutes } from "@/features/varek/store/routes";
import { varekGenerateBarcode } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoStore } from "@/ui/hooks/store";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

/** The ways to pay at a merchant's with what an initiative gives. */
export const useVarekDiscountDetailsBottomSheet = (initiativeId: string) => {
  const store = useZelvoStore();
  const navigation = useZelvoNavigation();
  const scanQr = I18n.t("varek.initiative.discountDetails.bottomSheetOptions.scanQr");
  const generate = I18n.t("varek.initiative.discountDetails.bottomSheetOptions.generateBarcode");

  const openScanner = () => navigation.navigate(VarekPaymentRoutes.VAREK_PAYMENT_CODE_SCAN);
  const openBarcode = () => {
    const isHeld = varekBarcodeSecondsTillExpireSelector(store.getState())(initiativeId) > 0;
    store.dispatch(
      isHeld
        ? // what the bar code promises may have been spent since
          varekInitiativeGet.request({ initiativeId })
        : varekGenerateBarcode.request({ initiativeId })
    );
    navigation.navigate(VarekBarcodeRoutes.VAREK_BARCODE_MAIN, {
      screen: VarekBarcodeRoutes.VAREK_BARCODE_RESULT,
      params: { initiativeId }
    });
  };

  const sheet = useZelvoBottomSheetAutoresizableModal({
    title: "",
    accessibilityLabel: I18n.t("varek.initiative.discountDetails.authorizeButton"),
    component: (
      <>
        <ListItemNav
          icon="qrCode"
          value={scanQr}
          accessibilityLabel={scanQr}
          onPress={() => sheet.dismiss(openScanner)}
        />
        <Divider />
        <ListItemNav
          icon="barcode"
          value={generate}
          accessibilityLabel={generate}
          onPress={() => sheet.dismiss(openBarcode)}
        />
        <Divider />
      </>
    )
  });
  return sheet;
};
