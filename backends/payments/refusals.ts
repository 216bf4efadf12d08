/** How the checkout tells that a notice can't be paid: by a category, which has a status of its own. */
import type { Context } from "hono";
import {
  PartyConfigurationFaultEnum,
  PaymentCanceledStatusFaultEnum,
  PaymentDuplicatedStatusFaultEnum,
  PaymentExpiredStatusFaultEnum,
  PaymentOngoingStatusFaultEnum,
  ValidationFaultPaymentDataErrorEnum,
  ValidationFaultPaymentUnavailableEnum,
  ValidationFaultPaymentUnknownEnum
} from "@/features/payments/api/checkout/faults";

const categories = [
  ["PAYMENT_DATA_ERROR", 404, ValidationFaultPaymentDataErrorEnum],
  ["PAYMENT_UNKNOWN", 404, ValidationFaultPaymentUnknownEnum],
  ["PAYMENT_ONGOING", 409, PaymentOngoingStatusFaultEnum],
  ["PAYMENT_EXPIRED", 409, PaymentExpiredStatusFaultEnum],
  ["PAYMENT_CANCELED", 409, PaymentCanceledStatusFaultEnum],
  ["PAYMENT_DUPLICATED", 409, PaymentDuplicatedStatusFaultEnum],
  ["PAYMENT_UNAVAILABLE", 502, ValidationFaultPaymentUnavailableEnum],
  ["DOMAIN_UNKNOWN", 503, PartyConfigurationFaultEnum]
] as const;

export const refuse = (c: Context, faultCodeDetail: string) => {
  const [faultCodeCategory, status] = categories.find(([, , codes]) =>
    Object.hasOwn(codes, faultCodeDetail)
  ) ?? ["GENERIC_ERROR", 502 as const];
  return c.json({ faultCodeCategory, faultCodeDetail, title: "Payment platform error" }, status);
};
