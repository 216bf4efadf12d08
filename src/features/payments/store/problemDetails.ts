/** What the payment platform's refusals say of a notice. */
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";

export const isExpiredPaymentFromDetailV2Enum = (detail: Detail_v2Enum): boolean =>
  detail === "PAA_PAGAMENTO_SCADUTO";
export const isRevokedPaymentFromDetailV2Enum = (detail: Detail_v2Enum): boolean =>
  detail === "PAA_PAGAMENTO_ANNULLATO";
export const isPaidPaymentFromDetailV2Enum = (detail: Detail_v2Enum): boolean =>
  detail === "PAA_PAGAMENTO_DUPLICATO" || detail === "PPT_PAGAMENTO_DUPLICATO";
export const isOngoingPaymentFromDetailV2Enum = (detail: Detail_v2Enum): boolean =>
  detail === "PAA_PAGAMENTO_IN_CORSO" || detail === "PPT_PAGAMENTO_IN_CORSO";
