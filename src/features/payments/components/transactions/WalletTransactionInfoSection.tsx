/** Who handled the payment, when, and under which number. */
import { Alert } from "@/design/Alert";
import { Divider } from "@/design/Divider";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import { VSpacer } from "@/design/Spacers";
import type { Psp, Transaction } from "@/features/paymentManager/api/records";
import { ReceiptInfoCard } from "@/features/payments/components/receipts/ReceiptPaper";
import { isDesignSystemEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { useZelvoSelector } from "@/ui/hooks/store";

const LOADING_ROWS = 3;

const Rows = ({ transaction: { id, created }, psp }: { transaction: Transaction; psp?: Psp }) => {
  const date = I18n.t("transaction.details.info.dateAndHour");
  const number = I18n.t("transaction.details.info.transactionId");
  return (
    <>
      {psp?.businessName && (
        <>
          <ListItemInfo
            label={I18n.t("transaction.details.info.pspName")}
            value={psp.businessName}
          />
          <Divider />
        </>
      )}
      <ListItemInfo
        label={date}
        value={format(created, "DD MMMM YYYY, HH:mm:ss")}
        accessibilityLabel={`${date}: ${format(created, "DD MMMM YYYY, HH:mm")}`}
      />
      <Divider />
      <ListItemInfoCopy
        label={number}
        value={String(id)}
        accessibilityLabel={`${number}: ${id}`}
        onPress={() => clipboardSetStringWithFeedback(String(id))}
      />
    </>
  );
};

export const WalletTransactionInfoSection = ({
  transaction,
  psp,
  loading
}: {
  transaction?: Transaction;
  psp?: Psp;
  loading: boolean;
}) => {
  const isDesignSystem = useZelvoSelector(isDesignSystemEnabledSelector);
  return (
    <>
      <ReceiptInfoCard loadingRows={loading ? LOADING_ROWS : 0}>
        {!loading && transaction && <Rows transaction={transaction} psp={psp} />}
      </ReceiptInfoCard>
      {isDesignSystem && (
        <>
          <VSpacer size={16} />
          <Alert variant="info" content={I18n.t("transaction.details.info.alert.content")} />
        </>
      )}
    </>
  );
};
