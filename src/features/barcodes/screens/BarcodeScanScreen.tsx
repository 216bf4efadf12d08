import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { VSpacer } from "@/design/Spacers";
import { ZelvoToast } from "@/design/toasts";
import {
  trackBarcodeManualEntryPath,
  trackBarcodeScanFailure,
  trackBarcodeScanSuccess,
  trackPosteDataMatrixSuccess
} from "@/features/barcodes/analytics";
import {
  type BarcodeFailure,
  type BarcodeOrigin,
  getZelvoBarcodesByType,
  ZELVO_BARCODE_ALL_FORMATS,
  ZELVO_BARCODE_ALL_TYPES,
  type ZelvoBarcode,
  type ZelvoBarcodeOf
} from "@/features/barcodes/barcodes";
import { BarcodeScanBaseScreenComponent } from "@/features/barcodes/components/BarcodeScanBaseScreenComponent";
import { tellSeveralCodes } from "@/features/barcodes/components/tellSeveralCodes";
import { useZelvoBarcodeFileReader } from "@/features/barcodes/components/useZelvoBarcodeFileReader";
import { barcodesScannerConfigSelector } from "@/features/barcodes/store/barcodes";
import { PaymentsBarcodeRoutes } from "@/features/barcodes/store/routes";
import { isKestoEnabledSelector } from "@/features/kesto/store/kesto";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { useScannedNoticePayment } from "@/features/payments/hooks/useScannedNoticePayment";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { VarekPaymentRoutes } from "@/features/varek/store/routes";
import { isVarekEnabledSelector } from "@/features/varek/store/varek";
import { I18n } from "@/i18n/engine";
import { handleInternalLink } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { haptics } from "@/platform/haptics";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const flow = "home";

const useAcceptedBarcodes = () => {
  const { dataMatrixPosteEnabled } = useZelvoSelector(barcodesScannerConfigSelector);
  const isVarekEnabled = useZelvoSelector(isVarekEnabledSelector);
  return {
    barcodeFormats: ZELVO_BARCODE_ALL_FORMATS.filter(
      format => format !== "DATA_MATRIX" || dataMatrixPosteEnabled
    ),
    barcodeTypes: ZELVO_BARCODE_ALL_TYPES.filter(type => type !== "VAREK" || isVarekEnabled)
  };
};

/** Recognises any code of the app and leads to what it is for. */
const useBarcodeHandlers = () => {
  const pay = useScannedNoticePayment({ isRecorded: true });
  const { navigate } = useZelvoNavigation();
  const isKestoEnabled = useZelvoSelector(isKestoEnabledSelector);

  const tellSuccess = (barcode: ZelvoBarcode, origin: BarcodeOrigin) => {
    haptics.trigger("notificationSuccess");
    trackBarcodeScanSuccess(flow, barcode, origin);
  };
  const tellUnknown = () => ZelvoToast.error(I18n.t("barcodeScan.error"));

  const openNotice = (notice: ZelvoBarcodeOf<"TALLIX">) => {
    if (notice.format === "DATA_MATRIX") {
      trackPosteDataMatrixSuccess();
    }
    pay(notice);
  };
  const openOne = (barcode: ZelvoBarcode, origin: BarcodeOrigin) => {
    if (barcode.type === "KESTO" && !isKestoEnabled) {
      tellUnknown();
      return;
    }
    tellSuccess(barcode, origin);
    switch (barcode.type) {
      case "TALLIX":
        openNotice(barcode);
        break;
      case "VAREK":
        handleInternalLink(NavigationService.linkTo, barcode.authUrl);
        break;
      case "KESTO":
        navigate(KESTO_ROUTES.MAIN, {
          screen: KESTO_ROUTES.ROUTER,
          params: { signatureRequestId: barcode.signatureRequestId }
        });
    }
  };
  const openSeveral = (barcodes: ReadonlyArray<ZelvoBarcode>, origin: BarcodeOrigin) => {
    const { TALLIX: notices } = getZelvoBarcodesByType(barcodes);
    const [first] = notices ?? [];
    if (!notices || !first) {
      tellSeveralCodes();
      return;
    }
    tellSuccess(first, origin);
    if (notices.some(({ format }) => format === "DATA_MATRIX")) {
      trackPosteDataMatrixSuccess();
    }
    navigate(PaymentsBarcodeRoutes.PAYMENT_BARCODE_NAVIGATOR, {
      screen: PaymentsBarcodeRoutes.PAYMENT_BARCODE_CHOICE,
      params: { barcodes: notices }
    });
  };

  return {
    onBarcodeSuccess: (barcodes: ReadonlyArray<ZelvoBarcode>, origin: BarcodeOrigin) => {
      const [barcode, ...others] = barcodes;
      if (others.length > 0) {
        openSeveral(barcodes, origin);
      } else if (barcode) {
        openOne(barcode, origin);
      }
    },
    onBarcodeError: (failure: BarcodeFailure) => {
      tellUnknown();
      trackBarcodeScanFailure(flow, failure);
    }
  };
};

/** What the citizen has on paper and types in. */
const useManualEntry = () => {
  const { navigate } = useZelvoNavigation();
  const isVarekEnabled = useZelvoSelector(isVarekEnabledSelector);
  const typeNotice = () =>
    navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR, {
      screen: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_NOTICE_NUMBER
    });
  const notice = I18n.t("barcodeScan.manual.notice");
  const authorize = I18n.t("barcodeScan.manual.authorize");
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: "",
    accessibilityLabel: I18n.t("barcodeScan.tabs.input"),
    component: (
      <>
        <ListItemNav
          value={notice}
          accessibilityLabel={notice}
          icon="productTallix"
          iconColor="zodeRedavi-500"
          onPress={() => dismiss(typeNotice)}
        />
        <Divider />
        <ListItemNav
          value={authorize}
          accessibilityLabel={authorize}
          icon="gallery"
          onPress={() =>
            dismiss(() =>
              navigate(VarekPaymentRoutes.VAREK_PAYMENT_MAIN, {
                screen: VarekPaymentRoutes.VAREK_PAYMENT_CODE_INPUT
              })
            )
          }
        />
        <VSpacer size={16} />
      </>
    )
  });
  return {
    manualEntrySheet: bottomSheet,
    enterManually: () => {
      trackBarcodeManualEntryPath(flow);
      if (isVarekEnabled) {
        present();
      } else {
        typeNotice();
      }
    }
  };
};

export const BarcodeScanScreen = () => {
  const { goBack } = useZelvoNavigation();
  const reading = { ...useAcceptedBarcodes(), ...useBarcodeHandlers() };
  const { showFilePicker, filePickerBottomSheet, isLoading, isFilePickerVisible } =
    useZelvoBarcodeFileReader({ ...reading, barcodeAnalyticsFlow: flow });
  const { manualEntrySheet, enterManually } = useManualEntry();
  useHardwareBackButton(() => {
    goBack();
    return true;
  });
  return (
    <>
      <BarcodeScanBaseScreenComponent
        {...reading}
        barcodeAnalyticsFlow={flow}
        contextualHelp={emptyContextualHelp}
        isLoading={isLoading}
        isDisabled={isFilePickerVisible || isLoading}
        onFileInputPressed={showFilePicker}
        onManualInputPressed={enterManually}
      />
      {filePickerBottomSheet}
      {manualEntrySheet}
    </>
  );
};
