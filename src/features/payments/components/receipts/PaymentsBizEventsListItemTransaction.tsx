import { memo } from "react";
import { Avatar } from "@/design/Avatar";
import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import type { NoticeListItem } from "@/features/payments/api/receipts/records";
import { formatAmountText, getTransactionLogo } from "@/features/payments/receipts";
import { PaymentsTransactionBizEventsRoutes } from "@/features/payments/store/routes";
import { getAccessibleAmountText } from "@/i18n/amounts";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";

const open = ({ eventId, isPayer }: NoticeListItem) =>
  NavigationService.navigate(
    PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_NAVIGATOR,
    {
      screen: PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_DETAILS,
      params: { transactionId: eventId, isPayer }
    }
  );

/** A receipt in a list, drawn once whatever the list does around it. It leads to its details. */
export const PaymentsBizEventsListItemTransaction = memo(
  ({ transaction }: { transaction: NoticeListItem }) => {
    const { payeeName = "", noticeDate, isCart } = transaction;
    const title = isCart ? I18n.t("features.payments.transactions.multiplePayment") : payeeName;
    const amount = formatAmountText(transaction.amount);
    const date = (pattern: string) => noticeDate && format(new Date(noticeDate), pattern);
    return (
      <ListItemTransaction
        title={title}
        subtitle={date("DD MMM YYYY, HH:mm")}
        transactionAmount={amount}
        paymentLogoIcon={
          (isCart ? undefined : getTransactionLogo(transaction)) ?? <Avatar size="small" />
        }
        accessibilityLabel={[
          title,
          date("DD MMMM YYYY, HH:mm"),
          getAccessibleAmountText(amount)
        ].join("; ")}
        onPress={() => open(transaction)}
      />
    );
  }
);
