/** The door of the app: what locks it, what opens it, and what waits behind it. */
import type { Route } from "playwright-core";
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

const wrongCode = "111222";

let phone: OpenPhone;
afterEach(() => phone.close());

let ahead = 0;
beforeEach(() => {
  ahead = 0;
});
/** Sets the phone's clock forward. */
const pass = (seconds: number) => {
  ahead += seconds;
  return phone.gesture("changeSettings", { clockOffset: ahead * 1000 });
};

const leave = () => phone.gesture("moveAppTo", "background");
const restart = () => phone.page.reload();
const isLocked = () => phone.heading("Ciao Maria!");
const isOpen = async () => {
  await phone.page.getByRole("heading", { name: "Ciao Maria!" }).waitFor({ state: "detached" });
  await phone.finds("tab", "Messaggi");
};

/** The dots of a wrong code stay filled for a moment. */
const isCleared = () =>
  phone.page.waitForFunction(() =>
    [...document.querySelectorAll("[data-testid=unlock-code] > *")].every(
      dot => getComputedStyle(dot).backgroundColor === "rgba(0, 0, 0, 0)"
    )
  );

it("asks again after half a minute away, for the finger or the code", async () => {
  phone = await openPhone();
  await phone.logIn("Maria Rossi");
  await phone.tap("Condividi");
  await phone.chooseCode();
  await phone.heading("Attiva il riconoscimento biometrico");
  await leave();
  await pass(30);
  await phone.gesture("openApp");
  await phone.unlock();
  await phone.tap("Abilita");
  await phone.finds("alertdialog", "Identificazione richiesta");
  await phone.gesture("answerBiometricPrompt", "match");
  await phone.closeAdvice();

  for (const answer of ["match", "fail"]) {
    await leave();
    await pass(30);
    await phone.gesture("openApp");
    await isLocked();
    await phone.finds("alertdialog", "Identificazione richiesta");
    await phone.gesture("answerBiometricPrompt", answer);
    if (answer === "fail") {
      await phone.enterCode();
    }
    await isOpen();
  }

  // a prompt that was cancelled, or left open, comes back with the citizen
  for (const last of ["cancel", undefined]) {
    await leave();
    await pass(30);
    await phone.gesture("openApp");
    await phone.finds("alertdialog", "Identificazione richiesta");
    if (last) {
      await phone.gesture("answerBiometricPrompt", last);
    }
    await leave();
    await pass(31);
    await phone.gesture("openApp");
    await phone.finds("alertdialog", "Identificazione richiesta");
    await phone.gesture("answerBiometricPrompt", "match");
    await isOpen();
  }

  // a finger that the phone learns between two looks at the app, or two starts, opens nothing
  const returns = [
    async () => {
      await pass(31);
      await phone.gesture("openApp");
    },
    restart
  ];
  for (const comeBack of returns) {
    await leave();
    expect(await phone.page.evaluate(() => window.simulatedPhone?.isCoveredWhenLeft.get())).toBe(
      true
    );
    await phone.gesture("enrol");
    await comeBack();
    await isLocked();
    await phone.enterCode();
    await phone.finds("alertdialog", "Vuoi riattivare il riconoscimento biometrico?");
    expect(await phone.page.evaluate(() => window.simulatedPhone?.biometricPrompt.get())).toBe(
      undefined
    );
    // left open, it is asked once more, not twice
    await leave();
    await pass(31);
    await phone.gesture("openApp");
    await isLocked();
    await phone.tap(/^Non ora$/);
    await phone.enterCode();
    await phone.tap(/^Abilita$/);
    await phone.finds("alertdialog", "Identificazione richiesta");
    await phone.gesture("answerBiometricPrompt", "match");
    await isOpen();
    expect(await phone.page.getByRole("alertdialog").count()).toBe(0);
  }
  await restart();
  await phone.finds("alertdialog", "Identificazione richiesta");
});

it("lets fingers in only by the code, and a finger finish nothing that the code began", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.tap("Impostazioni");
  await phone.tap("Esci da Zelvo");
  await phone.tap(/^Esci$/);
  await phone.logIn("Maria Rossi");
  await phone.heading("Attiva il riconoscimento biometrico");
  await phone.tap("Abilita");
  await phone.heading(I18n.t("identification.titleValidation"));
  await phone.enterCode();
  await phone.finds("alertdialog", "Identificazione richiesta");
  await phone.gesture("answerBiometricPrompt", "match");

  await phone.tap("Impostazioni");
  await phone.tap("Sicurezza");
  await phone.tap(I18n.t("identification.unlockCode.reset.button_short"));
  await phone.heading(I18n.t("identification.titleValidation"));
  await phone.enterCode();
  const newCode = await phone.heading("Crea un codice di sblocco");
  await leave();
  await pass(31);
  await phone.gesture("openApp");
  await phone.finds("alertdialog", "Identificazione richiesta");
  await phone.gesture("answerBiometricPrompt", "match");
  await newCode.waitFor({ state: "detached" });
  await phone.heading("Sicurezza");
});

