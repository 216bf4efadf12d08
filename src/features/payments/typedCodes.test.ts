import { trimAndLimitValue } from "./checkout";
import { validateOrganizationFiscalCode, validatePaymentNoticeNumber } from "./typedCodes";

it.each([
  ["302000000000000012", true],
  ["3020 0000 0000 0000 12", true],
  ["3020-0000-0000-0000-12", true],
  ["3020.0000.0000.0000.12", true],
  ["202000000000000012", true],
  ["402000000000000012", false],
  ["30200000000000001", false],
  ["3020000000000000123", false],
  ["30200000000000001a", false],
  ["", false]
])("a notice may have the number %p: %p", (text, isValid) => {
  expect(validatePaymentNoticeNumber(text)).toBe(isValid);
  // as its field hands it on
  expect(validatePaymentNoticeNumber(trimAndLimitValue(text, 19))).toBe(isValid);
});

it.each([
  ["77777777777", true],
  ["777 777 777 77", true],
  ["777-777.777-77", true],
  ["777777777777", false],
  ["7777777777a", false],
  [undefined, false]
])("an organisation may have the fiscal code %p: %p", (text, isValid) => {
  expect(validateOrganizationFiscalCode(text)).toBe(isValid);
});
