/** What a merchant's till asks for, paid with an initiative's money. */
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { openPhone } from "./phone";

const shot = (phone: Awaited<ReturnType<typeof openPhone>>, name: string) =>
  phone.page.screenshot({ path: `/tmp/w3/${name}.png` });

test("a scanned purchase is paid once, also when its answer is lost, and another link brings another one", async () => {
  const phone = await openPhone({
    signedIn: true,
    changes: [preferencesVarekTestSetEnabled({ isVarekTestEnabled: true })]
  });
  const { backend, page } = phone;
  const { sell } = backend.varek.till;
  await phone.settled();
  await phone.gesture("followLink", "zelvoit://varek/initiative/bonus-bicicletta");
  await phone.tap("Autorizza un pagamento");
  await phone.tap("Inquadra un codice QR");
  await phone.tap("Consenti l’accesso");
  await page.getByRole("button", { name: "Consenti", exact: true }).click();
  await phone.gesture("holdToCamera", `/varek/till/${sell().trxCode}/code.png`);
  await phone.sees("30,00 €");
  await phone.sees("84,00 €");
  await shot(phone, "authorization");
  backend.control.addFault({
    path: "/varek/payment/qr-code/*/authorize",
    kind: "offline",
    afterWork: true
  });
  await phone.tap("Conferma");
  await phone.enterCode();
  await phone.sees("Operazione autorizzata con successo!");
  await shot(phone, "success");
  await phone.tap("Chiudi");
  // the scanner has gone with it
  await phone.sees("171,00 €");
  backend.control.clearFaults();

  const other = sell("lock");
  await phone.gesture("followLink", `zelvoit://varek/auth/${sell().trxCode}`);
  await phone.sees("84,00 €");
  await shot(phone, "second");
  await phone.gesture("followLink", `zelvoit://varek/auth/${other.trxCode}`);
  await phone.sees("Velostazione Valsole");
  await shot(phone, "other");
  await phone.gesture("changeSettings", { fontScale: 2 });
  await page.setViewportSize({ width: 320, height: 568 });
  await shot(phone, "small");
  await phone.gesture("goBack");
  await phone.sees("L’operazione è stata annullata");
  await shot(phone, "small-cancelled");
  await phone.gesture("goBack");
  await phone.sees("Autorizza un pagamento");
  await page.setViewportSize({ width: 390, height: 844 });
  await phone.gesture("changeSettings", { fontScale: 1 });
  await page.emulateMedia({ colorScheme: "dark" });
  await phone.gesture("followLink", "zelvoit://varek/auth/nonsense1");
  await phone.sees("Il codice è scaduto");
  await shot(phone, "dark-expired");
  await phone.tap("Chiudi");
  await phone.tap("Autorizza un pagamento");
  await phone.tap("Inquadra un codice QR");
  await phone.tap("Digita, 3 di 3");
  await phone.type("Codice Transazione", sell().trxCode);
  await shot(phone, "dark-input");
  await phone.tap("Continua");
  await phone.sees("84,00 €");
  await shot(phone, "dark");
  await phone.close();
});
