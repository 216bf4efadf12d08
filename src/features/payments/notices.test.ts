import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import { RptIdFromString } from "@/core/codecs/paymentNotice";
import { I18n } from "@/i18n/engine";
import {
  cleanTransactionDescription,
  getCodiceAvviso,
  getErrorDescriptionV2,
  getIuv,
  getTransactionIUV,
  printedCodes
} from "./notices";

it.each([
  ["012345678901234567", "3456789012345"],
  ["112345678901234567", "12345678901234567"],
  ["212345678901234567", "123456789012345"],
  ["312345678901234567", "3456789012345"]
])("notice %s has the IUV %s", (noticeNumber, iuv) => {
  const decoded = RptIdFromString.decode(`77777777777${noticeNumber}`);
  if (decoded._tag === "Left") {
    throw new Error(`${noticeNumber} is no notice number`);
  }
  expect(getCodiceAvviso(decoded.right)).toBe(noticeNumber);
  expect(getIuv(decoded.right)).toBe(iuv);
});

it.each([
  ["77777777777012345678901234567", "77777777777", "012345678901234567"],
  ["7777777777701234567890123456", "", ""],
  [undefined, "", ""]
])("of %p, what is printed on the notice", (rptId, entityCode, noticeNumber) => {
  expect(printedCodes(rptId)).toEqual({ entityCode, noticeNumber });
});

it.each([
  ["TARI 2026", undefined, "TARI 2026"],
  ["/RFB/0123/12.50/TXT/ TARI 2026 ", "0123", "TARI 2026"],
  ["RFA/0123", "0123", "IUV 0123"],
  ["/RFS// 0123 /12.50", " 0123 ", "IUV  0123 "],
  ["RFA/", undefined, "RFA/"],
  ["RFX/0123", undefined, "RFX/0123"]
])("the description %p", (description, iuv, shown) => {
  expect(getTransactionIUV(description)).toBe(iuv);
  expect(cleanTransactionDescription(description)).toBe(shown);
});

it.each<[Detail_v2Enum | undefined, string | undefined]>([
  [undefined, undefined],
  ["PPT_SYSTEM_ERROR", I18n.t("wallet.errors.TECHNICAL")],
  ["PPT_SINTASSI_XSD", I18n.t("wallet.errors.DATA")],
  ["PAA_SYSTEM_ERROR", I18n.t("wallet.errors.EC")],
  ["PPT_PAGAMENTO_IN_CORSO", I18n.t("wallet.errors.ONGOING")],
  ["PAA_PAGAMENTO_ANNULLATO", I18n.t("wallet.errors.REVOKED")],
  ["PAA_PAGAMENTO_SCADUTO", I18n.t("wallet.errors.EXPIRED")],
  ["PAA_PAGAMENTO_DUPLICATO", I18n.t("wallet.errors.DUPLICATED")],
  ["PAA_PAGAMENTO_SCONOSCIUTO", I18n.t("wallet.errors.NOT_FOUND")],
  ["PPT_RT_DUPLICATA", I18n.t("wallet.errors.GENERIC_ERROR")]
])("the citizen reads why a notice can't be paid: %s", (detail, text) => {
  expect(getErrorDescriptionV2(detail)).toBe(text);
});
