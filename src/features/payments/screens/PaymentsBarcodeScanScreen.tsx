/** Scans payment notices, and nothing else. */
import { ROUTES } from "@/app/store/routes";
import { ZelvoToast } from "@/design/toasts";
import {
  trackBarcodeManualEntryPath,
  trackBarcodeScanFailure,
  trackBarcodeScanSuccess,
  trackPosteDataMatrixFailure,
  trackPosteDataMatrixSuccess
} from "@/features/barcodes/analytics";
import {
  type BarcodeFailure,
  type BarcodeOrigin,
  getZelvoBarcodesByType,
  ZELVO_BARCODE_ALL_FORMATS,
  type ZelvoBarcode
} from "@/features/barcodes/barcodes";
import { BarcodeScanBaseScreenComponent } from "@/features/barcodes/components/BarcodeScanBaseScreenComponent";
import { useZelvoBarcodeFileReader } from "@/features/barcodes/components/useZelvoBarcodeFileReader";
import { barcodesScannerConfigSelector } from "@/features/barcodes/store/barcodes";
import { PaymentsBarcodeRoutes } from "@/features/barcodes/store/routes";
import { useScannedNoticePayment } from "@/features/payments/hooks/useScannedNoticePayment";
import { isNewPaymentSectionEnabledSelector } from "@/features/payments/store/payments";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { isDesignSystemEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { haptics } from "@/platform/haptics";
import { useZelvoSelector } from "@/ui/hooks/store";

const flow = "avviso";

export const PaymentsBarcodeScanScreen = () => {
  const { navigate } = useZelvoNavigation();
  const pay = useScannedNoticePayment();
  const { dataMatrixPosteEnabled } = useZelvoSelector(barcodesScannerConfigSelector);
  const isNewCheckout = useZelvoSelector(
    state => isDesignSystemEnabledSelector(state) || isNewPaymentSectionEnabledSelector(state)
  );

  const onBarcodeSuccess = (barcodes: ReadonlyArray<ZelvoBarcode>, origin: BarcodeOrigin) => {
    const { TALLIX: notices = [] } = getZelvoBarcodesByType(barcodes);
    const [first, ...others] = notices;
    if (!first) {
      return;
    }
    haptics.trigger("notificationSuccess");
    trackBarcodeScanSuccess(flow, first, origin);
    if (notices.some(({ format }) => format === "DATA_MATRIX")) {
      trackPosteDataMatrixSuccess();
    }
    if (others.length > 0) {
      navigate(PaymentsBarcodeRoutes.PAYMENT_BARCODE_NAVIGATOR, {
        screen: PaymentsBarcodeRoutes.PAYMENT_BARCODE_CHOICE,
        params: { barcodes: notices }
      });
    } else {
      pay(first);
    }
  };
  const reading = {
    barcodeFormats: ZELVO_BARCODE_ALL_FORMATS.filter(
      format => format !== "DATA_MATRIX" || dataMatrixPosteEnabled
    ),
    barcodeTypes: ["TALLIX"] as const,
    onBarcodeSuccess,
    onBarcodeError: (failure: BarcodeFailure) => {
      ZelvoToast.error(I18n.t("barcodeScan.error"));
      if (failure.reason === "UNKNOWN_CONTENT" && failure.format === "DATA_MATRIX") {
        trackPosteDataMatrixFailure();
      }
      trackBarcodeScanFailure(flow, failure);
    }
  };
  const { showFilePicker, filePickerBottomSheet, isLoading, isFilePickerVisible } =
    useZelvoBarcodeFileReader({ ...reading, barcodeAnalyticsFlow: flow });
  return (
    <>
      <BarcodeScanBaseScreenComponent
        {...reading}
        barcodeAnalyticsFlow={flow}
        contextualHelpMarkdown={{
          title: "wallet.QRtoPay.contextualHelpTitle",
          body: "wallet.QRtoPay.contextualHelpContent"
        }}
        faqCategories={["wallet"]}
        isLoading={isLoading}
        isDisabled={isFilePickerVisible || isLoading}
        onFileInputPressed={showFilePicker}
        onManualInputPressed={() => {
          trackBarcodeManualEntryPath(flow);
          if (isNewCheckout) {
            navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR, {
              screen: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_NOTICE_NUMBER
            });
          } else {
            navigate(ROUTES.WALLET_NAVIGATOR, { screen: ROUTES.PAYMENT_MANUAL_DATA_INSERTION });
          }
        }}
      />
      {filePickerBottomSheet}
    </>
  );
};
