/** What the citizen shows of themselves, and how they unlock the app and let services write. */
import { readFileSync } from "node:fs";
import { prepareZXingModule, readBarcodes } from "zxing-wasm/reader";
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { PATIENCE_MS } from "../patience";
import { type OpenPhone, openPhone } from "./phone";

prepareZXingModule({
  overrides: {
    wasmBinary: new Uint8Array(readFileSync(require.resolve("zxing-wasm/reader/zxing_reader.wasm")))
      .buffer
  }
});

/** What a scanner makes of the phone's screen. */
const scan = async ({ page }: OpenPhone) => {
  const end = Date.now() + PATIENCE_MS;
  while (Date.now() < end) {
    const [code] = await readBarcodes(new Uint8Array(await page.screenshot()));
    if (code) {
      return code.text;
    }
  }
  return "nothing";
};

it("shows a fiscal code that scanners read at any width, and lights up only there", async () => {
  const phone = await openPhone({ signedIn: true });
  const isLit = (isWanted: boolean) =>
    phone.page.waitForFunction(
      wanted => (localStorage.getItem("phone/brightness") === "1") === wanted,
      isWanted
    );
  await phone.settled();
  await phone.tap("Impostazioni");
  await phone.tap(/^I tuoi dati/);
  await phone.tap("Mostra");
  await phone.heading("Codice fiscale");
  for (const width of [320, 390, 600]) {
    await phone.page.setViewportSize({ width, height: 844 });
    expect([width, await scan(phone)]).toEqual([width, mariaRossi]);
  }

  await isLit(true);
  await phone.tap(I18n.t("global.accessibility.contextualHelp.open.label"));
  await isLit(false);
  await phone.gesture("goBack");
  await isLit(true);
  await phone.gesture("moveAppTo", "background");
  await isLit(false);
  await phone.gesture("openApp");
  await isLit(true);
  await phone.gesture("goBack");
  await isLit(false);
  await phone.close();
});

it("asks for the code who lets fingers in or changes it, and for a finger who keeps them out", async () => {
  const phone = await openPhone({ signedIn: true });
  const isOn = (isWanted: boolean) =>
    phone.page.getByRole("switch", { checked: isWanted }).filter({ visible: true }).waitFor();
  const press = async () => (await phone.finds("switch")).click();
  await phone.settled();
  await phone.tap("Impostazioni");
  await phone.tap(/^Sicurezza/);
  await isOn(false);
  await press();
  await phone.heading("Autorizza l'operazione");
  await phone.enterCode();
  await phone.finds("alertdialog", "Identificazione richiesta");
  await phone.gesture("answerBiometricPrompt", "match");
  await isOn(true);

  // only the code lets change the code: the phone may know somebody else's finger too
  await phone.tap(/^Modifica il codice di sblocco/);
  await phone.heading("Autorizza l'operazione");
  await phone.enterCode();
  await phone.heading("Crea un codice di sblocco");
  await phone.gesture("goBack");

  await press();
  await phone.finds("alertdialog", "Identificazione richiesta");
  await phone.gesture("answerBiometricPrompt", "cancel");
  await phone.sees("Riconoscimento richiesto per disabilitare");
  await isOn(true);
  await press();
  await phone.finds("alertdialog", "Identificazione richiesta");
  await phone.gesture("answerBiometricPrompt", "match");
  await isOn(false);
  await phone.close();
});

/** How far down it stands, frame by frame. */
const follow = (element: Element) => {
  const tops: Array<number> = [];
  const look = () => {
    tops.push(element.getBoundingClientRect().top);
    requestAnimationFrame(look);
  };
  look();
  return tops;
};

/** in sight, for so long that it isn't only slow */
const isAtRest = (tops: ReadonlyArray<number>) =>
  tops.length > 20 && tops.at(-1)! < innerHeight && new Set(tops.slice(-20)).size === 1;

it("takes no button away from under the finger when a sheet's text comes late", async () => {
  const phone = await openPhone({ signedIn: true, look: { reducedMotion: "no-preference" } });
  await phone.settled();
  await phone.tap("Impostazioni");
  await phone.tap(/^Preferenze/);
  await phone.tap(/^Gestione servizi/);
  let bringText = () => {};
  const isDue = new Promise<void>(resolve => {
    bringText = resolve;
  });
  // a text has no height before its letters are there
  await phone.page.route("**/*.ttf", route => isDue.then(() => route.continue()));
  await phone.tap("Configura manualmente");
  const tops = await (await phone.finds("button", "Annulla")).evaluateHandle(follow);
  await phone.page.waitForFunction(isAtRest, tops);
  const before = await tops.evaluate(all => all.splice(0).at(-1)!);
  bringText();
  await phone.page.waitForFunction(() => document.querySelector("iframe")!.offsetHeight > 100);
  await phone.page.waitForFunction(isAtRest, tops);
  // heights are rounded
  expect(Math.max(...(await tops.jsonValue()))).toBeLessThan(before + 3);
  await phone.close();
});

it("changes who may write to the citizen, or says that it didn't", async () => {
  const phone = await openPhone({ signedIn: true });
  const { state, control } = phone.backend;
  const path = "/api/v1/profile";
  await phone.settled();
  await phone.tap("Impostazioni");
  await phone.tap(/^Preferenze/);
  await phone.tap(/^Gestione servizi/);
  const updates = control.requests(path, "POST").length;
  await phone.tap("Configura manualmente");
  await phone.tap(/^Annulla$/);
  await phone.tap("Configura manualmente");
  await phone.tap(/^Conferma$/);
  await phone.sees(I18n.t("services.optIn.preferences.manualConfig.successAlert"));
  expect(control.requests(path, "POST").length).toBe(updates + 1);

  control.addFault({ path, method: "POST", kind: "status", status: 500 });
  await phone.tap("Usa configurazione rapida");
  await phone.sees(I18n.t("global.genericError"));
  await phone.gesture("goBack");
  control.clearFaults();
  await phone.tap(/^Inoltro dei messaggi/);
  await (await phone.finds("switch")).click();
  await phone.sees("Preferenze aggiornate!");
  expect(state.citizens.get(mariaRossi)?.profile).toMatchObject({
    service_preferences_settings: { mode: "MANUAL" },
    is_email_enabled: false
  });
  await phone.close();
});
