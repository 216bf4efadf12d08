/** One of the notices that a receipt is for. */
import { Fragment } from "react";
import { Divider } from "@/design/Divider";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ContentWrapper } from "@/design/Stack";
import { trackPaymentsOpenSubReceipt } from "@/features/payments/analytics";
import { formatAmountText, getPayerInfoLabel } from "@/features/payments/receipts";
import { PaymentsTransactionBizEventsRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

export const PaymentsTransactionBizEventsCartItemDetailsScreen = () => {
  const { cartItem } = useScreenParams(
    PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_CART_ITEM_DETAILS
  );
  useOnFirstRender(trackPaymentsOpenSubReceipt);
  const { subject, amount, payee, debtor, refNumberValue } = cartItem;
  const facts = (
    [
      ["amount", formatAmountText(amount)],
      ["creditor", payee?.name],
      ["debtor", getPayerInfoLabel(debtor)],
      ["noticeCode", refNumberValue],
      ["taxCode", payee?.taxCode]
    ] as const
  ).filter(([, value]) => value);
  return (
    <ZelvoScrollViewWithLargeHeader title={{ label: subject }}>
      <ContentWrapper>
        {facts.map(([name, value], index) => (
          <Fragment key={name}>
            {index > 0 && <Divider />}
            <ListItemInfo
              label={I18n.t(`transaction.details.operation.${name}`)}
              value={value}
              numberOfLines={4}
            />
          </Fragment>
        ))}
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
