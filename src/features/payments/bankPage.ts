/** The page at which the citizen confirms a payment to their bank. */
import { parsedUrl } from "@/core/urls";
import { WalletPaymentOutcome, WalletPaymentOutcomeEnum } from "./api/checkout/outcomes";

/** The system's browser leads back by it. On Android another app could claim it too. */
export const WALLET_WEBVIEW_OUTCOME_SCHEMA = "zelvowallet";

/** The outcome in the address that the page led back to. Without one, the bank may or may not have been asked. */
export const outcomeIn = (address: string): WalletPaymentOutcome => {
  const outcome = parsedUrl(address)?.searchParams.get("outcome");
  return WalletPaymentOutcome.is(outcome)
    ? outcome
    : WalletPaymentOutcomeEnum.WAITING_CONFIRMATION_EMAIL;
};
