import {
  type CardFormState,
  CreditCardDetector,
  getCreditCardFromState,
  luhnValidateCCN,
  validateCVV
} from "./cardForm";

it.each([
  [undefined, "unknown"],
  ["", "unknown"],
  ["3", "unknown"],
  ["30", "unknown"],
  ["300", "diners"],
  ["309", "diners"],
  ["306", "unknown"],
  ["371", "amex"],
  ["35", "jcb"],
  ["1800", "jcb15"],
  ["6304", "maestro"],
  ["6011", "discover"],
  ["649", "discover"],
  ["643", "unknown"],
  ["6200", "unionpay"],
  ["2221", "mastercard"],
  ["2210", "unknown"],
  ["4", "visa"]
])("a number that begins with %s is of the brand %s", (pan, name) => {
  expect(CreditCardDetector.validate(pan).name).toBe(name);
});

it("a number has its check digit and at least 12 digits", () => {
  const numbers = ["5100000000004042", "5100000000004043", "00000000000", "000000000000"];
  expect(numbers.map(luhnValidateCCN)).toEqual([true, false, false, true]);
});

it("only a whole number of the brand with four digits wants four", () => {
  const cases = [
    ["371449635398431", "1234"],
    ["371449635398431", "123"],
    ["3714496353984310", "123"],
    ["4", "1234"]
  ] as const;
  expect(cases.map(([pan, code]) => validateCVV(pan, code))).toEqual([true, false, true, false]);
});

const card = {
  pan: "510000000000",
  holder: "MARIA D'ALÒ",
  expirationDate: "13/25",
  securityCode: "12"
};
const right = { ...card, holder: "Maria D'Alo-2", expirationDate: "12/25", securityCode: "123" };

it.each<[CardFormState, string]>([
  [{ ...card, pan: undefined }, "compila tutti i campi"],
  [card, "Titolare"],
  [{ ...right, holder: "  " }, "Titolare"],
  [{ ...right, pan: "51000000000" }, "Numero"],
  [{ ...right, pan: "51000000000000000000" }, "Numero"],
  [{ ...right, expirationDate: "13/25" }, "scadenza"],
  [{ ...right, expirationDate: "12" }, "scadenza"],
  [{ ...right, securityCode: "12" }, "Codice di sicurezza"],
  [{ ...right, pan: "370000000000000", securityCode: "12" }, "CID"]
])("of %j the first wrong field is named", (form, text) => {
  expect(getCreditCardFromState(form)).toMatchObject({ left: expect.stringContaining(text) });
});

it("a right card is taken as typed", () => {
  const { expirationDate: _, ...typed } = right;
  expect(getCreditCardFromState(right)).toMatchObject({
    right: { ...typed, expireMonth: "12", expireYear: "25" }
  });
});
