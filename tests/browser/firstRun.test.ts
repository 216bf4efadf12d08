/** The first minutes with the app, and a start whose citizen must mend the e-mail address. */
import { type OpenPhone, openPhone } from "./phone";

const luca = "BNCLCU98M14F205E";
const marco = "SPSMRC79R03F839U";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

const goBack = () => phone.gesture("goBack");

const fail = (method: string, path: string) =>
  phone.backend.control.addFault({ method, path, kind: "status", status: 500, times: 1 });

/** The citizen opens the link in the e-mail: the app finds out when it next asks. */
const confirmEmail = (fiscalCode: string) => {
  const citizen = phone.backend.state.citizens.get(fiscalCode);
  expect(citizen?.readsUntilEmailValidated).toBeDefined();
  Object.assign(citizen ?? {}, { readsUntilEmailValidated: 1 });
};

/** Typed at a person's pace: a button takes no second press right after the first. */
const submitEmail = async (email: string) => {
  await phone.type("Indirizzo email personale", "");
  await phone.page.keyboard.type(email, { delay: 30 });
  await phone.tap(/^Continua$/);
};

it("leads a new citizen from the terms to the messages", async () => {
  const sent: Array<string> = [];
  phone.page.on("request", request => sent.push(`${request.url()} ${request.postData()}`));
  await phone.logIn("Luca Bianchi");
  await phone.page.evaluate(() => {
    window.simulatedPhone?.pushState.update(push => ({ ...push, isAllowed: false }));
    window.simulatedPhone?.permissionState.update(state => ({ ...state, answer: "denied" }));
  });
  await phone.tap("Accetta e continua");
  await phone.tap("Non ora");
  await phone.tap("Conferma");

  await phone.heading("Crea un codice di sblocco");
  await phone.enterCode("123456");
  await phone.sees("Troppo facile!");
  await phone.tap("Scegli un altro codice");
  await phone.enterCode();
  await phone.heading("Conferma il codice di sblocco");
  await phone.enterCode("890124");
  await phone.sees("Il codice inserito è diverso dal primo");
  await phone.tap("Riprova");
  await phone.chooseCode();
  await phone.tap("Abilita");
  // no code is asked for: it was given just now
  await phone.finds("alertdialog", "Identificazione richiesta");
  await phone.gesture("answerBiometricPrompt", "match");

  await phone.heading("Qual è la tua email?");
  await submitEmail("maria.rossi@posta");
  await phone.sees("Inserisci un indirizzo email valido");
  await submitEmail("maria.rossi@posta.example");
  await phone.sees("Questa email è già in uso");
  await phone.tap("Usa un’altra email");
  await submitEmail("luca@casa.example");
  await phone.heading("Ti abbiamo inviato un’email");
  await phone.sees("Fatto! Controlla la tua casella di posta.");
  fail("GET", "/api/v1/profile");
  confirmEmail(luca);
  await phone.heading("Email confermata!");
  await phone.tap(/^Continua$/);

  await phone.heading("Personalizza le notifiche push");
  await phone.sees(/modificare la tua scelta .* > Preferenze$/);
  await phone.tap(/^Continua$/);
  await phone.heading(/^Attiva le notifiche push/);
  await phone.gesture("moveAppTo", "background");
  await phone.page.evaluate(() =>
    window.simulatedPhone?.pushState.update(push => ({ ...push, isAllowed: true }))
  );
  await phone.gesture("openApp");

  await phone.heading("Chi può scriverti?");
  await phone.tap("Configura manualmente");
  await phone.heading("Se confermi, non riceverai alcun messaggio");
  await goBack();
  await phone.tap("Usa configurazione rapida");
  await phone.sees("Hai abilitato la configurazione rapida");
  await phone.tap("Conferma");
  await phone.heading("Il tuo profilo su Zelvo è attivo!");
  await phone.tap("Chiudi");
  await phone.closeAdvice();
  expect(phone.backend.state.citizens.get(luca)?.profile).toMatchObject({
    accepted_tos_version: 4.91,
    email: "luca@casa.example",
    is_email_validated: true,
    reminder_status: "ENABLED",
    push_notifications_content_type: "FULL",
    service_preferences_settings: { mode: "AUTO" }
  });

  await phone.page.reload();
  await phone.sees("Ciao Luca!");
  await phone.finds("alertdialog");
  await phone.gesture("answerBiometricPrompt", "match");
  await phone.finds("tab", "Ricevuti");
  expect(sent.filter(request => /(?<!\d)890123(?!\d)/.test(request))).toEqual([]);
});

it("asks for another address when someone else has the citizen's", async () => {
  await phone.logIn("Marco Esposito");
  await phone.page.evaluate(() =>
    window.simulatedPhone?.biometricState.update(state => ({
      ...state,
      isEnrolled: false,
      isScreenLockSet: false
    }))
  );
  await phone.tap("Condividi");
  await phone.chooseCode();
  await phone.heading("Proteggi il tuo dispositivo");
  await phone.tap(/^Continua$/);

  await phone.heading("Modifica la tua email");
  await phone.tap("Modifica email");
  await submitEmail("Maria.Rossi@posta.example");
  await phone.sees("Inserisci un indirizzo diverso da quello attuale");
  fail("POST", "/api/v1/email-validation-process");
  await submitEmail("marco@casa.example");
  await phone.tap("Invia di nuovo l’email");
  // now that it is the current one, the screen below doesn't call it repeated
  expect(
    await phone.page
      .locator("#root")
      .getByText(/diverso da quello attuale/)
      .count()
  ).toBe(0);
  await phone.sees("Fatto! Controlla la tua casella di posta.");
  confirmEmail(marco);
  await phone.heading("Email confermata!");
  await phone.tap(/^Continua$/);
  await phone.closeAdvice();

  // another address is a matter for the next launch, not for the renewed session
  phone.backend.profile.change(phone.backend.state.citizens.get(marco)!, {
    email: "marco@lavoro.example",
    is_email_validated: false,
    is_inbox_enabled: false
  });
  // the last thing that a start does for who gets in
  const isIn = phone.page.waitForRequest(
    request => request.method() === "POST" && request.url().endsWith("/api/v1/profile")
  );
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 31_000 });
  await phone.gesture("openApp");
  await phone.unlock("Marco");
  await isIn;
  await phone.finds("tab", "Ricevuti");
});

it("logs a citizen out who leaves half way, and nobody who only means to go back", async () => {
  await phone.logIn("Giulia Ferrari");
  await phone.heading("I tuoi dati su Zelvo");
  await goBack();
  await phone.tap("Annulla");
  await phone.tap("Condividi");
  await phone.chooseCode();
  await phone.heading("Attiva il riconoscimento biometrico");
  await goBack();
  await phone.tap("Esci");
  await phone.sees("Entra con SPID");
  await phone.page.reload();

  await phone.logIn("Giulia Ferrari");
  // the code went with the session
  await phone.chooseCode();
  await phone.heading("È questa la tua email?");
  await goBack();
  await phone.tap("No, modifica");
  await phone.heading("Modifica la tua email");
  await submitEmail("guilia@casa.example");
  await phone.heading("Ti abbiamo inviato un’email");
  await phone.tap("Non è corretto?");
  await phone.heading("Modifica la tua email");
  await goBack();
  await phone.heading("È questa la tua email?");
  await phone.sees("guilia@casa.example");
  await phone.tap("Sì, conferma");
  await phone.heading("Ti abbiamo inviato un’email");
});
