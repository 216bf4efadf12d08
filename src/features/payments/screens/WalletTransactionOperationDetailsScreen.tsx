/** One of the notices that an older payment was for. */
import { Divider } from "@/design/Divider";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ContentWrapper } from "@/design/Stack";
import { cleanTransactionDescription } from "@/features/payments/notices";
import { getPayerInfoLabel } from "@/features/payments/receipts";
import { PaymentsTransactionRoutes } from "@/features/payments/store/routes";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const Fact = ({ name, value }: { name: "creditor" | "debtor" | "iuv"; value?: string }) =>
  value && (
    <>
      <ListItemInfo label={I18n.t(`transaction.details.operation.${name}`)} value={value} />
      <Divider />
    </>
  );

export const WalletTransactionOperationDetailsScreen = () => {
  const { operationDetails, operationName, operationSubject } = useScreenParams(
    PaymentsTransactionRoutes.PAYMENT_TRANSACTION_OPERATION_DETAILS
  );
  const { importo, enteBeneficiario, codicePagatore, nomePagatore, IUV } = operationDetails;
  return (
    <ZelvoScrollViewWithLargeHeader title={{ label: cleanTransactionDescription(operationName) }}>
      <ContentWrapper>
        {importo ? (
          <ListItemInfo
            label={I18n.t("transaction.details.operation.amount")}
            value={formatNumberCentsToAmount(importo, true, "right")}
          />
        ) : undefined}
        <Divider />
        <Fact name="creditor" value={enteBeneficiario} />
        <Fact
          name="debtor"
          value={getPayerInfoLabel({ name: nomePagatore, taxCode: codicePagatore ?? "" })}
        />
        <Fact name="iuv" value={IUV} />
        {operationSubject && (
          <ListItemInfo
            label={I18n.t("transaction.details.operation.subject")}
            value={operationSubject}
            numberOfLines={4}
          />
        )}
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
