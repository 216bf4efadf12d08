import { createAction } from "@reduxjs/toolkit";

/** A notice is paid, or proved to be paid already. */
export const paymentCompletedSuccess = createAction<{
  /** 29 digits */
  readonly rptId: string;
  readonly kind: "COMPLETED" | "DUPLICATED";
}>("PAYMENTS_PAYMENT_COMPLETED_SUCCESS");

export interface PaymentStartOptions {
  /** what the outcome screen's close does */
  readonly onSuccess?: "showTransaction";
  readonly startOrigin?: "message" | "qrcode_scan" | "poste_datamatrix_scan" | "manual_insertion";
  readonly serviceName?: string;
}

export const initPaymentStateAction = createAction<PaymentStartOptions>(
  "PAYMENTS_INIT_PAYMENT_STATE"
);
