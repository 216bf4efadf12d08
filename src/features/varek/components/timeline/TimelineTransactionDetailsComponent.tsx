/*
 * Lists the details of a card purchase: the card, the two amounts, then the date, circuit and the
 * identifiers of acquirer and issuer. A reversal shows the same rows under an explanatory alert.
 * Rows with plain text pass a value to the shared row, while the card and the identifiers are
 * passed as children.
 */
import { StyleSheet, View } from "react-native";
import { Alert } from "@/design/Alert";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import { VSpacer } from "@/design/Spacers";
import type { TransactionDetailDTO } from "@/features/varek/api/timeline";
import { getLabelForCircuitType } from "@/features/varek/operations";
import { I18n } from "@/i18n/engine";
import { Body } from "@/ui/classic/Text";
import { amountText, CopiedRow, DetailRow, DetailSection, momentText } from "./details";

/**
 * The common start of the translation keys, the title of the section included.
 */
const texts = "varek.initiative.operationDetails.transaction";

/** A purchase by card, or one that was undone. */
export const TimelineTransactionDetailsComponent = ({
  transaction
}: {
  transaction: TransactionDetailDTO;
}) => {
  // The operation type serves only to recognize a reversal. Without a masked number the card row
  // stays, with an empty text for the last digits.
  const { operationType, operationDate, brand, maskedPan, circuitType } = transaction;
  // Either amount may be missing and then reads "-", while a missing identifier leaves its row
  // with an empty value and the copy button.
  const { amountCents, accruedCents, idTrxAcquirer, idTrxIssuer } = transaction;
  return (
    <>
      {operationType === "REVERSAL" && (
        <>
          <Alert variant="info" content={I18n.t(`${texts}.reversalAdvice`)} />
          <VSpacer size={8} />
        </>
      )}
      <DetailRow label={I18n.t(`${texts}.instrument`)}>
        <View style={styles.method}>
          <LogoPaymentWithFallback brand={brand} />
          <Body weight="Semibold">
            {I18n.t(`${texts}.maskedPan`, { lastDigits: maskedPan ?? "" })}
          </Body>
        </View>
      </DetailRow>
      <DetailRow label={I18n.t(`${texts}.amountLabel`)} value={amountText(amountCents)} />
      <DetailRow label={I18n.t(`${texts}.accruedAmountLabel`)} value={amountText(accruedCents)} />
      <DetailSection title={I18n.t(`${texts}.infoTitle`)}>
        <DetailRow label={I18n.t(`${texts}.date`)} value={momentText(operationDate)} />
        <DetailRow label={I18n.t(`${texts}.circuit`)} value={getLabelForCircuitType(circuitType)} />
        <CopiedRow label={I18n.t(`${texts}.acquirerId`)} value={idTrxAcquirer} />
        <CopiedRow label={I18n.t(`${texts}.issuerId`)} value={idTrxIssuer} />
      </DetailSection>
    </>
  );
};

/**
 * Keeps the logo and the digits on one line, as a single child of the row; as two children they
 * would be spread apart by the row's justification.
 */
const styles = StyleSheet.create({
  method: { flexDirection: "row", alignItems: "center", columnGap: 8 }
});
