/** What the citizen shows or types at a merchant's, and how they leave an initiative. */
import { readFileSync } from "node:fs";
import { prepareZXingModule, readBarcodes } from "zxing-wasm/reader";
import { mariaRossi } from "@/../backends/data/citizens";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

prepareZXingModule({
  overrides: {
    wasmBinary: new Uint8Array(readFileSync(require.resolve("zxing-wasm/reader/zxing_reader.wasm")))
      .buffer
  }
});
const scan = async (picture: Uint8Array) => {
  const codes = await readBarcodes(new Uint8Array(picture), { formats: ["Code128"] });
  return codes.map(({ text }) => text);
};

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({
    signedIn: true,
    changes: [preferencesVarekTestSetEnabled({ isVarekTestEnabled: true })]
  });
});
afterEach(() => phone.close());

const openInitiative = () =>
  phone.gesture("followLink", "zelvoit://varek/initiative/bonus-bicicletta");

/** Whether the text shows, be it for a moment, until the phone has gone on to something else. */
const flashes = async (text: string, goOn: () => Promise<unknown>) => {
  const watch = await phone.page.evaluateHandle(wanted => {
    const seen = { isThere: false };
    new MutationObserver(() => {
      seen.isThere ||= document.body.textContent.includes(wanted);
    }).observe(document.body, { childList: true, subtree: true, characterData: true });
    return seen;
  }, text);
  await goOn();
  return watch.evaluate(({ isThere }) => isThere);
};

test("a payment code that works is never replaced unasked", async () => {
  const { control, varek } = phone.backend;
  const made = () => control.requests("/varek/wallet/code/generate").length;
  varek.state.linkingMs = 0;
  varek.state.codes.set(mariaRossi, "12345");
  control.addFault({ path: "/varek/wallet/code/status", kind: "status", status: 500 });
  await phone.settled();
  await openInitiative();
  await phone.tap("Abilita ora");
  await phone.tap("Inizia");
  const failure = await phone.sees("In questo momento non è possibile generare un codice");
  expect([made(), varek.terminal.pay(mariaRossi, "12345")]).toEqual([0, false]);

  control.clearFaults();
  // a press right after the first one doesn't count
  await failure.waitFor({ state: "detached" });
  await phone.tap("Inizia");
  await phone.sees("Ora puoi utilizzare la tua carta d’identità per pagare!");
  expect([made(), varek.terminal.pay(mariaRossi, "12345")]).toEqual([0, true]);
  await phone.tap("Ok, chiudi");
  await phone.sees("Ciclofficina del Ponte");
  await phone.page.getByText("Abilita ora").waitFor({ state: "detached" });

  // only who asks for another one gets it
  const renew = async () => {
    await phone.tap("Genera un nuovo codice");
    await phone.tap("Continua");
    await identify();
  };
  const identify = async () => {
    await phone.heading("Autorizza l'operazione");
    await phone.enterCode();
  };
  const path = "/varek/wallet/code/generate";
  control.addFault({ path, kind: "offline", afterWork: true, times: 1 });
  await phone.gesture("goBack");
  await phone.tap("Impostazioni");
  await phone.tap(/^Sicurezza/);
  await phone.tap(/^Codice Varek/);
  await renew();
  await phone.sees("In questo momento non è possibile generare un codice");
  const isTold = await flashes("Ora puoi utilizzare", async () => {
    await phone.sees("Il vecchio codice potrebbe non funzionare più");
    await phone.tap("Riprova");
    await identify();
    await phone.heading("Ecco il tuo codice!");
  });
  expect(isTold).toBe(false);
  const code = await phone.page.getByLabel(/^\d( \d){4}$/).getAttribute("aria-label");
  expect(code?.replaceAll(" ", "")).toBe(varek.state.codes.get(mariaRossi));
});

