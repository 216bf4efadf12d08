/** Scans what a merchant's till shows of a purchase, and nothing else. */
import { ZelvoToast } from "@/design/toasts";
import {
  trackBarcodeManualEntryPath,
  trackBarcodeScanFailure,
  trackBarcodeScanSuccess
} from "@/features/barcodes/analytics";
import type { BarcodeFailure, BarcodeOrigin, ZelvoBarcode } from "@/features/barcodes/barcodes";
import { BarcodeScanBaseScreenComponent } from "@/features/barcodes/components/BarcodeScanBaseScreenComponent";
import { tellSeveralCodes } from "@/features/barcodes/components/tellSeveralCodes";
import { useZelvoBarcodeFileReader } from "@/features/barcodes/components/useZelvoBarcodeFileReader";
import { VarekPaymentRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { handleInternalLink } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { haptics } from "@/platform/haptics";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

const flow = "varek";

const reading = {
  barcodeFormats: ["QR_CODE"],
  barcodeTypes: ["VAREK"],
  onBarcodeSuccess: ([barcode, ...others]: ReadonlyArray<ZelvoBarcode>, origin: BarcodeOrigin) => {
    if (others.length > 0) {
      tellSeveralCodes();
    } else if (barcode?.type === "VAREK") {
      haptics.trigger("notificationSuccess");
      trackBarcodeScanSuccess(flow, barcode, origin);
      handleInternalLink(NavigationService.linkTo, barcode.authUrl);
    }
  },
  onBarcodeError: (failure: BarcodeFailure) => {
    ZelvoToast.error(I18n.t("barcodeScan.error"));
    trackBarcodeScanFailure(flow, failure);
  }
} as const;

export const VarekPaymentCodeScanScreen = () => {
  const { navigate } = useZelvoNavigation();
  const { showFilePicker, filePickerBottomSheet, isLoading, isFilePickerVisible } =
    useZelvoBarcodeFileReader({ ...reading, barcodeAnalyticsFlow: flow });
  return (
    <>
      <BarcodeScanBaseScreenComponent
        {...reading}
        barcodeAnalyticsFlow={flow}
        contextualHelp={emptyContextualHelp}
        isLoading={isLoading}
        isDisabled={isFilePickerVisible || isLoading}
        onFileInputPressed={showFilePicker}
        onManualInputPressed={() => {
          trackBarcodeManualEntryPath(flow);
          navigate(VarekPaymentRoutes.VAREK_PAYMENT_MAIN, {
            screen: VarekPaymentRoutes.VAREK_PAYMENT_CODE_INPUT
          });
        }}
      />
      {filePickerBottomSheet}
    </>
  );
};
