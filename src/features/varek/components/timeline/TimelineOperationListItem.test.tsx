/*
 * Renders a single list item per kind of operation and checks the Italian texts in it: title,
 * date, amount and badge. The table varies one base purchase and one base card operation, so each
 * case shows just what makes it different. It also checks that operations with details are buttons
 * and the others are not.
 */
import { render, screen } from "@testing-library/react-native";
import type { OperationListDTO } from "@/features/varek/api/timeline";
import { TimelineOperationListItem } from "./TimelineOperationListItem";

/**
 * Months count from zero, so 2 is March. The date is built in local time, which keeps 14:30 the
 * same in any time zone.
 */
const at = { operationId: "1", operationDate: new Date(2024, 2, 5, 14, 30) };
const date = "05 mar 2024, 14:30";
/**
 * The accrued amount is negative here, yet "-12,50 €" has a single minus: the formatting drops the
 * sign of the number and writes its own.
 */
const purchase = {
  ...at,
  operationType: "TRANSACTION",
  status: "REWARDED",
  accruedCents: -1250,
  amountCents: 2500
} as const;
/**
 * The rejected case below leaves this base out, and with it the number, so its title ends in a
 * blank.
 */
const card = { ...at, channel: "APP", instrumentType: "CARD", maskedPan: "1234" } as const;

test.each<[OperationListDTO, ReadonlyArray<string>]>([
  [
    { ...purchase, businessName: "Ciclofficina" },
    ["Ciclofficina", `${date} · 25,00 €`, "-12,50 €"]
  ],
  [{ ...purchase, status: "AUTHORIZED", channel: "BARCODE" }, ["Pagamento POS", "-12,50 €"]],
  [
    { ...purchase, channel: "QRCODE", amountCents: undefined },
    ["Pagamento online", `${date} · - €`, "-12,50 €"]
  ],
  [{ ...purchase, status: "CANCELLED" }, [`${date} · -25,00 €`, "Storno"]],
  [{ ...purchase, operationType: "REVERSAL" }, [`${date} · -25,00 €`, "Storno"]],
  [{ ...card, operationType: "ADD_INSTRUMENT" }, ["Attivazione metodo ···· 1234", date]],
  [
    { ...card, operationType: "DELETE_INSTRUMENT", maskedPan: undefined },
    ["Disattivazione metodo ", date]
  ],
  [
    { ...card, operationType: "ADD_INSTRUMENT", instrumentType: "VAREKCODE", brand: "VISA" },
    ["Abilitazione carta d’identità elettronica", date]
  ],
  [
    { ...at, channel: "APP", operationType: "REJECTED_ADD_INSTRUMENT" },
    ["Attivazione metodo ", date, "Fallito"]
  ],
  [
    { ...at, operationType: "PAID_REFUND", eventId: "e", amountCents: 1250 },
    ["Rimborso sul tuo conto", date, "12,50 €"]
  ],
  [
    { ...at, operationType: "REJECTED_REFUND", eventId: "e", amountCents: 1250 },
    ["Rimborso sul tuo conto", date, "Fallito"]
  ],
  [{ ...at, operationType: "READMITTED" }, ["Riattivazione", date]]
])("%j shows %j", (operation, texts) => {
  render(<TimelineOperationListItem operation={operation} onPress={jest.fn()} />);
  for (const text of texts) {
    // The default normalizer trims and collapses blanks; this one leaves them, so the trailing
    // blank in "Attivazione metodo " counts. The query throws when the text is absent, which makes
    // it the assertion.
    screen.getByText(text, { normalizer: written => written });
  }
  // only what has details is there to be pressed
  expect(screen.queryAllByRole("button")).toHaveLength(
    /TRANSACTION|REVERSAL|REFUND/.test(operation.operationType) ? 1 : 0
  );
});
