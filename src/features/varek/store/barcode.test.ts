import { calculateVarekBarcodeSecondsToExpire } from "./barcode";

const receivedAt = Date.UTC(2026, 2, 1);

afterEach(() => jest.restoreAllMocks());

it.each([
  [0, 600],
  [500, 599],
  [599_999, 0],
  [3_600_000, 0]
])("after %s ms a bar code of ten minutes counts %s s more", (age, seconds) => {
  jest.spyOn(Date, "now").mockReturnValue(receivedAt + age);
  expect(calculateVarekBarcodeSecondsToExpire({ receivedAt, trxExpirationSeconds: 600 })).toBe(
    seconds
  );
});
