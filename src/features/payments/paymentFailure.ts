import { WalletPaymentFailure } from "./api/checkout/faults";

/** What the platform says of a failed request; any other error says nothing that a citizen could use. */
export const paymentFailureOf = (error: unknown): WalletPaymentFailure =>
  WalletPaymentFailure.is(error)
    ? error
    : { faultCodeCategory: "GENERIC_ERROR", faultCodeDetail: "" };
