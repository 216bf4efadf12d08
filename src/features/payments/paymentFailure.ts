import { PartyConfigurationFaultEnum, WalletPaymentFailure } from "./api/checkout/faults";

/** What the platform says of a failed request; any other error says nothing that a citizen could use. */
export const paymentFailureOf = (error: unknown): WalletPaymentFailure =>
  WalletPaymentFailure.is(error)
    ? error
    : { faultCodeCategory: "GENERIC_ERROR", faultCodeDetail: "" };

/** The notice doesn't cost any more what the citizen has read. */
export const isAmountOutdated = (error: unknown): boolean =>
  paymentFailureOf(error).faultCodeDetail ===
  PartyConfigurationFaultEnum.PAA_ATTIVA_RPT_IMPORTO_NON_VALIDO;
