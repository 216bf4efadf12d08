/** How a payment notice is told to the citizen. */
import { I18n } from "@/i18n/engine";

/** In groups of four digits. */
export const formatPaymentNoticeNumber = (noticeNumber: string): string =>
  noticeNumber.replace(/\d{4}/g, "$&  ").trim();

const TEXT = "TXT/";

/** Without what only the payments platform reads. */
export const cleanTransactionDescription = (description: string): string => {
  const textStart = description.lastIndexOf(TEXT);
  if (textStart >= 0) {
    return description.slice(textStart + TEXT.length).trim();
  }
  const iuv = /^\/?RF[ABS]\/([^/]+)/.exec(description.trim())?.[1];
  return iuv ? `${I18n.t("payment.IUV")} ${iuv}` : description;
};
