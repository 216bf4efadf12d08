/** How a payment notice is told to the citizen. */
import * as E from "fp-ts/Either";
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import {
  type PaymentNoticeNumber,
  PaymentNoticeNumberFromString,
  type RptId,
  RptIdFromString
} from "@/core/codecs/paymentNotice";
import { I18n } from "@/i18n/engine";
import { getV2ErrorMainType } from "./store/problemDetails";

/** In groups of four digits. */
export const formatPaymentNoticeNumber = (noticeNumber: string): string =>
  noticeNumber.replace(/\d{4}/g, "$&  ").trim();

/** The 18 digits that are printed on the notice. */
export const getCodiceAvviso = ({ paymentNoticeNumber }: RptId): string =>
  PaymentNoticeNumberFromString.encode(paymentNoticeNumber);

const iuvOf = (notice: PaymentNoticeNumber) => {
  switch (notice.auxDigit) {
    case "0":
    case "3":
      return notice.iuv13;
    case "1":
      return notice.iuv17;
    case "2":
      return notice.iuv15;
  }
};
export const getIuv = ({ paymentNoticeNumber }: RptId): string => iuvOf(paymentNoticeNumber);

/** Of a description in the form that only the payments platform reads: "/RFB/" and the IUV. */
export const getTransactionIUV = (description: string): string | undefined =>
  /^\/?RF[ABS]\//.test(description.trim())
    ? description
        .trim()
        .split("/")
        .filter(segment => segment.trim())[1]
    : undefined;

const TEXT = "TXT/";

/** Without what only the payments platform reads. */
export const cleanTransactionDescription = (description: string): string => {
  const textStart = description.lastIndexOf(TEXT);
  if (textStart >= 0) {
    return description.slice(textStart + TEXT.length).trim();
  }
  const iuv = getTransactionIUV(description);
  return iuv ? `${I18n.t("payment.IUV")} ${iuv}` : description;
};

/** Why a notice can't be paid. */
export const getErrorDescriptionV2 = (detail: Detail_v2Enum | undefined): string | undefined => {
  const type = getV2ErrorMainType(detail);
  return type && I18n.t(`wallet.errors.${type === "UNCOVERED" ? "GENERIC_ERROR" : type}`);
};

/** The two codes printed on a notice, from its 29 digits; empty texts if those aren't valid. */
export const printedCodes = (rptId = "") => {
  const digits = E.isRight(RptIdFromString.decode(rptId)) ? rptId : "";
  return { entityCode: digits.slice(0, 11), noticeNumber: digits.slice(11) };
};
