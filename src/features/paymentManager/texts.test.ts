import { getFilteredPspsList, orderPspByAmount, pspsForLocale } from "./psps";
import {
  getPaymentOutcomeCodeDescription,
  isPaymentOutcomeCodeSuccessfully,
  type OutcomeCodes
} from "./store/outcomeCodes";
import { getErrorDescription, getPickPaymentMethodDescription, getTransactionFee } from "./texts";

jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS: ["P"]
}));

it.each([
  [{ expireYear: "2027", expireMonth: "3", holder: "Maria Rossi" }, "03/27 · Maria Rossi"],
  [{ expireYear: "2027", expireMonth: "3" }, "03/27 · -"],
  [{ expireYear: "2027", holder: "Maria Rossi" }, "Maria Rossi"],
  [{}, "-"]
])("the method %p reads %p", (info, description) => {
  expect(getPickPaymentMethodDescription({ info }, "-")).toBe(description);
});

it("only a charged fee is told", () => {
  expect(getTransactionFee({ fee: { amount: 0 } })).toBe("€ 0,00");
  expect(getTransactionFee({ fee: {} })).toBeUndefined();
});

it("a code says whether it was paid, and else why not", () => {
  const error = { status: "errorBlocking", description: { "it-IT": "Negata" } } as const;
  const codes = Object.fromEntries(
    ["1", "2", "3", "4", "7", "8", "10", "15", "18", "19"].map(code => [code, error])
  ) as Omit<OutcomeCodes, "0">;
  const table: OutcomeCodes = { ...codes, 0: { status: "success" } };
  expect(
    ["0", "2", "5", "toString"].map(code => isPaymentOutcomeCodeSuccessfully(code, table))
  ).toEqual([true, false, false, false]);
  expect(["0", "2", "5"].map(code => getPaymentOutcomeCodeDescription(code, table))).toEqual([
    undefined,
    "Negata",
    undefined
  ]);
  expect(getErrorDescription("GENERIC_ERROR")).toBeUndefined();
});

it("providers are those of the citizen's language, the cheapest first", () => {
  const psps = [
    { id: 1, lingua: "IT", fee: 150 },
    { id: 2, lingua: "EN", fee: 10 },
    { id: 3, fee: 100 },
    { id: 4, fee: 100 }
  ];
  expect(orderPspByAmount(pspsForLocale(psps, "it")).map(({ id }) => id)).toEqual([3, 4, 1]);
});

it.each([
  ["poste_datamatrix_scan", ["A"], ["A", "B"], ["A"]],
  ["poste_datamatrix_scan", ["A"], ["B", "C"], ["B", "C"]],
  ["poste_datamatrix_scan", [], ["A", "B"], ["A", "B"]],
  // without a remote list, the app's own one counts
  ["poste_datamatrix_scan", undefined, ["A", "P"], ["P"]],
  ["qrcode_scan", ["A"], ["A", "B"], ["A", "B"]]
] as const)(
  "a notice from %s that prefers %j: of %j are offered %j",
  (origin, preferred, psps, expected) => {
    const offered = psps.map(idPsp => ({ idPsp }));
    const found = getFilteredPspsList(offered, origin, { poste_datamatrix_scan: preferred });
    expect(found.map(({ idPsp }) => idPsp)).toEqual(expected);
    expect(getFilteredPspsList(offered, origin, undefined)).toBe(offered);
  }
);
