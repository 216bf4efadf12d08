import { isValidPinNumber } from "./pin";

it("refuses exactly the twenty codes that anyone would try first", () => {
  const refused = Array.from({ length: 1_000_000 }, (_, n) => String(n).padStart(6, "0")).filter(
    code => !isValidPinNumber(code)
  );
  expect(refused).toHaveLength(20);
  expect(refused).toEqual(
    expect.arrayContaining(["000000", "012345", "456789", "543210", "987654"])
  );
});

it.each(["890123", "121212", "123457"])("accepts %s", code => {
  expect(isValidPinNumber(code)).toBe(true);
});

it.each(["12345", "1234567", "12a456", ""])("refuses %p, which is no code", code => {
  expect(isValidPinNumber(code)).toBe(false);
});
