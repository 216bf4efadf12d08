import { useEffect } from "react";
import { getErrorFromNetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { ZelvoToast } from "@/design/toasts";
import {
  getReceiptEventProperties,
  trackPaymentsDownloadReceiptAction,
  trackPaymentsDownloadReceiptError
} from "@/features/payments/analytics";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import { walletTransactionsBizEventsReceiptPotSelector } from "@/features/payments/store/receipts";
import { getPaymentsBizEventsReceiptAction } from "@/features/payments/store/receiptsActions";
import { PaymentsTransactionBizEventsRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { isRoomFailure } from "@/platform/room";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnceInFront } from "@/ui/hooks/useWhenInFront";

/** A press brings the receipt's document, and shows it as soon as the citizen has the receipt in front. */
export const useReceiptDocument = (transactionId: string) => {
  const { dispatch, getState } = useZelvoStore();
  const navigation = useZelvoNavigation();
  const document = useZelvoSelector(walletTransactionsBizEventsReceiptPotSelector);
  const onceInFront = useOnceInFront();
  useEffect(
    () =>
      navigation.addListener("beforeRemove", () =>
        dispatch(getPaymentsBizEventsReceiptAction.cancel())
      ),
    [navigation, dispatch]
  );

  const eventProperties = () => getReceiptEventProperties(paymentAnalyticsDataSelector(getState()));
  return {
    isFetching: pot.isLoading(document),
    fetchDocument: () => {
      trackPaymentsDownloadReceiptAction(eventProperties());
      dispatch(
        getPaymentsBizEventsReceiptAction.request({
          transactionId,
          onSuccess: () =>
            onceInFront(() =>
              navigation.navigate(
                PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_PREVIEW_SCREEN
              )
            ),
          onError: () => {
            trackPaymentsDownloadReceiptError(eventProperties());
            const answer = walletTransactionsBizEventsReceiptPotSelector(getState());
            const lacksRoom =
              pot.isError(answer) && isRoomFailure(getErrorFromNetworkError(answer.error));
            ZelvoToast.error(
              I18n.t(
                lacksRoom ? "global.noRoom.title" : "features.payments.transactions.receipt.error"
              )
            );
          }
        })
      );
    }
  };
};
