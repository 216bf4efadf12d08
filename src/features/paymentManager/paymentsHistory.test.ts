import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import { ZelvoColors } from "@/design/colors";
import { getErrorDetail, getPaymentHistoryInfo } from "./paymentsHistory";
import type { PaymentHistory } from "./store/history";
import { OutcomeCodesPrintable } from "./store/outcomeCodes";

const notice = RptIdFromString.decode("77777777777302000000000000184") as { readonly right: RptId };
const iuv = "0000000000001";
const attempt = {
  data: notice.right,
  started_at: "2026-03-01T10:00:00Z",
  startOrigin: "message"
} as const;
const verifiedData = { causaleVersamento: "Mensa" } as PaymentHistory["verifiedData"];
const ended = (status: object) => ({ transaction: status as PaymentHistory["transaction"] });
const unknown = "Non disponibile";

const { aqua, red } = ZelvoColors;
const yellow = ZelvoColors["warning-500"];
it.each<[Partial<PaymentHistory>, string, string, string, string | undefined]>([
  [{}, "Non terminato", iuv, yellow, undefined],
  [{ success: true, outcomeCode: "0", verifiedData }, "Concluso", "Mensa", aqua, undefined],
  [{ success: true }, "Concluso", unknown, aqua, undefined],
  [{ outcomeCode: "2" }, "Fallito", iuv, red, "La tua banca"],
  [{ outcomeCode: "n/a" }, "Non terminato", iuv, yellow, undefined],
  [{ outcomeCode: "" }, "Non terminato", iuv, yellow, undefined],
  [{ outcomeCode: "99" }, "Non terminato", iuv, yellow, undefined],
  [{ outcomeCode: "4" }, "Non terminato", iuv, yellow, "Non è stato possibile verificare l’esito"],
  [ended({ accountingStatus: 5 }), "Concluso", unknown, aqua, undefined],
  [ended({ idStatus: 3 }), "Fallito", iuv, red, undefined],
  [
    { failure: "PAA_PAGAMENTO_SCADUTO", success: true },
    "Fallito",
    iuv,
    red,
    "L’avviso è scaduto e non è più possibile pagarlo"
  ],
  [{ failure: "GENERIC_ERROR" }, "Fallito", iuv, red, "Si è verificato un errore imprevisto"]
])("an attempt with %j reads %s", (known, text11, text3, color, detail) => {
  const payment = { ...attempt, ...known };
  expect(getPaymentHistoryInfo(payment)).toEqual({ text11, text3, color });
  expect(getErrorDetail(payment, OutcomeCodesPrintable())).toEqual(
    detail && expect.stringContaining(detail)
  );
});
