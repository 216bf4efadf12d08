import { convertDateToWordDistance } from "./rowTexts";

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 20, 12) }));
afterEach(() => jest.useRealTimers());

it.each([
  [new Date(2026, 4, 20, 9, 5), "9:05"],
  [new Date(2026, 4, 19, 23, 59), "ieri"],
  [new Date(2026, 4, 18), "18 mag"],
  [new Date(2023, 2, 5), "05/03/23"],
  [new Date(Number.NaN), "Data non valida."]
])("says %s as %s", (date, words) => {
  expect(convertDateToWordDistance(date, "ieri")).toBe(words);
});