test("the identity card pays once it is enabled, and the next bar code promises what is left then", async () => {
  const { varek } = phone.backend;
  varek.state.linkingMs = 0;
  await phone.settled();
  await openInitiative();
  await phone.sees("0 metodi");
  await phone.tap("Abilita ora");
  await phone.tap("Inizia");
  await phone.heading("Autorizza l'operazione");
  await phone.enterCode();
  await phone.heading("Ecco il tuo codice!");
  await phone.tap("Continua");
  await phone.tap("Ok, chiudi");
  await phone.sees("1 metodo");
  await phone.page.getByText("Abilita ora").waitFor({ state: "detached" });

  const openBarcode = async () => {
    await phone.tap("Autorizza un pagamento");
    await phone.tap("Crea un codice sconto");
  };
  await openBarcode();
  await phone.sees(/^Vale fino a\s*201,00/);
  await phone.gesture("goBack");
  await openBarcode();
  await phone.sees(/^Vale fino a\s*201,00/);
  expect(varek.terminal.pay(mariaRossi, varek.state.codes.get(mariaRossi)!)).toBe(true);
  await phone.gesture("goBack");
  await phone.sees("195,00 €");
  await openBarcode();
  await phone.sees(/^Vale fino a\s*195,00/);

  // at another till, once the initiative's page has been read again
  const reading = phone.page.waitForResponse("**/varek/wallet/bonus-bicicletta");
  await phone.gesture("goBack");
  await reading;
  expect(varek.terminal.pay(mariaRossi, varek.state.codes.get(mariaRossi)!)).toBe(true);
  await openBarcode();
  await phone.tap("Usa un nuovo codice");
  await phone.sees(/^Vale fino a\s*189,00/);
});

test("a discount's bar code is read by scanners, and expires while the app is away", async () => {
  const { page } = phone;
  const open = async () => {
    await phone.tap("Autorizza un pagamento");
    await phone.tap("Crea un codice sconto");
    await phone.heading("Ecco il codice sconto!");
    return (await phone.sees(/^[0-9A-F]{8}$/)).innerText();
  };
  await phone.settled();
  // a phone whose clock is wrong
  await phone.gesture("changeSettings", { clockOffset: 3_600_000 });
  await openInitiative();
  const code = await open();
  for (const width of [320, 390, 600]) {
    await page.setViewportSize({ width, height: 844 });
    expect([width, await scan(await page.screenshot())]).toEqual([width, [code]]);
  }
  await phone.tap("Salva come immagine");
  await phone.sees("Immagine salvata nella galleria del tuo dispositivo");
  const photo = await page.evaluate(() => {
    const { photos, readPhoto } = window.simulatedPhone!;
    return readPhoto(photos.get().at(-1)!.uri);
  });
  expect(await scan(Buffer.from(photo!, "base64"))).toEqual([code]);

  // a till takes it though the phone has no network
  await phone.gesture("goBack");
  await phone.gesture("changeSettings", { isOnline: false });
  expect(await open()).toBe(code);
  await phone.gesture("changeSettings", { clockOffset: 3_900_000 });
  await phone.heading("Il codice è scaduto");
});

test("who leaves an initiative reads how that ended, and nothing else", async () => {
  const answer = holdAnswer(phone.backend.control, {
    path: "/varek/wallet/*/unsubscribe",
    kind: "status",
    status: 500,
    times: 1
  });
  const remove = async (name = "Bonus Bicicletta") => {
    await phone.tap("Rimuovi");
    const sheet = phone.page.getByRole("heading", { name: `Rimuovere ${name}?` });
    await sheet.waitFor();
    await phone.page.getByRole("button", { name: "Rimuovi", exact: true }).last().click();
  };
  await phone.settled();
  await openInitiative();
  await phone.tap("info");
  await phone.tap("Rimuovi Bonus Bicicletta");
  await (await phone.finds("checkbox", /^Non puoi iscriverti/)).click();
  await phone.page.getByRole("button", { name: "Rimuovi", disabled: true }).waitFor();
  await (await phone.finds("checkbox", /^I dati dell/)).click();
  await remove();
  // nobody leaves before the answer
  await phone.sees("Attendi qualche secondo...");
  await phone.tap("Chiudi");
  await phone.gesture("goBack");
  answer();
  await phone.heading("C’è un problema sui nostri sistemi");
  const isTold = await flashes("Operazione completata!", async () => {
    await phone.tap("Chiudi");
    await phone.page
      .getByRole("heading", { name: "C’è un problema sui nostri sistemi" })
      .waitFor({ state: "detached" });
  });
  expect(isTold).toBe(false);
  // what was ticked still is
  await remove();
  await phone.heading("Operazione completata!");
  // the page of another initiative has nothing to do with that
  await phone.gesture("followLink", "zelvoit://varek/initiative/bonus-terme");
  await phone.tap("info");
  await phone.tap("Rimuovi Bonus Terme");
  await phone.finds("checkbox");
  for (const box of await phone.page.getByRole("checkbox").all()) {
    await box.click();
  }
  await remove("Bonus Terme");
  await phone.heading("Operazione completata!");
  await phone.gesture("goBack");
  await phone.finds("tab", "Portafoglio");
  const [left] = phone.backend.varek.state.participations.get(mariaRossi)!;
  expect(left?.standing).toBe("UNSUBSCRIBED");
});
