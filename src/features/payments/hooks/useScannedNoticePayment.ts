import { ROUTES } from "@/app/store/routes";
import type { ZelvoBarcodeOf } from "@/features/barcodes/barcodes";
import { paymentInitializeState } from "@/features/paymentManager/store/paymentsActions";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useTallixPayment } from "./useTallixPayment";

/** Pays the notice that a code stands for. `isRecorded`: as a payment begun, which the former payments always are */
export const useScannedNoticePayment = ({ isRecorded = false } = {}) => {
  const { startPaymentFlowWithRptId, isNewWalletSectionEnabled } = useTallixPayment();
  const { navigate } = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  return ({ rptId, amount, format }: ZelvoBarcodeOf<"TALLIX">) => {
    const startOrigin = format === "DATA_MATRIX" ? "poste_datamatrix_scan" : "qrcode_scan";
    if (isRecorded || !isNewWalletSectionEnabled) {
      dispatch(paymentInitializeState());
    }
    if (isNewWalletSectionEnabled) {
      startPaymentFlowWithRptId(rptId, { onSuccess: "showTransaction", startOrigin });
    } else {
      navigate(ROUTES.WALLET_NAVIGATOR, {
        screen: ROUTES.PAYMENT_TRANSACTION_SUMMARY,
        params: { rptId, initialAmount: amount, paymentStartOrigin: startOrigin }
      });
    }
  };
};
