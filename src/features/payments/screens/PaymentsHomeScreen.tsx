/** What the citizen pays with, and what they have paid last. */

import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";
import {
  getPaymentsHomeEventProperties,
  trackPaymentStartDataEntry,
  trackPaymentsHome
} from "@/features/payments/analytics";
import { PaymentsAlertStatus } from "@/features/payments/components/home/PaymentsAlertStatus";
import { PaymentsHomeEmptyScreenContent } from "@/features/payments/components/home/PaymentsHomeEmptyScreenContent";
import { PaymentsHomeTransactionsList } from "@/features/payments/components/home/PaymentsHomeTransactionsList";
import { PaymentsHomeUserMethodsList } from "@/features/payments/components/home/PaymentsHomeUserMethodsList";
import { openNoticeScanner } from "@/features/payments/navigation";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import {
  isPaymentsLatestTransactionsEmptySelector,
  isPaymentsSectionEmptySelector,
  isPaymentsSectionLoadingFirstTimeSelector,
  isPaymentsSectionLoadingSelector
} from "@/features/payments/store/home";
import { savedMethods } from "@/features/payments/store/methods";
import { getPaymentsWalletUserMethods } from "@/features/payments/store/methodsActions";
import { latestReceipts } from "@/features/payments/store/receipts";
import { getPaymentsLatestBizEventsTransactionsAction } from "@/features/payments/store/receiptsActions";
import { I18n } from "@/i18n/engine";
import { Moving } from "@/platform/Moving";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useSource } from "@/ui/hooks/useSource";
import { useUntilLoaded } from "@/ui/hooks/useUntilLoaded";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

interface ContentProps {
  /** nothing was answered yet */
  isFirstLoad: boolean;
  onRetry: () => void;
}

const PaymentsHomeScreenContent = ({ isFirstLoad, onRetry }: ContentProps) => {
  const isEmpty = useZelvoSelector(isPaymentsSectionEmptySelector);
  return isEmpty ? (
    <PaymentsHomeEmptyScreenContent withPictogram />
  ) : (
    <>
      <PaymentsHomeUserMethodsList enforcedLoadingState={isFirstLoad} onRetry={onRetry} />
      <PaymentsHomeTransactionsList enforcedLoadingState={isFirstLoad} onRetry={onRetry} />
    </>
  );
};

export const PaymentsHomeScreen = () => {
  const { dispatch, getState } = useZelvoStore();
  const hasNoReceipts = useZelvoSelector(isPaymentsLatestTransactionsEmptySelector);
  // until both lists have had an answer, or a failure
  const isFirstLoad =
    useUntilLoaded(false, useZelvoSelector(isPaymentsSectionLoadingFirstTimeSelector)) ?? true;
  const isLoading = useZelvoSelector(isPaymentsSectionLoadingSelector);
  const isVisited = useIsFocused() && !isFirstLoad;
  const [refreshing, setRefreshing] = useState(false);
  useSource(savedMethods);
  useSource(latestReceipts);

  const eventProperties = () =>
    getPaymentsHomeEventProperties(paymentAnalyticsDataSelector(getState()));
  const trackVisit = useEffectEvent(() => trackPaymentsHome(eventProperties()));
  useEffect(() => {
    if (isVisited) {
      trackVisit();
    }
  }, [isVisited]);
  useEffect(() => {
    if (!isLoading) {
      setRefreshing(false);
    }
  }, [isLoading]);

  const refresh = () => {
    setRefreshing(true);
    dispatch(getPaymentsWalletUserMethods.request());
    dispatch(getPaymentsLatestBizEventsTransactionsAction.request());
  };
  return (
    <ZelvoScrollView
      excludeSafeAreaMargins
      refreshControlProps={{ refreshing, onRefresh: refresh }}
      contentContainerStyle={{ flexGrow: 1 }}
      actions={
        hasNoReceipts || isFirstLoad
          ? undefined
          : {
              type: "SingleButton",
              primary: {
                label: I18n.t("features.payments.cta"),
                icon: "qrCode",
                iconPosition: "end",
                testID: "PaymentsHomeScreenTestID-cta",
                onPress: () => {
                  trackPaymentStartDataEntry(eventProperties());
                  openNoticeScanner();
                }
              }
            }
      }
    >
      <PaymentsAlertStatus />
      <Moving style={{ flexGrow: 1 }}>
        <PaymentsHomeScreenContent isFirstLoad={isFirstLoad} onRetry={refresh} />
      </Moving>
    </ZelvoScrollView>
  );
};
