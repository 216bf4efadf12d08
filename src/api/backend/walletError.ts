import { Detail_v2Enum } from "@/api/backend/paymentProblem";

/** The payment node's error code in what a payment call threw, or "GENERIC_ERROR". */
export const getWalletError = (failure: unknown): Detail_v2Enum => {
  const { message } = Object(failure) as { readonly message?: unknown };
  return Object.values(Detail_v2Enum).find(code => code === message) ?? "GENERIC_ERROR";
};
