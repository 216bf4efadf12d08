import { outcomeIn } from "./bankPage";

it.each([
  ["zelvowallet://payment?outcome=0", "0"],
  ["zelvowallet://payment?outcome=8&id=1", "8"],
  // nobody knows then whether the bank was asked
  ["zelvowallet://payment?outcome=99", "17"],
  ["zelvowallet://payment", "17"],
  ["", "17"]
])("the bank's page that leads to '%s' has ended with %s", (address, outcome) => {
  expect(outcomeIn(address)).toBe(outcome);
});
