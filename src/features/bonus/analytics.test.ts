/*
 * Freezes the clock in June 2025 and checks which age band a date of birth falls into, at the
 * edges of the bands and with no date at all.
 */
import { getDodUserAgeRange } from "./analytics";

beforeEach(() => jest.useFakeTimers({ now: new Date("2025-06-15") }));
afterEach(() => jest.useRealTimers());

// With 2025 as the current year, 2008 gives 17 and no band, 2007 gives 18, 1999 gives 26 and 1994
// gives 31.
it.each([
  ["2008-01-01", "unrecognized"],
  ["2007-12-31", "18-25"],
  ["1999-12-31", "26-30"],
  ["1994-01-01", "31-35"],
  ["1960-01-01", "31-35"],
  [undefined, "unrecognized"]
])("who was born on %s counts as %s", (birth, range) => {
  expect(getDodUserAgeRange(birth === undefined ? undefined : new Date(birth))).toBe(range);
});
