import {
  calculateTotalAmount,
  formatAmountText,
  getPayerInfoLabel,
  getTransactionLogo,
  groupTransactionsByMonth
} from "./receipts";

it("groups receipts by month, in the order in which the months first come", () => {
  const dates = {
    a: "2026-03-10T10:00:00",
    b: "2026-01-31T23:30:00",
    c: "",
    d: "2026-03-02T10:00:00",
    e: "2025-03-02T10:00:00"
  };
  const receipts = Object.entries(dates).map(([eventId, noticeDate]) => ({
    eventId,
    noticeDate,
    payeeTaxCode: "1",
    amount: "1",
    isCart: false,
    isPayer: true,
    isDebtor: true
  }));
  const months = groupTransactionsByMonth(receipts, new Date(2026, 11, 31)).map(
    ({ title, data }) => [title, data.map(({ eventId }) => eventId).join()]
  );
  expect(months).toEqual([
    ["marzo", "a,d"],
    ["gennaio", "b"],
    ["marzo 2025", "e"]
  ]);
});

it.each([
  ["12,5", "1,00", "12,50 €", "13,50 €"],
  ["12.50", undefined, "12,50 €", "12,50 €"],
  ["0.10", "0.20", "0,10 €", "0,30 €"],
  ["1.234,56", "gratis", "1.234,56 €", "1.234,56 €"],
  ["1,234.56", "1.50", "1.234,56 €", "1.236,06 €"],
  ["-5,00", "0", "-5,00 €", "-5,00 €"],
  ["molto", "1,00", "", undefined],
  ["", undefined, "", undefined]
])("an amount of %s with a fee of %s reads %s, in all %s", (amount, fee, shown, shownTotal) => {
  const total = calculateTotalAmount({ amount, fee });
  expect([formatAmountText(amount), total && formatAmountText(total)]).toEqual([shown, shownTotal]);
});

it("names who paid, whatever is known of them", () => {
  const taxCode = " RSSMRA85D52H501P ";
  expect([
    getPayerInfoLabel({ name: "Maria Rossi ", taxCode }),
    getPayerInfoLabel({ taxCode }),
    getPayerInfoLabel({ name: "Maria Rossi", taxCode: "" }),
    getPayerInfoLabel()
  ]).toEqual(["Maria Rossi\n(RSSMRA85D52H501P)", "(RSSMRA85D52H501P)", "Maria Rossi", ""]);
});

it("finds an organisation's logo without the zeros before its number", () => {
  expect(getTransactionLogo({ payeeTaxCode: "00012345" })?.uri).toMatch(
    /\/logos\/organizations\/12345\.png$/
  );
  expect(getTransactionLogo({ payeeTaxCode: "" })).toBeUndefined();
});
