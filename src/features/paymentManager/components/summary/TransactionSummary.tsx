/** What the citizen is about to pay, and to whom. */
import type { ReactNode } from "react";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import * as pot from "@/core/pot";
import { getRecepientName } from "@/core/text";
import { ButtonSolid } from "@/design/Button";
import { Divider } from "@/design/Divider";
import type { ZelvoIcon } from "@/design/Icon";
import type { EndElement } from "@/design/listItems/endElement";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import { Skeleton } from "@/design/Skeleton";
import { VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { Body } from "@/design/Text";
import {
  cleanTransactionDescription,
  formatPaymentNoticeNumber
} from "@/features/payments/notices";
import { formatNumberCentsToAmount, getAccessibleAmountText } from "@/i18n/amounts";
import { formatWrittenDay } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

interface SummaryRowProps {
  title: string;
  value?: string;
  icon?: ZelvoIcon;
  isLoading?: boolean;
  /** stands for the value while that is loading */
  placeholder?: ReactNode;
  endElement?: EndElement;
  hideSeparator?: boolean;
}

export const TransactionSummaryRow = ({
  title,
  value,
  icon,
  isLoading = false,
  placeholder,
  endElement,
  hideSeparator = false
}: SummaryRowProps) =>
  (value || isLoading || endElement) && (
    <>
      <ListItemInfo
        icon={icon}
        label={title}
        value={isLoading ? placeholder : value}
        numberOfLines={0}
        endElement={endElement}
        accessibilityLabel={value ? `${title}, ${getAccessibleAmountText(value)}` : title}
      />
      {!hideSeparator && <Divider />}
    </>
  );

const bar = (width: number) => <Skeleton width={width} height={16} radius={8} />;
const full = bar(180);
const half = bar(90);

export const usePaymentAmountInfoBottomSheet = () => {
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("wallet.firstTransactionSummary.amountInfo.title"),
    component: (
      <>
        <Body>{I18n.t("wallet.firstTransactionSummary.amountInfo.message")}</Body>
        <VSpacer size={24} />
        <ButtonSolid
          fullWidth
          label={I18n.t("wallet.firstTransactionSummary.amountInfo.cta")}
          onPress={() => dismiss()}
        />
        <VSpacer size={24} />
      </>
    )
  });
  return { presentPaymentInfoBottomSheet: present, paymentInfoBottomSheet: bottomSheet };
};

interface SummaryProps {
  paymentVerification: pot.Pot<PaymentRequestsGetResponse, unknown>;
  /** 18 digits */
  paymentNoticeNumber: string;
  organizationFiscalCode: string;
  isPaid: boolean;
}

export const TransactionSummary = ({
  paymentVerification,
  paymentNoticeNumber,
  organizationFiscalCode,
  isPaid
}: SummaryProps) => {
  const { presentPaymentInfoBottomSheet, paymentInfoBottomSheet } =
    usePaymentAmountInfoBottomSheet();
  const isLoading = pot.isLoading(paymentVerification);
  const { enteBeneficiario, causaleVersamento, importoSingoloVersamento, dueDate } = pot.getOrElse(
    paymentVerification,
    {} as Partial<PaymentRequestsGetResponse>
  );
  const amount =
    importoSingoloVersamento !== undefined
      ? formatNumberCentsToAmount(importoSingoloVersamento, true, "right")
      : undefined;
  const paid = {
    type: "badge",
    componentProps: { variant: "success", text: I18n.t("messages.badge.paid") }
  } as const;
  const info = {
    type: "iconButton",
    componentProps: {
      icon: "info",
      accessibilityLabel: "info",
      onPress: presentPaymentInfoBottomSheet
    }
  } as const;
  return (
    <>
      <TransactionSummaryRow
        icon="institution"
        title={I18n.t("wallet.firstTransactionSummary.recipient")}
        value={enteBeneficiario && getRecepientName(enteBeneficiario)}
        isLoading={isLoading}
        placeholder={full}
      />
      <TransactionSummaryRow
        icon="notes"
        title={I18n.t("wallet.firstTransactionSummary.object")}
        value={causaleVersamento && cleanTransactionDescription(causaleVersamento)}
        isLoading={isLoading}
        placeholder={
          <VStack space={4}>
            {full}
            {full}
          </VStack>
        }
      />
      <TransactionSummaryRow
        icon="psp"
        title={I18n.t("wallet.firstTransactionSummary.amount")}
        value={amount}
        isLoading={isLoading}
        placeholder={half}
        endElement={isLoading ? undefined : isPaid ? paid : amount ? info : undefined}
      />
      <TransactionSummaryRow
        icon="calendar"
        title={I18n.t("wallet.firstTransactionSummary.dueDate")}
        value={dueDate && formatWrittenDay(dueDate)}
        isLoading={isLoading}
        placeholder={half}
      />
      <ListItemInfoCopy
        icon="docPaymentCode"
        label={I18n.t("payment.noticeCode")}
        value={formatPaymentNoticeNumber(paymentNoticeNumber)}
        onPress={() => clipboardSetStringWithFeedback(paymentNoticeNumber)}
      />
      <Divider />
      <ListItemInfoCopy
        icon="entityCode"
        label={I18n.t("wallet.firstTransactionSummary.entityCode")}
        value={organizationFiscalCode}
        onPress={() => clipboardSetStringWithFeedback(organizationFiscalCode)}
      />
      {paymentInfoBottomSheet}
    </>
  );
};
