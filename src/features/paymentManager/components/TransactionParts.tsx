/** What the pages of a paid notice tell alike. */
import { View } from "react-native";
import type { Transaction } from "@/features/paymentManager/api/records";
import { getTransactionFee } from "@/features/paymentManager/texts";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import { CopyButtonComponent } from "@/ui/classic/controls";
import { ZelvoStyles } from "@/ui/classic/theme";
import { DetailRow } from "./DetailRow";
import { SummaryItem } from "./PaymentSummaryComponent";

/**
 * Rows for the amount, the fee and the total, in that order. The total is read from grandTotal and
 * not added up from the rows above it, so a change to the fee row leaves it untouched.
 */
export const TransactionAmounts = ({ transaction }: { transaction: Transaction }) => {
  // A falsy fee drops its row altogether. It is shown as it comes, already a text, whereas the two
  // amounts are numbers of cents that are formatted here.
  const fee = getTransactionFee(transaction);
  return (
    <>
      <DetailRow
        label={I18n.t("wallet.firstTransactionSummary.amount")}
        value={formatNumberCentsToAmount(transaction.amount.amount, true)}
      />
      {fee && <DetailRow label={I18n.t("wallet.firstTransactionSummary.fee")} value={fee} />}
      <DetailRow
        isTotal
        label={I18n.t("wallet.firstTransactionSummary.total")}
        value={formatNumberCentsToAmount(transaction.grandTotal.amount, true)}
      />
    </>
  );
};

/**
 * The number is turned into the same plain digits for display and for copying, so what lands on
 * the clipboard matches what is read on the page.
 */
export const TransactionId = ({ id }: { id: number }) => (
  <View style={ZelvoStyles.rowSpaceBetween}>
    <SummaryItem label={I18n.t("wallet.firstTransactionSummary.idTransaction")} value={`${id}`} />
    <CopyButtonComponent textToCopy={`${id}`} />
  </View>
);
