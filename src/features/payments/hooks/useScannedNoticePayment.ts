import type { ZelvoBarcodeOf } from "@/features/barcodes/barcodes";
import { payNotice } from "@/features/payments/startPayment";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoStore } from "@/ui/hooks/store";

/** Pays the notice that a code stands for. `isRecorded`: with a look-up id, and an event in analytics */
export const useScannedNoticePayment = ({ isRecorded }: { isRecorded?: true } = {}) => {
  const store = useZelvoStore();
  const { navigate } = useZelvoNavigation();
  return ({ rptId, amount, format }: ZelvoBarcodeOf<"TALLIX">) =>
    payNotice(store, navigate, {
      rptId,
      initialAmount: amount,
      paymentStartOrigin: format === "DATA_MATRIX" ? "poste_datamatrix_scan" : "qrcode_scan",
      onSuccess: "showTransaction",
      isRecorded
    });
};
