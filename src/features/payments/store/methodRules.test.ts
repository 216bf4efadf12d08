import {
  hasPaymentFeature,
  isMethodOnboardable,
  isPaymentMethodExpired,
  isValidPaymentMethod,
  withTallixSwitched
} from "./methodRules";

const tallix = { name: "TALLIX", status: "ENABLED" } as const;
const cashback = { name: "CASHBACK", status: "ENABLED" } as const;

it("a method pays notices when it is switched on for them, which leaves its other uses alone", () => {
  const off = { ...tallix, status: "DISABLED" } as const;
  const cases = [[tallix], [cashback, off], [cashback], []];
  expect(cases.map(applications => hasPaymentFeature({ applications }))).toEqual([
    true,
    false,
    false,
    false
  ]);
  expect(withTallixSwitched([cashback, tallix])).toEqual([cashback, off]);
  expect(withTallixSwitched([cashback, off])).toEqual([cashback, tallix]);
});

it("a card is good until its month has ended", () => {
  const isExpired = (expiryDate?: string) =>
    isPaymentMethodExpired({ expiryDate }, new Date(2026, 11, 31, 23));
  expect([isExpired("202611"), isExpired("202612"), isExpired()]).toEqual([true, false, false]);
});

it.each([
  ["ONBOARDABLE", "ENABLED", true, true],
  ["ONBOARDABLE_WITH_PAYMENT", "ENABLED", true, true],
  ["ONBOARDABLE_ONLY", "ENABLED", true, false],
  ["NOT_ONBOARDABLE", "ENABLED", false, true],
  ["ONBOARDABLE", "DISABLED", false, false],
  ["ONBOARDABLE", "MAINTENANCE", false, false]
] as const)(
  "a kind of method that is %s and %s: saved %p, pays %p",
  (methodManagement, status, isSaved, pays) => {
    const kind = { methodManagement, status } as Parameters<typeof isValidPaymentMethod>[0];
    expect([isMethodOnboardable(kind), isValidPaymentMethod(kind)]).toEqual([isSaved, pays]);
  }
);
