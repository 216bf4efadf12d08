import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import { formatNumberCentsToAmount } from "@/i18n/amounts";

interface PaymentNoticeListItemProps {
  /** 18 digits */
  paymentNoticeNumber: string;
  organizationFiscalCode: string;
  /** digits only */
  amountInEuroCents: string;
  onPress: () => void;
}

export const PaymentNoticeListItem = ({
  paymentNoticeNumber,
  organizationFiscalCode,
  amountInEuroCents,
  onPress
}: PaymentNoticeListItemProps) => (
  <ListItemTransaction
    title={paymentNoticeNumber}
    subtitle={organizationFiscalCode}
    transactionStatus="success"
    transactionAmount={formatNumberCentsToAmount(
      Number.parseInt(amountInEuroCents, 10) || 0,
      true,
      "right"
    )}
    hasChevronRight
    onPress={onPress}
  />
);
