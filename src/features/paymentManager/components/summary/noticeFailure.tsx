/** Why the notice of a message can't be paid, where its data stand. */
import { Detail_v2Enum } from "@/api/backend/paymentProblem";
import { ButtonOutline } from "@/design/Button";
import { VSpacer } from "@/design/Spacers";
import { getV2ErrorMainType } from "@/features/payments/store/problemDetails";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { RawAccordion } from "@/ui/classic/controls";
import { H3, Label } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { useSpokenNotice } from "@/ui/hooks/useSpokenNotice";
import { SectionStatusContent } from "@/ui/SectionStatus";
import { TransactionSummaryRow } from "./TransactionSummary";

type MainType = NonNullable<ReturnType<typeof getV2ErrorMainType>>;

const reasons: Partial<Record<MainType, () => ReadonlyArray<string>>> = {
  EC: () => [I18n.t("wallet.errors.TECHNICAL"), I18n.t("wallet.errors.contactECsubtitle")],
  REVOKED: () => [I18n.t("wallet.errors.REVOKED"), I18n.t("wallet.errors.contactECsubtitle")],
  EXPIRED: () => [I18n.t("wallet.errors.EXPIRED"), I18n.t("wallet.errors.contactECsubtitle")],
  ONGOING: () => [I18n.t("wallet.errors.ONGOING"), I18n.t("wallet.errors.ONGOING_SUBTITLE")],
  DUPLICATED: () => [I18n.t("wallet.errors.DUPLICATED")]
};
const anyOtherReason = () => [
  I18n.t("wallet.errors.TECHNICAL"),
  I18n.t("wallet.errors.GENERIC_ERROR_SUBTITLE")
];

/** What a failure's code says, unless it says nothing of the notice. */
const reasonOf = (code: string | undefined) => {
  const type = code === "PAYMENT_ID_TIMEOUT" ? undefined : getV2ErrorMainType(code);
  return type && { isPaid: type === "DUPLICATED", lines: (reasons[type] ?? anyOtherReason)() };
};

export const TransactionSummaryStatus = ({ code }: { code?: string }) => {
  const reason = reasonOf(code);
  useSpokenNotice(reason?.lines.join(" "));
  if (!reason) {
    return null;
  }
  const color = reason.isPaid ? "bluegreyDark" : "white";
  const [first, second] = reason.lines;
  const below = second && `\n${second}`;
  return (
    <SectionStatusContent
      role="alert"
      backgroundColor={reason.isPaid ? "aqua" : "orange"}
      foregroundColor={color}
      iconName={reason.isPaid ? "ok" : "notice"}
      fontSize="small"
      labelPaddingVertical={second ? 4 : 14}
    >
      {first}
      {below && (
        <Label fontSize="small" color={color}>
          {below}
        </Label>
      )}
    </SectionStatusContent>
  );
};

interface ErrorDetailsProps {
  code?: string;
  /** 18 digits */
  paymentNoticeNumber: string;
  organizationFiscalCode: string;
  messageId?: string;
}

export const TransactionSummaryErrorDetails = ({
  code,
  paymentNoticeNumber,
  organizationFiscalCode,
  messageId
}: ErrorDetailsProps) => {
  const color = useGroundColors()("bluegreyDark");
  if (!code || !Object.hasOwn(Detail_v2Enum, code) || getV2ErrorMainType(code) === "DUPLICATED") {
    return null;
  }
  const title = I18n.t("wallet.firstTransactionSummary.errorDetails.title");
  const codeLabel = I18n.t("wallet.firstTransactionSummary.errorDetails.errorCode");
  const messageLabel = I18n.t("wallet.firstTransactionSummary.errorDetails.messageId");
  const copied = [
    [I18n.t("payment.noticeCode"), paymentNoticeNumber],
    [I18n.t("wallet.firstTransactionSummary.entityCode"), organizationFiscalCode],
    [codeLabel, code],
    [messageLabel, messageId]
  ]
    .filter(([, value]) => value)
    .map(([label, value]) => `${label}: ${value}`)
    .join(", ");
  return (
    <>
      <VSpacer size={24} />
      <RawAccordion accessibilityLabel={title} header={<H3 color={color}>{title}</H3>}>
        <TransactionSummaryRow title={codeLabel} value={code} hideSeparator={!messageId} />
        <TransactionSummaryRow hideSeparator title={messageLabel} value={messageId} />
        <VSpacer size={16} />
        <ButtonOutline
          fullWidth
          label={I18n.t("wallet.firstTransactionSummary.errorDetails.copyToClipboard")}
          onPress={() => clipboardSetStringWithFeedback(copied)}
        />
      </RawAccordion>
    </>
  );
};
