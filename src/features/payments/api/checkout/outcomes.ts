/** How a payment ended: the provider's page tells it in the address that it returns to. */
import type * as t from "io-ts";
import { enumeration } from "@/core/codecs/records";

export const WalletPaymentOutcomeEnum = {
  SUCCESS: "0",
  GENERIC_ERROR: "1",
  AUTH_ERROR: "2",
  INVALID_DATA: "3",
  TIMEOUT: "4",
  CIRCUIT_ERROR: "5",
  MISSING_FIELDS: "6",
  INVALID_CARD: "7",
  CANCELED_BY_USER: "8",
  DUPLICATE_ORDER: "9",
  EXCESSIVE_AMOUNT: "10",
  ORDER_NOT_PRESENT: "11",
  INVALID_METHOD: "12",
  KO_RETRIABLE: "13",
  INVALID_SESSION: "14",
  METHOD_NOT_ENABLED: "15",
  /** nobody knows yet whether it was paid */
  WAITING_CONFIRMATION_EMAIL: "17",
  PAYMENT_REVERSED: "18",
  PAYPAL_REMOVED_ERROR: "19",
  // the app's own
  PAYMENT_METHODS_NOT_AVAILABLE: "20",
  IN_APP_BROWSER_CLOSED_BY_USER: "24"
} as const;

export const WalletPaymentOutcome = enumeration("WalletPaymentOutcome", WalletPaymentOutcomeEnum);
export type WalletPaymentOutcome = t.TypeOf<typeof WalletPaymentOutcome>;

type OutcomeName = keyof typeof WalletPaymentOutcomeEnum;
/** "GENERIC_ERROR" of "1" */
export const getWalletPaymentOutcomeEnumByValue = (value: string): OutcomeName | undefined =>
  (Object.keys(WalletPaymentOutcomeEnum) as ReadonlyArray<OutcomeName>).find(
    name => WalletPaymentOutcomeEnum[name] === value
  );
