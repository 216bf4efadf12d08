import { Fragment } from "react";
import { View } from "react-native";
import * as pot from "@/core/pot";
import { Divider } from "@/design/Divider";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import { trackPaymentsOpenReceiptListing } from "@/features/payments/analytics";
import { PaymentsBizEventsListItemTransaction } from "@/features/payments/components/receipts/PaymentsBizEventsListItemTransaction";
import { isPaymentsLatestTransactionsEmptySelector } from "@/features/payments/store/home";
import { walletLatestTransactionsBizEventsListPotSelector } from "@/features/payments/store/receipts";
import { PaymentsTransactionBizEventsRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { Moving } from "@/platform/Moving";
import { useZelvoSelector } from "@/ui/hooks/store";
import { NotLoaded } from "@/ui/NotLoaded";
import { PaymentsHomeEmptyScreenContent } from "./PaymentsHomeEmptyScreenContent";

const LOADING_ROWS = 10;
const testID = "PaymentsHomeTransactionsListTestID";

const openAll = () => {
  trackPaymentsOpenReceiptListing();
  NavigationService.navigate(
    PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_NAVIGATOR,
    { screen: PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_LIST_SCREEN }
  );
};

interface TransactionsListProps {
  /** the tab still loads for the first time */
  enforcedLoadingState: boolean;
  onRetry: () => void;
}

export const PaymentsHomeTransactionsList = ({
  enforcedLoadingState: isLoading,
  onRetry
}: TransactionsListProps) => {
  const latest = useZelvoSelector(walletLatestTransactionsBizEventsListPotSelector);
  const isEmpty = useZelvoSelector(isPaymentsLatestTransactionsEmptySelector);
  if (isEmpty) {
    return <PaymentsHomeEmptyScreenContent />;
  }
  const receipts = pot.toUndefined(latest);
  return (
    <Moving style={{ flexGrow: 1 }}>
      <ListItemHeader
        label={I18n.t("features.payments.transactions.title")}
        endElement={
          isLoading
            ? undefined
            : {
                type: "buttonLink",
                componentProps: {
                  label: I18n.t("features.payments.transactions.button"),
                  onPress: openAll
                }
              }
        }
      />
      {isLoading ? (
        <View testID={`${testID}-loading`} aria-hidden>
          {[...Array(LOADING_ROWS).keys()].map(row => (
            <ListItemTransaction key={row} isLoading title="" subtitle="" />
          ))}
        </View>
      ) : receipts ? (
        <View testID={testID}>
          {receipts.map((receipt, index) => (
            <Fragment key={`transaction_${receipt.eventId}`}>
              {index > 0 && <Divider />}
              <PaymentsBizEventsListItemTransaction transaction={receipt} />
            </Fragment>
          ))}
        </View>
      ) : (
        <NotLoaded onRetry={onRetry} />
      )}
    </Moving>
  );
};
