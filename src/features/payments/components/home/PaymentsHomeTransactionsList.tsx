import { Fragment } from "react";
import { View } from "react-native";
import Animated, { LinearTransition } from "react-native-reanimated";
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
import { useZelvoSelector } from "@/ui/hooks/store";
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

/** `enforcedLoadingState`: something else of the tab still loads for the first time */
export const PaymentsHomeTransactionsList = ({
  enforcedLoadingState
}: {
  enforcedLoadingState: boolean;
}) => {
  const latest = useZelvoSelector(walletLatestTransactionsBizEventsListPotSelector);
  const isEmpty = useZelvoSelector(isPaymentsLatestTransactionsEmptySelector);
  if (isEmpty) {
    return <PaymentsHomeEmptyScreenContent />;
  }
  const isLoading = enforcedLoadingState || (pot.isLoading(latest) && pot.isNone(latest));
  // what could not be loaded keeps its place until the citizen pulls
  const receipts = isLoading ? undefined : pot.toUndefined(latest);
  return (
    <Animated.View style={{ flexGrow: 1 }} layout={LinearTransition.duration(200)}>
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
      {receipts ? (
        <View testID={testID}>
          {receipts.map((receipt, index) => (
            <Fragment key={`transaction_${receipt.eventId}`}>
              {index > 0 && <Divider />}
              <PaymentsBizEventsListItemTransaction transaction={receipt} />
            </Fragment>
          ))}
        </View>
      ) : (
        <View testID={`${testID}-loading`} aria-hidden>
          {[...Array(LOADING_ROWS).keys()].map(row => (
            <ListItemTransaction key={row} isLoading title="" subtitle="" />
          ))}
        </View>
      )}
    </Animated.View>
  );
};
