/** The shops of the youth card, and the codes of their discounts. */
import { mariaRossi } from "@/../backends/data/citizens";
import { openPhone } from "./phone";

it("a shop found by four letters gives its code, whose time runs while the phone is locked", async () => {
  const phone = await openPhone({ signedIn: true });
  phone.backend.youthCard.give(mariaRossi, "ACTIVATED");
  await phone.settled();
  await phone.gesture("followLink", "zelvoit://dod-details/categories");
  await phone.tap("Per operatore");
  await phone.type("Cerca", "zaff");
  await phone.tap("Libreria Zaffiro");
  await phone.tap(/Sconto sui libri di testo/);
  await phone.tap("Attiva codice sconto");
  await phone.heading("Ecco il codice sconto!");
  const code = await (await phone.sees(/^GIOVANI\d+$/)).innerText();
  await phone.tap("Copia codice sconto");
  expect(await phone.page.evaluate(() => window.simulatedPhone?.clipboardText.get())).toBe(code);

  await phone.gesture("sleep");
  await phone.gesture("changeSettings", { clockOffset: 100_000 });
  await phone.gesture("openApp");
  await phone.unlock();
  // of three minutes, less what this took
  await phone.sees(/01:(20|1\d)/);
  await phone.close();
});
