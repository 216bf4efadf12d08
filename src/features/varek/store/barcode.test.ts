import { calculateVarekBarcodeSecondsToExpire } from "./barcode";

const made = new Date("2026-03-01T10:00:00Z");

afterEach(() => jest.restoreAllMocks());

it.each([
  [0, 600],
  [500, 599],
  [599_999, 0],
  [3_600_000, 0]
])("after %s ms a bar code of ten minutes counts %s s more", (age, seconds) => {
  jest.spyOn(Date, "now").mockReturnValue(made.getTime() + age);
  expect(
    calculateVarekBarcodeSecondsToExpire({
      id: "T1",
      trxCode: "abc",
      initiativeId: "I1",
      initiativeName: "Bici",
      trxDate: made,
      trxExpirationSeconds: 600,
      residualBudgetCents: 100,
      status: "CREATED"
    })
  ).toBe(seconds);
});
