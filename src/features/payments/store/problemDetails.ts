/** What the payment platform's refusals say of a notice. */
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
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

export const isExpiredPaymentFromDetailV2Enum = (detail: Detail_v2Enum): boolean =>
  detail === "PAA_PAGAMENTO_SCADUTO";
export const isRevokedPaymentFromDetailV2Enum = (detail: Detail_v2Enum): boolean =>
  detail === "PAA_PAGAMENTO_ANNULLATO";
export const isPaidPaymentFromDetailV2Enum = (detail: Detail_v2Enum): boolean =>
  detail === "PAA_PAGAMENTO_DUPLICATO" || detail === "PPT_PAGAMENTO_DUPLICATO";
export const isOngoingPaymentFromDetailV2Enum = (detail: Detail_v2Enum): boolean =>
  detail === "PAA_PAGAMENTO_IN_CORSO" || detail === "PPT_PAGAMENTO_IN_CORSO";

const detailsByMainType = {
  TECHNICAL: ValidationFaultPaymentUnavailableEnum,
  DATA: ValidationFaultPaymentDataErrorEnum,
  /** the payee's side */
  EC: PartyConfigurationFaultEnum,
  ONGOING: PaymentOngoingStatusFaultEnum,
  REVOKED: PaymentCanceledStatusFaultEnum,
  EXPIRED: PaymentExpiredStatusFaultEnum,
  DUPLICATED: PaymentDuplicatedStatusFaultEnum,
  NOT_FOUND: ValidationFaultPaymentUnknownEnum
} as const;
type ErrorMainType = keyof typeof detailsByMainType;

export const getV2ErrorMainType = (
  detail: string | undefined
): ErrorMainType | "UNCOVERED" | undefined => {
  if (detail === undefined) {
    return undefined;
  }
  const types = Object.keys(detailsByMainType) as ReadonlyArray<ErrorMainType>;
  return types.find(type => Object.hasOwn(detailsByMainType[type], detail)) ?? "UNCOVERED";
};
