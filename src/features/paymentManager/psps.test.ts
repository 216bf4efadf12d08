import { convertPayPalPsp, getFilteredPspsList } from "./psps";

const offered = ["PostalBank", "Bank"].map(idPsp => ({ idPsp }));

it.each([
  ["a postal slip", "poste_datamatrix_scan", ["PostalBank"], ["PostalBank"]],
  // better by any of them than not at all
  ["a postal slip that no postal bank takes", "poste_datamatrix_scan", ["Other"], undefined],
  ["any other notice", "qrcode_scan", ["PostalBank"], undefined]
] as const)("%s is paid through whom it may", (_, origin, preferred, expected) => {
  const psps = getFilteredPspsList(offered, origin, { poste_datamatrix_scan: preferred });
  expect(psps.map(({ idPsp }) => idPsp)).toEqual(expected ?? ["PostalBank", "Bank"]);
});

it("before there is a payment, a provider's fee is the most that it takes", () => {
  const psp = { idPsp: "P", codiceAbi: "90001", ragioneSociale: "Bank", maxFee: 150 };
  expect(convertPayPalPsp(psp as Parameters<typeof convertPayPalPsp>[0])).toMatchObject({
    id: "P",
    fee: 150
  });
});
