/** What was paid to whom, and what it cost in all. */
import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import type { CartItem, NoticeDetailResponse } from "@/features/payments/api/receipts/records";
import { calculateTotalAmount, formatAmountText } from "@/features/payments/receipts";
import { PaymentsTransactionBizEventsRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { FeeAmountSection, ReceiptTotalAmount } from "./ReceiptPaper";

const PaymentsBizEventsTransactionCartList = ({
  carts = [],
  loading,
  onPress
}: {
  carts?: ReadonlyArray<CartItem>;
  loading: boolean;
  onPress: (cartItem: CartItem) => void;
}) =>
  loading ? (
    <ListItemTransaction isLoading title="" subtitle="" />
  ) : (
    carts.map((item, index) => (
      <ListItemTransaction
        key={item.refNumberValue || index}
        title={item.subject}
        subtitle={item.payee?.name ?? ""}
        transactionAmount={formatAmountText(item.amount)}
        hasChevronRight
        onPress={() => onPress(item)}
      />
    ))
  );

export const PaymentsBizEventsTransactionHeadingSection = ({
  transaction,
  isLoading
}: {
  transaction?: NoticeDetailResponse;
  isLoading: boolean;
}) => {
  const navigation = useZelvoNavigation();
  const { infoNotice, carts } = transaction ?? {};
  const total = calculateTotalAmount(infoNotice);
  const pspName = infoNotice?.pspName;
  return (
    <>
      <PaymentsBizEventsTransactionCartList
        carts={carts}
        loading={isLoading}
        onPress={cartItem =>
          navigation.navigate(
            PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_CART_ITEM_DETAILS,
            { cartItem }
          )
        }
      />
      <VSpacer size={8} />
      {total && (
        <>
          <ReceiptTotalAmount totalAmount={formatAmountText(total)} loading={isLoading} />
          <VSpacer size={8} />
        </>
      )}
      {isLoading || infoNotice?.fee ? (
        <FeeAmountSection
          fee={infoNotice?.fee && formatAmountText(infoNotice.fee)}
          pspName={pspName}
          loading={isLoading}
        />
      ) : (
        <Body>
          {pspName
            ? I18n.t("features.payments.transactions.details.totalFeeUnknown", { pspName })
            : I18n.t("features.payments.transactions.details.totalFeeUnknownPsp")}
        </Body>
      )}
      <VSpacer size={8} />
    </>
  );
};
