/** The shops of the youth card, and the codes of their discounts. */
import { mariaRossi } from "@/../backends/data/citizens";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.youthCard.give(mariaRossi, "ACTIVATED");
  await phone.settled();
  await phone.gesture("followLink", "zelvoit://dod-details/categories");
  await phone.tap("Per operatore");
});
afterEach(() => phone.close());

it("a shop found by four letters gives its code, whose time runs while the phone is locked, and then another", async () => {
  // a phone whose clock is an hour fast
  const clockOffset = 3_600_000;
  await phone.gesture("changeSettings", { clockOffset });
  await phone.type("Cerca", "zaff");
  await phone.tap("Libreria Zaffiro");
  await phone.tap(/Sconto sui libri di testo/);
  await phone.tap("Attiva codice sconto");
  await phone.heading("Ecco il codice sconto!");
  const code = await (await phone.sees(/^GIOVANI\d+$/)).innerText();
  await phone.tap("Copia codice sconto");
  expect(await phone.page.evaluate(() => window.simulatedPhone?.clipboardText.get())).toBe(code);

  await phone.gesture("sleep");
  await phone.gesture("changeSettings", { clockOffset: clockOffset + 100_000 });
  await phone.gesture("openApp");
  await phone.unlock();
  // of three minutes, less what this took
  await phone.sees(/01:(20|1\d)/);

  await phone.gesture("changeSettings", { clockOffset: clockOffset + 200_000 });
  await phone.sees("Codice sconto scaduto!");
  phone.backend.control.addFault({
    path: "/api/v1/dod/otp",
    kind: "status",
    status: 500,
    times: 1
  });
  await phone.tap("Attiva un nuovo codice");
  await phone.sees("C'è un problema temporaneo, riprova.");
  await phone.sees(code);
  await phone.tap("Attiva un nuovo codice");
  await phone.sees(/0(3:00|2:5\d)/);
  expect(await (await phone.sees(/^GIOVANI\d+$/)).innerText()).not.toBe(code);
});

it("the last code of a pool is still there for who steps back to the shop", async () => {
  const open = async () => {
    await phone.tap(/Ingresso alla prima del festival/);
    await phone.tap("Vai al codice sconto");
    return (await phone.sees(/^POOL-/)).innerText();
  };
  await phone.type("Cerca", "lanterna");
  await phone.tap("Cinema Lanterna");
  const code = await open();
  await phone.tap("Chiudi");
  await phone.gesture("goBack");
  expect(await open()).toBe(code);
});
