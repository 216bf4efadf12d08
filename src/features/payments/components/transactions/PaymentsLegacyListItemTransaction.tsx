import { memo } from "react";
import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import { isSuccessTransaction, type Transaction } from "@/features/paymentManager/api/records";
import { getAccessibleAmountText } from "@/i18n/amounts";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { formatNumberCurrencyCents } from "@/ui/formatters";

/** Drawn once, whatever the list does around it. */
export const PaymentsLegacyListItemTransaction = memo(
  ({
    transaction,
    onPressTransaction
  }: {
    transaction: Transaction;
    onPressTransaction: (transaction: Transaction) => void;
  }) => {
    const { merchant, created } = transaction;
    const amount = formatNumberCurrencyCents(transaction.amount.amount);
    const status = isSuccessTransaction(transaction) ? "success" : "failure";
    return (
      <ListItemTransaction
        accessible
        title={merchant}
        subtitle={format(created, "DD MMM YYYY, HH:mm")}
        transactionAmount={amount}
        transactionStatus={status}
        badgeText={I18n.t(`features.payments.transactions.status.${status}`)}
        accessibilityLabel={[
          merchant,
          format(created, "DD MMMM YYYY, HH:mm"),
          getAccessibleAmountText(amount)
        ].join("; ")}
        onPress={() => onPressTransaction(transaction)}
      />
    );
  }
);
