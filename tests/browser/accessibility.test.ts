/** The main screens as a screen reader and a keyboard find them. */
import { violations } from "./axe";
import { focused, press } from "./keyboard";
import { openPhone } from "./phone";

it("lets everyone read the terms", async () => {
  const phone = await openPhone();
  await phone.logIn("Luca Bianchi");
  await phone.heading(/Informativa privacy/);
  expect(await violations(phone.page)).toEqual([]);
  await phone.close();
});

it("leads whoever uses a keyboard or a reader from the first screen to a message and back", async () => {
  const phone = await openPhone();
  const { keyboard } = phone.page;
  await phone.sees("Entra con SPID");
  expect(await violations(phone.page)).toEqual([]);
  await press(phone, /^Entra con SPID/);
  await press(phone, /accesso rapido/);
  await phone.sees("Poste ID");
  expect(await violations(phone.page)).toEqual([]);
  await press(phone, /^Poste ID/i);
  await press(phone, /^Maria Rossi/);
  await phone.heading("I tuoi dati su Zelvo");
  expect(await violations(phone.page)).toEqual([]);
  await press(phone, /^Condividi/);
  await phone.heading("Crea un codice di sblocco");
  await keyboard.type("890129");
  await phone.heading("Conferma il codice di sblocco");
  await keyboard.type("89013");
  await keyboard.press("Backspace");
  await keyboard.type("29");
  await press(phone, /^Non ora/);

  await phone.advice();
  expect(await violations(phone.page)).toEqual([]);
  // once round: nothing below the sheet is in reach
  for (let presses = 0; presses < 8; presses++) {
    await keyboard.press("Tab");
    expect(await focused(phone)).not.toMatch(/ricevuto da/);
  }
  await keyboard.press("Escape");

  await press(phone, /Biblioteca civica/);
  await phone.heading("Il libro che hai prenotato è arrivato");
  await phone.sees("Contatta il mittente");
  expect(await violations(phone.page)).toEqual([]);
  await keyboard.press("Escape");
  // the focus is back where it came from; a long press chooses the message
  await phone.page.waitForFunction(() =>
    /Biblioteca civica/.test(document.activeElement?.ariaLabel ?? "")
  );
  expect(await violations(phone.page)).toEqual([]);
  await keyboard.down("Enter");
  await phone.sees(/^Archivia$/);
  await keyboard.up("Enter");
  await press(phone, /^Archivia$/);
  await phone.page
    .locator("[aria-live]", { hasText: "Operazione riuscita!" })
    .waitFor({ state: "attached" });

  await press(phone, /^Impostazioni/);
  await phone.sees(/^Privacy e Condizioni/);
  expect(await violations(phone.page)).toEqual([]);
  await phone.close();
});

it("says what a search has found and what a sheet is for, and keeps whoever signs on their button", async () => {
  const phone = await openPhone({ signedIn: true });
  const { keyboard } = phone.page;
  const hears = (text: string) =>
    phone.page.locator("[aria-live]", { hasText: text }).waitFor({ state: "attached" });
  await phone.settled();
  await press(phone, /^Cerca/);
  await phone.finds("searchbox");
  await keyboard.type("prenotato");
  await hears("1 risultato");
  await keyboard.type("?");
  await hears("Nessun risultato trovato");
  await keyboard.press("Escape");
  await press(phone, /^Servizi$/);
  await phone.heading("Servizi");
  // a sheet that shows no title has a name all the same
  await press(phone, /^Impostazioni/);
  await phone.heading("Impostazioni");

  await phone.gesture("followLink", "zelvoit://kesto/main?signatureRequestId=01J0SIGNATURE");
  await phone.sees("Pagina 1 di 8");
  await press(phone, /^Continua/);
  await hears("Pagina 8 di 8");
  expect(await focused(phone)).toBe("Vai alla firma");
  await phone.close();
});
