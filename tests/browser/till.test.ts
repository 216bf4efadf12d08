/** What a merchant's till asks for, paid with an initiative's money. */
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { openPhone } from "./phone";

test("a purchase is paid once, told as it is known, and never in the place of another one", async () => {
  const phone = await openPhone({
    signedIn: true,
    changes: [preferencesVarekTestSetEnabled({ isVarekTestEnabled: true })]
  });
  const { control, varek } = phone.backend;
  const follow = (trxCode: string) =>
    phone.gesture("followLink", `zelvoit://varek/auth/${trxCode}`);
  await phone.settled();
  await phone.page.getByRole("tab", { name: "Portafoglio" }).click();
  await phone.sees("201,00 €");
  await phone.gesture("followLink", "zelvoit://varek/initiative/bonus-bicicletta");
  await phone.tap("Autorizza un pagamento");
  await phone.tap("Inquadra un codice QR");
  await phone.tap("Consenti l’accesso");
  await phone.page.getByRole("button", { name: "Consenti", exact: true }).click();
  const helmet = varek.till.sell("helmet");
  await phone.gesture("holdToCamera", `/varek/till/${helmet.trxCode}/code.png`);
  await phone.sees("84,00 €");
  await phone.sees("30,00 €");

  // it is paid, and nobody tells
  const faults = { path: "/varek/payment/*", kind: "status", status: 500 } as const;
  control.addFault({ ...faults, path: "*/authorize", afterWork: true });
  control.addFault(faults);
  const seesNoDenial = async () => {
    await phone.heading("Si è verificato un errore imprevisto");
    expect(await phone.page.getByText("Non è stato addebitato").count()).toBe(0);
  };
  await phone.tap("Conferma");
  await phone.enterCode();
  await seesNoDenial();
  await phone.tap("Chiudi");
  await follow(helmet.trxCode);
  await seesNoDenial();
  control.clearFaults();
  await phone.tap("Chiudi");
  await phone.sees("171,00 €");
  expect(await phone.page.getByText("Officina Due Ruote").count()).toBe(2);

  const [former, latter] = [varek.till.sell("helmet"), varek.till.sell("lock")];
  await follow(former.trxCode);
  await phone.sees("84,00 €");
  await phone.tap("Conferma");
  const prompt = await phone.heading("Autorizza l'operazione");
  await follow(latter.trxCode);
  // it asked for the other purchase
  await prompt.waitFor({ state: "detached" });
  await phone.sees("Velostazione Valsole");
  await phone.tap("Conferma");
  await phone.enterCode();
  await phone.heading("Operazione autorizzata con successo!");
  expect([former.status, latter.status]).toEqual(["IDENTIFIED", "AUTHORIZED"]);
  await phone.tap("Chiudi");
  await phone.gesture("goBack");
  // the card in the wallet knows of both purchases
  await phone.sees("156,00 €");
  await phone.close();
});
