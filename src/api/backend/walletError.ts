import { Detail_v2Enum } from "@/api/backend/paymentProblem";

type PaymentErrorCode = (typeof Detail_v2Enum)[keyof typeof Detail_v2Enum];

/** The payment node's error code in what a payment call threw, or "GENERIC_ERROR". */
export const getWalletError = (failure: unknown): PaymentErrorCode => {
  const { message } = Object(failure) as { readonly message?: unknown };
  return Object.values(Detail_v2Enum).find(code => code === message) ?? Detail_v2Enum.GENERIC_ERROR;
};
