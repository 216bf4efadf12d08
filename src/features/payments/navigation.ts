/** Where several screens of the payments lead. */
import { PaymentsBarcodeRoutes } from "@/features/barcodes/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { trackPaymentsOpenOldReceiptListing } from "./analytics";
import { PaymentsTransactionRoutes } from "./store/routes";

export const openNoticeScanner = () =>
  NavigationService.navigate(PaymentsBarcodeRoutes.PAYMENT_BARCODE_NAVIGATOR, {
    screen: PaymentsBarcodeRoutes.PAYMENT_BARCODE_SCAN
  });

/** What was paid before there were receipts. */
export const openOlderTransactions = (
  entryPoint: Parameters<typeof trackPaymentsOpenOldReceiptListing>[0]
) => {
  trackPaymentsOpenOldReceiptListing(entryPoint);
  NavigationService.navigate(PaymentsTransactionRoutes.PAYMENT_TRANSACTION_NAVIGATOR, {
    screen: PaymentsTransactionRoutes.PAYMENT_TRANSACTION_LIST
  });
};
