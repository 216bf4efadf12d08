import { findBanks } from "./bankSearch";

const banks = [
  { abi: "03069", name: "Valsole" },
  { abi: "01005", name: "banca Étoile" },
  { abi: "02008" },
  { name: "Banca d'Oltremare" },
  { abi: "05034", name: "Zecca" },
  { abi: "06045", name: "SÜDTIROLER  KASSE" }
];

it.each([
  ["", []],
  ["BANCA", ["Banca d'Oltremare", "banca Étoile"]],
  // a bank without a name stands first
  ["00", [undefined, "banca Étoile"]],
  ["e", ["Banca d'Oltremare", "banca Étoile", "SÜDTIROLER  KASSE", "Valsole", "Zecca"]],
  ["sudtiroler kasse ", ["SÜDTIROLER  KASSE"]],
  ["étoile", ["banca Étoile"]],
  ["d’oltremare", ["Banca d'Oltremare"]],
  [" ", []],
  ["nowhere", []]
])("banks found by %j, in the order of their names", (query, names) => {
  expect(findBanks(banks, query).map(({ name }) => name)).toEqual(names);
});