/** A restart before this would begin with one try more. */
const areTriesStored = (left: number) =>
  phone.page.waitForFunction(
    expected =>
      new Promise<boolean>(resolve => {
        const opening = indexedDB.open("phone");
        opening.onsuccess = () => {
          const records = opening.result.transaction("records").objectStore("records");
          const reading = records.get("keyValueStore/persist:identification");
          reading.onsuccess = () => {
            opening.result.close();
            const stored = /remainingAttempts\D+(\d)/.exec(String(reading.result));
            resolve(Number(stored?.[1]) === expected);
          };
        };
      }),
    left
  );

it("makes who guesses wait, over restarts too, and forgets session and code at the eighth", async () => {
  phone = await openPhone({ signedIn: true });
  await isLocked();
  for (const warning of ["Riprova", "Riprova", "Riprova", "ancora 4 tentativi"]) {
    await phone.enterCode(wrongCode);
    await phone.sees(warning);
    await isCleared();
  }
  await phone.enterCode(wrongCode);
  await phone.sees(/Riprova tra: (30|29)s/);
  await areTriesStored(3);
  await pass(10);
  await restart();
  await phone.sees(/Riprova tra: (20|1\d)s/);

  for (const [wait, warning, left] of [
    [20, "ancora 3 tentativi", 2],
    [60, "ancora 2 tentativi", 1],
    [90, "ancora 1 tentativo", 0]
  ] as const) {
    await pass(wait);
    await restart();
    await phone.sees(warning);
    await phone.enterCode(wrongCode);
    if (left > 0) {
      await areTriesStored(left);
    }
  }
  const newCode = "273645";
  await phone.logIn("Maria Rossi");
  await phone.chooseCode(newCode);
  await phone.finds("tab", "Messaggi");
  await leave();
  await pass(31);
  await phone.gesture("openApp");
  await isLocked();
  await phone.enterCode();
  await phone.sees("Riprova");
  await isCleared();
  await phone.unlock("Maria", newCode);
});

it("helps from any screen, and lets another citizen in after a logout", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.tap("Impostazioni");
  await phone.tap(I18n.t("global.accessibility.contextualHelp.open.label"));
  await phone.sees("Come cambio il codice di sblocco?");
  await phone.gesture("goBack");
  await phone.tap("Esci da Zelvo");
  // whoever has the phone meanwhile can't answer that
  await leave();
  await pass(30);
  await phone.gesture("openApp");
  await isLocked();
  await phone.tap(/^Esci$/);
  await phone.unlock();
  await phone.tap(/^Esci$/);
  await phone.logIn("Luca Bianchi");
  await phone.heading(/^Informativa privacy/);
});

/** A new message's notification comes while the citizen is away for so long. */
const notify = async (subject: string, away = 30) => {
  const { id } = phone.backend.control.deliver({ subject });
  await leave();
  await phone.gesture("deliverNotification", {
    title: "Zelvo",
    message: "Hai un nuovo messaggio",
    payload: { message_id: id }
  });
  await pass(away);
};
const openNotice = () =>
  phone.page.evaluate(() => {
    const controls = window.simulatedPhone;
    controls?.openNotification(controls.notices.get()[0]?.id ?? "");
  });

it("stays above an open sheet, though a screen reader is switched on meanwhile", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.tap(/Un nuovo referto/);
  await phone.heading("Questo messaggio contiene dati sanitari");
  await leave();
  await pass(30);
  await phone.gesture("openApp");
  await isLocked();
  await phone.page.evaluate(() =>
    window.simulatedPhone?.screenReaderState.set({ isEnabled: true })
  );
  await phone.unlock();
  // from now on the sheet has a window of its own
  await phone.page.getByRole("dialog").getByRole("button", { name: "Continua" }).click();
  await phone.heading("Referto degli esami del sangue");
});

