/*
 * Lists the details of a refund: account, amount, result, period, date and identifier. The
 * operation type decides the badge, and a rejected refund gets an alert whose action leads to
 * editing the IBAN. That alert is the one place where the callback is used.
 */
import { Alert } from "@/design/Alert";
import { VSpacer } from "@/design/Spacers";
import type { RefundDetailDTO } from "@/features/varek/api/timeline";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { ZelvoBadge } from "@/ui/classic/badges";
import { amountText, CopiedRow, DetailRow, momentText } from "./details";

const texts = "varek.initiative.operationDetails.refund";

/**
 * Indexed by the operation type without a fallback, so a further type of refund needs an entry
 * here and a result text. The literal types let an entry be spread into the badge.
 */
const results = {
  PAID_REFUND: { color: "aqua", variant: "solid" },
  REJECTED_REFUND: { color: "red", variant: "outline" }
} as const;

/**
 * Needs both ends: 1 and 31 March 2024 give "01/03/24 - 31/03/24", while a single date gives "-".
 */
export const getRefundPeriodDateString = ({ startDate, endDate }: RefundDetailDTO): string =>
  startDate && endDate ? `${format(startDate, "DD/MM/YY")} - ${format(endDate, "DD/MM/YY")}` : "-";

export const TimelineRefundDetailsComponent = ({
  refund,
  onEditIban
}: {
  /**
   * A missing IBAN is passed to its row as an empty text, which keeps the row's value element in
   * place; undefined would leave it out.
   */
  refund: RefundDetailDTO;
  onEditIban: () => void;
}) => (
  <>
    {refund.operationType === "REJECTED_REFUND" && (
      <>
        <Alert
          variant="error"
          content={I18n.t(`${texts}.rejectedAdvice.text`)}
          action={I18n.t(`${texts}.rejectedAdvice.editIban`)}
          onPress={onEditIban}
        />
        <VSpacer size={8} />
      </>
    )}
    <DetailRow label={I18n.t(`${texts}.iban`)} value={refund.iban ?? ""} />
    <DetailRow label={I18n.t(`${texts}.amount`)} value={amountText(refund.amountCents)} />
    <DetailRow label={I18n.t(`${texts}.resultLabel`)}>
      <ZelvoBadge
        small
        text={I18n.t(`${texts}.result.${refund.operationType}`)}
        {...results[refund.operationType]}
      />
    </DetailRow>
    <DetailRow label={I18n.t(`${texts}.period`)} value={getRefundPeriodDateString(refund)} />
    <DetailRow label="Data rimborso" value={momentText(refund.operationDate)} />
    <CopiedRow label="CRO" value={refund.cro} />
  </>
);
