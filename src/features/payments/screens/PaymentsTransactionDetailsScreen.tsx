/** One payment of the time before there were receipts. */
import { useEffect, useState } from "react";
import * as pot from "@/core/pot";
import type { Psp } from "@/features/paymentManager/api/records";
import { fetchPsp } from "@/features/paymentManager/store/transactionsActions";
import { ReceiptPaper } from "@/features/payments/components/receipts/ReceiptPaper";
import { WalletTransactionHeadingSection } from "@/features/payments/components/transactions/WalletTransactionHeadingSection";
import { WalletTransactionInfoSection } from "@/features/payments/components/transactions/WalletTransactionInfoSection";
import { PaymentsTransactionRoutes } from "@/features/payments/store/routes";
import {
  getPaymentsTransactionDetailsAction,
  walletTransactionDetailsPotSelector
} from "@/features/payments/store/transactionDetails";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

/** Nothing until the payment manager has told it. */
const useProvider = (idPsp: number | undefined) => {
  const dispatch = useZelvoDispatch();
  const [provider, setProvider] = useState<{ readonly idPsp: number; readonly psp: Psp }>();
  useEffect(() => {
    if (idPsp !== undefined) {
      dispatch(fetchPsp.request({ idPsp, onSuccess: ({ payload }) => setProvider(payload) }));
    }
  }, [dispatch, idPsp]);
  return provider?.idPsp === idPsp ? provider?.psp : undefined;
};

export const PaymentsTransactionDetailsScreen = () => {
  const { transactionId } = useScreenParams(PaymentsTransactionRoutes.PAYMENT_TRANSACTION_DETAILS);
  const dispatch = useZelvoDispatch();
  useEffect(() => {
    dispatch(getPaymentsTransactionDetailsAction.request({ transactionId }));
  }, [dispatch, transactionId]);

  const details = useZelvoSelector(walletTransactionDetailsPotSelector);
  const held = pot.toUndefined(details);
  // the one opened before never shows
  const transaction = held?.id === transactionId ? held : undefined;
  const isLoading = pot.isLoading(details) || held !== transaction;
  const psp = useProvider(transaction?.idPsp);
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("transaction.details.title") }}
      contextualHelp={emptyContextualHelp}
      faqCategories={["wallet_transaction"]}
      headerActionsProp={{ showHelp: true }}
    >
      <ReceiptPaper
        paper={
          <WalletTransactionHeadingSection
            transaction={transaction}
            psp={psp}
            isLoading={isLoading}
          />
        }
      >
        <WalletTransactionInfoSection transaction={transaction} psp={psp} loading={isLoading} />
      </ReceiptPaper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
