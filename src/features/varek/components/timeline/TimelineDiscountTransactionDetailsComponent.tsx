/*
 * Lists the details of a discount: the total, the part covered by the initiative, then the shop,
 * status, date and identifier. A cancelled purchase keeps all these rows and gets an alert above
 * them. The shared helpers turn a missing amount into "-" and make the identifier copyable.
 */
import { Alert } from "@/design/Alert";
import { VSpacer } from "@/design/Spacers";
import type { TransactionDetailDTO } from "@/features/varek/api/timeline";
import { I18n } from "@/i18n/engine";
import { amountText, CopiedRow, DetailRow, DetailSection, momentText } from "./details";

const texts = "varek.initiative.operationDetails";
/**
 * The assertion keeps the literal type of the key; a template without it would widen to string.
 */
const labels = `${texts}.discount.details.labels` as const;

/** A purchase of which the initiative paid a part in the shop. */
export const TimelineDiscountTransactionDetailsComponent = ({
  transaction
}: {
  transaction: TransactionDetailDTO;
}) => {
  // The status is used twice: CANCELLED brings the alert, and any status completes the key of its
  // own label, so a new one needs a translation. A missing business name becomes "-".
  const { status, amountCents, accruedCents, businessName, operationDate, operationId } =
    transaction;
  return (
    <>
      {status === "CANCELLED" && (
        <>
          <Alert variant="error" content={I18n.t(`${texts}.discount.details.alerts.CANCELLED`)} />
          <VSpacer size={8} />
        </>
      )}
      <DetailRow label={I18n.t(`${labels}.totalAmount`)} value={amountText(amountCents)} />
      <DetailRow label={I18n.t(`${labels}.varekAmount`)} value={amountText(accruedCents)} />
      <DetailSection title={I18n.t(`${texts}.transaction.infoTitle`)}>
        <DetailRow
          label={I18n.t(`${labels}.business`)}
          value={businessName ?? "-"}
          numberOfLines={2}
        />
        <DetailRow
          label={I18n.t(`${labels}.status`)}
          value={I18n.t(`${texts}.discount.labels.${status}`)}
        />
        <DetailRow label={I18n.t(`${texts}.transaction.date`)} value={momentText(operationDate)} />
        <CopiedRow label={I18n.t(`${labels}.transactionID`)} value={operationId} />
      </DetailSection>
    </>
  );
};
