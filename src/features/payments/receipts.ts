/** How receipts are told to the citizen. */

import { isSameYear } from "date-fns/isSameYear";
import type {
  InfoNotice,
  NoticeListItem,
  UserDetail
} from "@/features/payments/api/receipts/records";
import { getLogoForInstitution } from "@/features/services/api/logos";
import { formatNumberAmount } from "@/i18n/amounts";
import { format } from "@/i18n/dates";

interface MonthOfReceipts {
  readonly title: string;
  readonly data: ReadonlyArray<NoticeListItem>;
}

/** In the order in which the months first come. */
export const groupTransactionsByMonth = (
  receipts: ReadonlyArray<NoticeListItem>,
  today: Date
): ReadonlyArray<MonthOfReceipts> => {
  const months = new Map<string, Array<NoticeListItem>>();
  for (const receipt of receipts) {
    if (receipt.noticeDate) {
      const date = new Date(receipt.noticeDate);
      const title = format(date, isSameYear(date, today) ? "MMMM" : "MMMM YYYY");
      const month = months.get(title) ?? [];
      month.push(receipt);
      months.set(title, month);
    }
  }
  return Array.from(months, ([title, data]) => ({ title, data }));
};

/** "1.234,56", "1,234.56" and "1234.56" are the same amount. */
export const amountOf = (text: string): number =>
  Number.parseFloat(text.replace(/[.,](?=\d+[.,]\d)/g, "").replace(",", "."));

export const formatAmountText = (amount: string): string => {
  const value = amountOf(amount);
  return Number.isNaN(value) ? "" : formatNumberAmount(value, true, "right");
};

/** With the fee: "13.50". */
export const calculateTotalAmount = (
  notice?: Pick<InfoNotice, "amount" | "fee">
): string | undefined => {
  const amount = notice?.amount ? amountOf(notice.amount) : Number.NaN;
  const fee = notice?.fee ? amountOf(notice.fee) : 0;
  return Number.isNaN(amount) ? undefined : (amount + (Number.isNaN(fee) ? 0 : fee)).toFixed(2);
};

export const getPayerInfoLabel = (payer?: UserDetail): string =>
  [payer?.name?.trim(), payer?.taxCode.trim() && `(${payer.taxCode.trim()})`]
    .filter(Boolean)
    .join("\n");

export const getTransactionLogo = ({ payeeTaxCode }: Pick<NoticeListItem, "payeeTaxCode">) =>
  payeeTaxCode ? getLogoForInstitution(payeeTaxCode)[0] : undefined;
