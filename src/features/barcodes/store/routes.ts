import type { ZelvoBarcodeOf } from "@/features/barcodes/barcodes";

/** The payment notices' own scanner, and the choice among several that were read at once. */
export const PaymentsBarcodeRoutes = {
  PAYMENT_BARCODE_NAVIGATOR: "PAYMENT_BARCODE_NAVIGATOR",
  PAYMENT_BARCODE_SCAN: "PAYMENT_BARCODE_SCAN",
  PAYMENT_BARCODE_CHOICE: "PAYMENT_BARCODE_CHOICE"
} as const;

declare global {
  interface ZelvoScreens {
    [PaymentsBarcodeRoutes.PAYMENT_BARCODE_NAVIGATOR]: "navigator";
    [PaymentsBarcodeRoutes.PAYMENT_BARCODE_SCAN]: undefined;
    [PaymentsBarcodeRoutes.PAYMENT_BARCODE_CHOICE]: {
      barcodes: ReadonlyArray<ZelvoBarcodeOf<"TALLIX">>;
    };
  }
}
