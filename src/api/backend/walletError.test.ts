import { getWalletError } from "@/api/backend/walletError";

it.each([
  [{ message: "PPT_PAGAMENTO_IN_CORSO" }, "PPT_PAGAMENTO_IN_CORSO"],
  [new Error("PAA_PAGAMENTO_SCADUTO"), "PAA_PAGAMENTO_SCADUTO"],
  [new Error("Network request failed"), "GENERIC_ERROR"],
  [{ message: "" }, "GENERIC_ERROR"],
  [undefined, "GENERIC_ERROR"]
])("reads the payment failure %p", (failure, code) => {
  expect(getWalletError(failure)).toBe(code);
});
