/** All receipts, month by month. */
import { memo, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import * as pot from "@/core/pot";
import { ButtonLink, type ButtonLinkProps } from "@/design/Button";
import { ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import { VSpacer } from "@/design/Spacers";
import { trackPaymentsReceiptListing } from "@/features/payments/analytics";
import type { NoticeListItem } from "@/features/payments/api/receipts/records";
import { PaymentsHomeEmptyScreenContent } from "@/features/payments/components/home/PaymentsHomeEmptyScreenContent";
import { PaymentsBizEventsListItemTransaction } from "@/features/payments/components/receipts/PaymentsBizEventsListItemTransaction";
import { openOlderTransactions } from "@/features/payments/navigation";
import { groupTransactionsByMonth } from "@/features/payments/receipts";
import { isPaymentsTransactionsEmptySelector } from "@/features/payments/store/home";
import {
  allReceipts,
  continuationTokenSelector,
  walletTransactionBizEventsListPotSelector
} from "@/features/payments/store/receipts";
import { getPaymentsBizEventsTransactionsAction } from "@/features/payments/store/receiptsActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useToday } from "@/ui/hooks/useNow";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useSource } from "@/ui/hooks/useSource";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { PagedList } from "@/ui/PagedList";
import { PageTitle } from "@/ui/PageTitle";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

const LOADING_ROWS = 5;

type Row =
  | { readonly month: string }
  | { readonly receipt: NoticeListItem; readonly isFirstOfMonth: boolean };

const toRows = (receipts: ReadonlyArray<NoticeListItem>, today: Date): ReadonlyArray<Row> =>
  groupTransactionsByMonth(receipts, today).flatMap(({ title, data }) => [
    { month: title },
    ...data.map((receipt, index) => ({ receipt, isFirstOfMonth: index === 0 }))
  ]);

const keyOf = (row: Row) =>
  "month" in row ? `month_${row.month}` : `transaction_${row.receipt.eventId}`;

const Month = memo(ListItemHeader);

const renderRow = ({ item }: { item: Row }) =>
  "month" in item ? (
    <Month label={item.month} />
  ) : (
    <>
      {!item.isFirstOfMonth && <Divider />}
      <PaymentsBizEventsListItemTransaction transaction={item.receipt} />
    </>
  );

const olderTransactionsLink = (): ButtonLinkProps => ({
  icon: "history",
  label: I18n.t("features.payments.transactions.showLegacyTransactions"),
  onPress: () => openOlderTransactions("payments_receipt_listing")
});

export const PaymentsTransactionBizEventsListScreen = () => {
  const dispatch = useZelvoDispatch();
  const receipts = useZelvoSelector(walletTransactionBizEventsListPotSelector);
  const continuationToken = useZelvoSelector(continuationTokenSelector);
  useSource(allReceipts);
  const held = pot.toUndefined(receipts);
  const isLoading = pot.isLoading(receipts);
  /** `load` asks for the next page, or the first one */
  const [hasFailed, load] = useFailure(pot.isError(receipts), isLoading, () =>
    dispatch(
      continuationToken === undefined
        ? allReceipts.request()
        : getPaymentsBizEventsTransactionsAction.request({ continuationToken })
    )
  );
  const today = useToday();
  const rows = useMemo(() => toRows(held ?? [], today), [held, today]);
  const { bottom } = useSafeAreaInsets();
  const [titleHeight, setTitleHeight] = useState(0);
  const contentOffsetY = useSharedValue(0);
  useOnFirstRender(trackPaymentsReceiptListing);

  const isEmpty = useZelvoSelector(isPaymentsTransactionsEmptySelector);
  const isFailure = hasFailed && !held;
  const title = I18n.t("features.payments.transactions.title");
  useHeaderSecondLevel({
    title,
    supportRequest: true,
    scrollValues: isFailure || isEmpty ? undefined : { contentOffsetY, triggerOffset: titleHeight }
  });

  if (isFailure) {
    return (
      <OperationResultScreenContent
        isHeaderVisible
        pictogram="umbrellaNew"
        title={I18n.t("global.genericError")}
        action={{ label: I18n.t("global.buttons.retry"), onPress: load }}
        secondaryAction={olderTransactionsLink()}
      />
    );
  }
  if (isEmpty) {
    return (
      <ZelvoScrollView contentContainerStyle={{ flexGrow: 1 }}>
        <PaymentsHomeEmptyScreenContent withPictogram />
      </ZelvoScrollView>
    );
  }
  return (
    <PagedList
      testID="receipts"
      onEndReachedThreshold={0.25}
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderRow}
      ListHeaderComponent={
        <View onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}>
          <PageTitle>{title}</PageTitle>
        </View>
      }
      ListFooterComponent={
        isLoading ? (
          <View aria-hidden>
            {[...Array(LOADING_ROWS).keys()].map(row => (
              <ListItemTransaction key={row} isLoading title="" subtitle="" />
            ))}
          </View>
        ) : continuationToken !== undefined ? undefined : (
          <View style={styles.end}>
            <VSpacer size={16} />
            <ButtonLink {...olderTransactionsLink()} />
          </View>
        )
      }
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      held={held}
      isBusy={pot.isLoadingOrUpdating(receipts)}
      onEnd={() => {
        if (continuationToken !== undefined) {
          load();
        }
      }}
      onRetry={hasFailed && load}
      // newer ones come above what the citizen reads
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      onScroll={({ nativeEvent }) => contentOffsetY.set(nativeEvent.contentOffset.y)}
      scrollEventThrottle={8}
    />
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  end: { marginTop: 12, alignSelf: "center" }
});
