import * as O from "fp-ts/Option";
import { areSetEqual, maybeInnerProperty, toArray, toIndexed } from "@/core/collections";
import {
  addEvery,
  areStringsEqual,
  capitalize,
  capitalizeTextName,
  formatBytesWithUnit,
  formatTextRecipient,
  maybeNotNullyString,
  searchable
} from "@/core/text";

it.each([
  [capitalize("green VALLEY"), "Green Valley"],
  [capitalize("ab+cd (ef)  x"), "Ab+cd (ef)  X"],
  [capitalizeTextName("  d'ANGELO maria "), "  D'Angelo Maria "],
  [capitalizeTextName("   "), "   "],
  [addEvery("IT60 X054", " ", 4), "IT60 X054 "],
  [addEvery("12345", "$&", 2), "12$&34$&5"],
  [searchable(" Città  de L’Aquila "), "citta de l'aquila"]
])("shapes %s", (text, expected) => {
  expect(text).toBe(expected);
});

it.each([
  [undefined, "0 B"],
  [-1, "0 B"],
  [999, "999 B"],
  [1000, "1 KB"],
  [1049, "1 KB"],
  [1550, "1.6 KB"],
  [2_500_000, "2.5 MB"],
  [3e15, "3000 TB"]
])("writes %s bytes as %s", (bytes, expected) => {
  expect(formatBytesWithUnit(bytes)).toBe(expected);
});

it("writes who receives a payment, with what is known", () => {
  expect(
    formatTextRecipient({
      denominazioneBeneficiario: "Comune",
      denomUnitOperBeneficiario: "Tributi",
      indirizzoBeneficiario: "Via Roma",
      civicoBeneficiario: "1",
      capBeneficiario: "00100",
      localitaBeneficiario: "Roma",
      provinciaBeneficiario: "RM"
    })
  ).toBe("Comune - Tributi\n\nVia Roma n. 1\n\n00100 Roma (RM)");
  expect(formatTextRecipient({ denominazioneBeneficiario: "Comune" })).toBe("Comune");
});

it("compares what may be absent", () => {
  expect(maybeNotNullyString(" x ")).toEqual(O.some(" x "));
  expect(maybeNotNullyString("  ")).toEqual(O.none);
  expect(areStringsEqual(O.some("a"), O.some("A"))).toBe(false);
  expect(areStringsEqual(O.some("a"), O.some("A"), true)).toBe(true);
  expect(areStringsEqual(O.none, O.none)).toBe(false);
  expect(areSetEqual(O.none, O.some(new Set()))).toBe(true);
  expect(areSetEqual(O.some(new Set("ab")), O.some(new Set("ba")))).toBe(true);
  expect(areSetEqual(O.some(new Set("ab")), O.some(new Set("ac")))).toBe(false);
});

it("indexes lists and lists what is indexed", () => {
  const items = [
    { id: "a", n: 1 },
    { id: "a", n: 2 }
  ];
  expect(toIndexed(items, ({ id }) => id)).toEqual({ a: items[1] });
  expect(toArray({ a: 1, b: undefined, c: 0 })).toEqual([1, 0]);
  expect(maybeInnerProperty({ a: 0 }, "a", n => n + 1)).toEqual(O.some(1));
  expect(maybeInnerProperty({ a: null }, "a", () => 1)).toEqual(O.none);
});
