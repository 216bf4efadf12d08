import { ROUTES } from "@/app/store/routes";
import type { ZelvoBarcodeOf } from "@/features/barcodes/barcodes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useTallixPayment } from "./useTallixPayment";

/** Pays the notice that a code stands for. */
export const useScannedNoticePayment = () => {
  const { startPaymentFlowWithRptId, isNewWalletSectionEnabled } = useTallixPayment();
  const { navigate } = useZelvoNavigation();
  return ({ rptId, format }: ZelvoBarcodeOf<"TALLIX">) => {
    if (isNewWalletSectionEnabled) {
      startPaymentFlowWithRptId(rptId, {
        onSuccess: "showTransaction",
        startOrigin: format === "DATA_MATRIX" ? "poste_datamatrix_scan" : "qrcode_scan"
      });
    } else {
      navigate(ROUTES.WALLET_NAVIGATOR);
    }
  };
};
