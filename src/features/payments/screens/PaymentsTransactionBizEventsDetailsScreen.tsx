import * as pot from "@/core/pot";
import { OriginEnum } from "@/features/payments/api/receipts/records";
import { PaymentsBizEventsTransactionHeadingSection } from "@/features/payments/components/receipts/PaymentsBizEventsTransactionHeadingSection";
import { PaymentsBizEventsTransactionInfoSection } from "@/features/payments/components/receipts/PaymentsBizEventsTransactionInfoSection";
import { ReceiptPaper } from "@/features/payments/components/receipts/ReceiptPaper";
import { useReceiptDocument } from "@/features/payments/hooks/useReceiptDocument";
import { walletTransactionBizEventsDetailsPotSelector } from "@/features/payments/store/receipts";
import { getPaymentsBizEventsTransactionDetailsAction } from "@/features/payments/store/receiptsActions";
import { PaymentsTransactionBizEventsRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailedLoad } from "@/ui/hooks/useFailedLoad";
import { useFirstRender, useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const PaymentsTransactionBizEventsDetailsScreen = () => {
  const params = useScreenParams(
    PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_DETAILS
  );
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const held = useZelvoSelector(walletTransactionBizEventsDetailsPotSelector);
  const { isFetching, fetchDocument } = useReceiptDocument(params.transactionId);

  const load = () => {
    dispatch(getPaymentsBizEventsTransactionDetailsAction.request(params));
  };
  // at the first render, the store still holds the receipt opened before
  const details = useFirstRender() ? pot.noneLoading : held;
  useOnFirstRender(load);
  const [hasFailed, retry] = useFailedLoad(pot.isError(details), pot.isLoading(details), load);

  if (hasFailed) {
    const again = I18n.t("global.buttons.retry");
    const back = I18n.t("global.buttons.back");
    return (
      <OperationResultScreenContent
        isHeaderVisible
        pictogram="umbrellaNew"
        title={I18n.t("transaction.details.error.title")}
        action={{ label: again, accessibilityLabel: again, onPress: retry }}
        secondaryAction={{
          label: back,
          accessibilityLabel: back,
          onPress: () => navigation.goBack()
        }}
      />
    );
  }
  const transaction = pot.toUndefined(details);
  const isLoading = pot.isLoading(details);
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("transaction.details.title") }}
      contextualHelp={emptyContextualHelp}
      faqCategories={["wallet_transaction"]}
      headerActionsProp={{ showHelp: true }}
      actions={
        // the former payment system left no documents
        transaction?.infoNotice?.origin === OriginEnum.PM
          ? undefined
          : {
              type: "SingleButton",
              primary: {
                label: I18n.t("features.payments.transactions.receipt.download"),
                loading: isFetching,
                disabled: isFetching,
                onPress: fetchDocument
              }
            }
      }
    >
      <ReceiptPaper
        paper={
          <PaymentsBizEventsTransactionHeadingSection
            transaction={transaction}
            isLoading={isLoading}
          />
        }
      >
        <PaymentsBizEventsTransactionInfoSection transaction={transaction} loading={isLoading} />
      </ReceiptPaper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