it("leads to what a link or a notification is about once it is unlocked", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await leave();
  await pass(30);
  await phone.gesture("followLink", "zelvoit://main/services");
  await phone.unlock();
  await phone.heading("Servizi");

  await notify("Con l'app aperta");
  await openNotice();
  await phone.unlock();
  await phone.heading("Con l'app aperta");

  await notify("Con l'app chiusa");
  await phone.gesture("closeApp");
  await phone.page.waitForURL(/closed/);
  await openNotice();
  await phone.unlock();
  await phone.heading("Con l'app chiusa");
});

it("what waited for an answer ends when a notification leads elsewhere", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.tap(I18n.t("global.navigator.payments"));
  await phone.tap(/1234$/);
  await phone.tap(I18n.t("cardComponent.removeCta"));
  const question = await phone.sees(I18n.t("wallet.newRemove.title"));
  await notify("Dopo la domanda");
  await openNotice();
  await isLocked();
  await phone.tap(I18n.t("wallet.delete.android.confirm"));
  await question.waitFor({ state: "detached" });
  await phone.unlock();
  await phone.heading("Dopo la domanda");
  await phone.gesture("goBack");
  // nothing stands over the card, which is still there
  await phone.tap(I18n.t("cardComponent.removeCta"));
  await phone.tap(/^Annulla$/);
  await phone.gesture("goBack");

  await phone.tap("Impostazioni");
  await phone.tap("Sicurezza");
  await phone.tap(I18n.t("identification.unlockCode.reset.button_short"));
  const prompt = await phone.heading(I18n.t("identification.titleValidation"));
  await notify("Dopo la conferma", 5);
  await openNotice();
  await phone.heading("Dopo la conferma");
  await prompt.waitFor({ state: "detached" });
});

it("renews an expired session with the code, and goes on where the citizen was", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.expireSessionAt("**/api/v1/messages/*");
  await phone.tap(/La tua patente scade/);
  await phone.heading("La tua sessione è scaduta");
  await phone.tap("Accedi");
  await phone.enterCode();
  await phone.heading("La tua patente scade tra due mesi");
});

it("is one calm wait from the code to the messages", async () => {
  phone = await openPhone({ signedIn: true });
  const { page } = phone;
  await isLocked();
  const held = (path: string) =>
    new Promise<Route>(resolve => page.route(path, resolve, { times: 1 }));
  const renewing = held("**/api/v1/fast-login");
  const starting = held("**/api/v1/profile");
  const wait = async () => {
    const title = await phone.heading("Ti stiamo autenticando");
    return { title: await title.elementHandle(), place: await title.boundingBox() };
  };
  await phone.enterCode();
  const renewal = await wait();
  await (await renewing).fallback();
  await renewal.title?.waitForElementState("hidden");
  expect((await wait()).place).toEqual(renewal.place);
  await (await starting).fallback();
  await phone.finds("button", /Tassa sui rifiuti/);
});

it("shows the messages once the network, lost at the prompt, is back", async () => {
  phone = await openPhone({ signedIn: true });
  const { control } = phone.backend;
  const answer = holdAnswer(control, { path: "/api/v1/messages" });
  const setOnline = async (isOnline: boolean) => {
    await phone.page.context().setOffline(!isOnline);
    await phone.gesture("changeSettings", { isOnline });
  };
  await isLocked();
  await setOnline(false);
  answer();
  await phone.enterCode();
  await phone.page.getByText(I18n.t("messages.loadingErrorTitle")).waitFor({ state: "attached" });
  await setOnline(true);
  await phone.finds("button", /Tassa sui rifiuti/);
});

it("recovers from a start that took too long", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  phone.backend.control.changeContent({ status: "unreachable" });
  await phone.page.clock.install();
  await restart();
  await phone.sees("Stiamo preparando la tua esperienza");
  await phone.page.clock.fastForward(5000);
  await phone.sees("Ancora un po’ di pazienza");
  await phone.page.clock.fastForward(5000);
  await phone.heading("Qualcosa non ha funzionato");
  phone.backend.control.changeContent({ status: "alive" });
  await phone.page.clock.fastForward(10_000);
  await phone.unlock();
  await isOpen();
  await phone.tap("Impostazioni");
  await phone.sees("Esci da Zelvo");
});

it("speaks the language that the citizen chose on another phone", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  const maria = phone.backend.state.citizens.get(mariaRossi);
  Object.assign(maria?.profile ?? {}, { preferred_languages: ["en_GB"] });
  await restart();
  await phone.unlock();
  await phone.sees("Archived");
  await phone.finds("tab", "Messages");
});
