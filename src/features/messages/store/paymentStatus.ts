/** Whether a notice can be paid, and why it can't. */
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";

/**
 * Only a processed payment has details, so the kind must be checked before they are read.
 */
export type PaymentStatus =
  { readonly kind: "Payable" } | { readonly kind: "Processed"; readonly details: Detail_v2Enum };

export const payablePayment: PaymentStatus = { kind: "Payable" };
export const processedPayment = (details: Detail_v2Enum): PaymentStatus => ({
  kind: "Processed",
  details
});

/**
 * Takes the handlers first and returns a function of the status, which can be passed on.
 */
export const foldPaymentStatus =
  <R>(onPayable: () => R, onProcessed: (details: Detail_v2Enum) => R) =>
  (status: PaymentStatus): R =>
    status.kind === "Payable" ? onPayable() : onProcessed(status.details);
