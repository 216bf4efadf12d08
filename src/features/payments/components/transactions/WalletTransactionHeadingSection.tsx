/** What was paid, and what it cost in all. */
import { Divider } from "@/design/Divider";
import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import { VSpacer } from "@/design/Spacers";
import type { Dettaglio, Psp, Transaction } from "@/features/paymentManager/api/records";
import {
  FeeAmountSection,
  ReceiptTotalAmount
} from "@/features/payments/components/receipts/ReceiptPaper";
import { cleanTransactionDescription, getTransactionIUV } from "@/features/payments/notices";
import { PaymentsTransactionRoutes } from "@/features/payments/store/routes";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { useZelvoNavigation } from "@/navigation/service/hooks";

const euro = (cents: number) => formatNumberCentsToAmount(cents, true, "right");

const WalletTransactionDetailsList = ({
  transaction,
  loading,
  onPress
}: {
  transaction?: Transaction;
  loading: boolean;
  onPress: (details: Dettaglio) => void;
}) => {
  if (loading) {
    return <ListItemTransaction isLoading title="" subtitle="" />;
  }
  if (!transaction) {
    return undefined;
  }
  const { description, merchant, amount } = transaction;
  return (
    <>
      <ListItemTransaction
        title={cleanTransactionDescription(description)}
        subtitle={merchant}
        transactionStatus="success"
        transactionAmount={euro(amount.amount)}
        hasChevronRight
        onPress={() =>
          onPress({
            importo: amount.amount,
            enteBeneficiario: merchant,
            IUV: getTransactionIUV(description)
          })
        }
      />
      <Divider />
    </>
  );
};

export const WalletTransactionHeadingSection = ({
  transaction,
  psp,
  isLoading
}: {
  transaction?: Transaction;
  psp?: Psp;
  isLoading: boolean;
}) => {
  const navigation = useZelvoNavigation();
  const { grandTotal, fee } = transaction ?? {};
  return (
    <>
      <WalletTransactionDetailsList
        transaction={transaction}
        loading={isLoading}
        onPress={operationDetails => {
          if (transaction) {
            navigation.navigate(PaymentsTransactionRoutes.PAYMENT_TRANSACTION_OPERATION_DETAILS, {
              operationDetails,
              operationName: transaction.description,
              operationSubject: transaction.description
            });
          }
        }}
      />
      <VSpacer size={8} />
      <ReceiptTotalAmount
        totalAmount={grandTotal?.amount ? euro(grandTotal.amount) : undefined}
        loading={isLoading}
      />
      <VSpacer size={8} />
      <FeeAmountSection
        fee={fee && euro(fee.amount)}
        pspName={psp?.businessName}
        loading={isLoading}
      />
      <VSpacer size={8} />
    </>
  );
};
