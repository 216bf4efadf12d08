/** Entering another body's site with the app, and the list of those accesses. */
import { mariaRossi } from "@/../backends/data/citizens";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
});
afterEach(() => phone.close());

it("leads from a message to the site, which knows the citizen", async () => {
  await phone.tap(/estratto conto è stato aggiornato/);
  await phone.tap("Accedi senza altre credenziali");
  await phone.heading(/consenti la condivisione/);
  for (const datum of ["Nome", "Cognome", "Codice fiscale"]) {
    await phone.page.getByText(datum, { exact: true }).waitFor();
  }
  await phone.tap("Consenti");
  const site = phone.page.frameLocator("iframe").last();
  await site.getByRole("heading", { name: "Ciao Maria" }).waitFor();
  await phone.gesture("goBack");

  phone.backend.control.addFault({ path: "*/consent", kind: "status", status: 500, times: 1 });
  await phone.tap("Accedi senza altre credenziali");
  await phone.tap("Consenti");
  await phone.heading("C’è un problema temporaneo, riprova più tardi");
  await phone.tap("Chiudi");

  phone.backend.control.addFault({ path: "/sites/*", kind: "silent" });
  await phone.tap("Accedi senza altre credenziali");
  await phone.heading("Attendi qualche secondo");
  // in haste: the message stays open
  await phone.gesture("goBack");
  await phone.gesture("goBack");
  await phone.finds("button", "Accedi senza altre credenziali");
});

it("lists all accesses, and has a copy of them sent once", async () => {
  const accesses = phone.backend.fims.state.accesses.get(mariaRossi) ?? [];
  const timeZone = "Europe/Rome";
  const oldest = new Date(accesses.at(-1)?.timestamp ?? 0).toLocaleDateString("en-GB", {
    timeZone
  });
  await phone.tap("Impostazioni");
  await phone.tap(/^Sicurezza/);
  await phone.tap(/^Controlla i tuoi accessi/);
  await phone.scrollUntil("accesses", phone.sees(oldest));
  expect(phone.backend.control.requests("/api/v1/fims/consents")).toHaveLength(4);
  expect(phone.backend.control.requests("/api/v1/services/*")).toHaveLength(3);

  await phone.tap("Richiedi una copia via email");
  await phone.tap("Conferma");
  await phone.sees("Fatto! Controlla la tua casella di posta.");
  expect(phone.backend.control.requests("/api/v1/fims/exports")).toHaveLength(1);
});
