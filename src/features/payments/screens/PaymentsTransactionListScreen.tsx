/** What the citizen paid before there were receipts. */
import { memo, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import * as pot from "@/core/pot";
import { Banner } from "@/design/Banner";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import { VSpacer } from "@/design/Spacers";
import type { Transaction } from "@/features/paymentManager/api/records";
import {
  areMoreTransactionsAvailable,
  getTransactionsLoadedLength,
  isPaymentsLegacyTransactionsEmptySelector,
  latestTransactionsSelector
} from "@/features/paymentManager/store/transactions";
import {
  fetchTransactionsRequest,
  fetchTransactionsRequestWithExpBackoff
} from "@/features/paymentManager/store/transactionsActions";
import {
  trackPaymentsReceiptOldListing,
  trackPaymentsReceiptOldListingInfo
} from "@/features/payments/analytics";
import { PaymentsLegacyListItemTransaction } from "@/features/payments/components/transactions/PaymentsLegacyListItemTransaction";
import { PaymentsLegacyTransactionsEmptyContent } from "@/features/payments/components/transactions/PaymentsLegacyTransactionsEmptyContent";
import { usePaymentsLegacyAttachmentBottomSheet } from "@/features/payments/hooks/usePaymentsLegacyAttachmentBottomSheet";
import { PaymentsTransactionRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useFirstRender, useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { PagedList } from "@/ui/PagedList";
import { PageTitle } from "@/ui/PageTitle";

const LOADING_ROWS = 5;

const open = ({ id }: Transaction) =>
  NavigationService.navigate(PaymentsTransactionRoutes.PAYMENT_TRANSACTION_NAVIGATOR, {
    screen: PaymentsTransactionRoutes.PAYMENT_TRANSACTION_DETAILS,
    params: { transactionId: id }
  });

const renderRow = ({ item }: { item: Transaction }) => (
  <PaymentsLegacyListItemTransaction transaction={item} onPressTransaction={open} />
);

const Separator = memo(() => <Divider />);

export const PaymentsTransactionListScreen = () => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const theme = useZelvoTheme();
  const { bottom } = useSafeAreaInsets();
  const transactions = useZelvoSelector(latestTransactionsSelector);
  const loadedLength = useZelvoSelector(getTransactionsLoadedLength);
  const hasMore = useZelvoSelector(areMoreTransactionsAvailable);
  const isEmpty = useZelvoSelector(isPaymentsLegacyTransactionsEmptySelector);
  const [headerHeight, setHeaderHeight] = useState(0);
  const contentOffsetY = useSharedValue(0);
  const { bottomSheet, present } = usePaymentsLegacyAttachmentBottomSheet();

  const fetchPage = (start: number) => dispatch(fetchTransactionsRequestWithExpBackoff({ start }));
  // at the first render, the store still holds how an earlier visit ended
  const isBeginning = useFirstRender();
  useOnFirstRender(() => {
    trackPaymentsReceiptOldListing();
    fetchPage(0);
  });
  const isLoading = isBeginning || pot.isLoading(transactions);
  const rows = pot.getOrElse(transactions, []);
  /** `retry` asks for the next page, or the first one */
  const [hasFailed, retry] = useFailure(pot.isError(transactions), isLoading, () =>
    fetchPage(loadedLength)
  );
  const isFailure = hasFailed && rows.length === 0;
  useRetryOnReturn(!isLoading && pot.isError(transactions) && rows.length === 0, () =>
    dispatch(fetchTransactionsRequest({ start: 0, isSilent: true }))
  );
  // a page that brings nothing new doesn't lead to the next one
  const held = useMemo(() => ({ loadedLength }), [loadedLength]);

  const title = I18n.t("features.payments.transactions.legacy.title");
  useHeaderSecondLevel({
    title,
    supportRequest: true,
    scrollValues: isFailure ? undefined : { contentOffsetY, triggerOffset: headerHeight }
  });

  if (isFailure) {
    return (
      <OperationResultScreenContent
        isHeaderVisible
        pictogram="umbrellaNew"
        title={I18n.t("global.genericError")}
        action={{ label: I18n.t("global.buttons.retry"), onPress: retry }}
        secondaryAction={{
          label: I18n.t("global.buttons.back"),
          onPress: () => navigation.goBack()
        }}
      />
    );
  }
  return (
    <>
      <PagedList
        testID="older_transactions"
        onEndReachedThreshold={0.25}
        data={rows}
        keyExtractor={({ id }) => `transaction_${id}`}
        renderItem={renderRow}
        ItemSeparatorComponent={Separator}
        ListHeaderComponent={
          <View onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
            <PageTitle color={theme["textHeading-default"]} accessibilityLabel={title}>
              {title}
            </PageTitle>
            <VSpacer size={16} />
            {!isEmpty && (
              <>
                <Banner
                  size="big"
                  color="neutral"
                  pictogramName="workInProgress"
                  content={I18n.t("features.payments.transactions.legacy.banner.content")}
                  action={I18n.t("features.payments.transactions.legacy.banner.action")}
                  onPress={() => {
                    trackPaymentsReceiptOldListingInfo();
                    present();
                  }}
                />
                <VSpacer size={16} />
              </>
            )}
          </View>
        }
        ListEmptyComponent={
          isEmpty && !isLoading && !hasMore ? (
            <PaymentsLegacyTransactionsEmptyContent withPictogram />
          ) : undefined
        }
        ListFooterComponent={
          isLoading ? (
            <View aria-hidden>
              {[...Array(LOADING_ROWS).keys()].map(row => (
                <ListItemTransaction key={row} isLoading title="" subtitle="" />
              ))}
            </View>
          ) : undefined
        }
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
        held={pot.isSome(transactions) ? held : undefined}
        isBusy={isLoading}
        onEnd={() => {
          if (hasMore) {
            fetchPage(loadedLength);
          }
        }}
        onRetry={hasFailed && hasMore && retry}
        onScroll={({ nativeEvent }) => contentOffsetY.set(nativeEvent.contentOffset.y)}
        scrollEventThrottle={8}
      />
      {bottomSheet}
    </>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
