/** How an attempt to pay a notice went, as the citizen reads it. */
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { getErrorDescriptionV2, getIuv } from "@/features/payments/notices";
import { I18n } from "@/i18n/engine";
import { isSuccessTransaction } from "./api/records";
import type { PaymentHistory } from "./store/history";
import {
  getPaymentOutcomeCodeDescription,
  isOutcomeUnknown,
  type OutcomeCodes
} from "./store/outcomeCodes";

/** Nothing for an attempt that came to no end, or to one that nobody knows. */
export const isPaymentDoneSuccessfully = ({
  failure,
  success,
  outcomeCode,
  transaction
}: PaymentHistory): boolean | undefined => {
  if (failure !== undefined) {
    return false;
  }
  if (success) {
    return true;
  }
  if (outcomeCode !== undefined) {
    return isOutcomeUnknown(outcomeCode) ? undefined : false;
  }
  return transaction && isSuccessTransaction(transaction);
};

const looks = {
  incomplete: "warning-500",
  successful: "aqua",
  failed: "red"
} as const satisfies Record<string, ZelvoColor>;

export const getPaymentHistoryInfo = (payment: PaymentHistory) => {
  const isDone = isPaymentDoneSuccessfully(payment);
  const state = isDone === undefined ? "incomplete" : isDone ? "successful" : "failed";
  return {
    text11: I18n.t(`payment.details.state.${state}`),
    text3: isDone ? getReason(payment) : getIuv(payment.data),
    color: ZelvoColors[looks[state]]
  };
};

export const getReason = ({ verifiedData }: PaymentHistory): string =>
  verifiedData?.causaleVersamento ?? I18n.t("global.remoteStates.notAvailable");

/** Why it failed, if that is known. */
export const getErrorDetail = (
  { failure, outcomeCode }: PaymentHistory,
  codes: OutcomeCodes
): string | undefined => {
  if (failure !== undefined) {
    return getErrorDescriptionV2(failure);
  }
  return outcomeCode === undefined
    ? undefined
    : getPaymentOutcomeCodeDescription(outcomeCode, codes);
};
