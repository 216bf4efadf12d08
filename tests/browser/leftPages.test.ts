/** On Android a web page that the citizen has left stays open behind the app, also when that has ended. */
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
afterEach(() => phone.close());

/** what the browser shows */
const page = () => phone.page.frameLocator("iframe").last();
const shows = (text: string) => page().getByText(text, { exact: true }).waitFor();
const press = (text: string) => page().getByText(text, { exact: true }).click();

const backByIcon = () => phone.gesture("openApp");
const endedMeanwhile = async () => {
  await phone.gesture("restartApp");
  await phone.settled();
};

/** with the card of a bank that asks 1,10 € */
const goOnToSummary = async (subject: string) => {
  await phone.gesture("followLink", "zelvoit://main/messages");
  await phone.tap(subject);
  await phone.tap(/^Paga$|In corso/);
  await phone.tap("Vai al pagamento");
  await (await phone.finds("radio", /Visa/)).click();
  await phone.tap("Continua");
  await phone.heading("Scegli chi gestirà il pagamento");
  await phone.tap("Continua");
};

it.each([
  ["the citizen has come back by the app's icon", backByIcon],
  ["the system has ended the app", endedMeanwhile]
])("the second notice is paid on its own page after %s", async (_, leave) => {
  phone = await openPhone({ signedIn: true });
  const { control } = phone.backend;
  control.deliver({ subject: "TARI: seconda rata", pay: { amount: 12450, reason: "TARI" } });
  control.deliver({ subject: "Mensa scolastica", pay: { amount: 3000, reason: "Mensa" } });
  await phone.settled();
  await goOnToSummary("TARI: seconda rata");
  await phone.tap("Paga 125,60 €");
  await shows("Paga 125,60 €");
  await leave();

  await goOnToSummary("Mensa scolastica");
  await phone.tap("Paga 31,10 €");
  await press("Paga 31,10 €");
  await phone.heading("Hai pagato 31,10 €");
});

it("SPID begun anew leads in, as the page of the first attempt no longer would", async () => {
  phone = await openPhone();
  await phone.tap("Entra con SPID");
  await phone.tap(/accesso rapido/);
  await phone.tap("Poste ID");
  await shows("Maria Rossi");
  await backByIcon();
  await phone.tap("Torna alla lista");
  await phone.tap("Poste ID");
  await press("Maria Rossi");
  await phone.heading("I tuoi dati su Zelvo");
});

it("what is opened is what shows, whichever page was left before, and outlasts a look elsewhere", async () => {
  phone = await openPhone({ signedIn: true });
  const subject = "TARI: seconda rata";
  phone.backend.control.deliver({ subject, pay: { amount: 6140, reason: "TARI" } });
  await phone.settled();
  await phone.tap(/estratto conto è stato aggiornato/);
  await phone.tap("Accedi senza altre credenziali");
  await phone.tap("Consenti");
  await shows("Ciao Maria");
  await backByIcon();

  await phone.gesture("followLink", "zelvoit://main/payments");
  await phone.tap(I18n.t("features.payments.methods.button"));
  await phone.tap("PayPal");
  await shows("Collega il metodo a Zelvo");
  await backByIcon();

  await goOnToSummary(subject);
  await phone.tap(I18n.t("payment.confirm.termsAndConditionsLink"));
  await page().getByRole("heading").first().waitFor();
  expect(await page().getByText("Collega il metodo a Zelvo").count()).toBe(0);
  await backByIcon();

  await phone.tap("Paga 62,50 €");
  await press("Altri esiti");
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("showLeftPage");
  await shows("Annullato dal cittadino");
  await press("Paga 62,50 €");
  await phone.heading("Hai pagato 62,50 €");
});

it.each([
  [
    "the app ends, and starts by its link",
    async () => {
      await phone.gesture("closeApp");
      await press("Aggiungi");
      await phone.unlock();
    },
    "SUCCESS"
  ],
  [
    "the app ends, and another addition is begun",
    async () => {
      await endedMeanwhile();
      await phone.gesture("followLink", "zelvoit://main/payments");
      await phone.tap(I18n.t("features.payments.methods.button"));
      const answer = holdAnswer(phone.backend.control, { path: "*/wallets", method: "POST" });
      await phone.tap("PayPal");
      await phone.gesture("showLeftPage");
      await press("Aggiungi");
      answer();
    },
    "SUCCESS"
  ],
  [
    "the app ends, and hears of a refusal",
    async () => {
      await endedMeanwhile();
      await phone.gesture("showLeftPage");
      await press("Altri esiti");
      await press("Autorizzazione negata");
    },
    "AUTH_ERROR"
  ],
  [
    "the app ends, and another notice and the methods are looked at",
    async () => {
      const pay = { amount: 3000, reason: "Mensa" };
      phone.backend.control.deliver({ subject: "Mensa scolastica", pay });
      await endedMeanwhile();
      await phone.tap("Mensa scolastica");
      await phone.tap("Paga");
      await phone.finds("button", "Vai al pagamento");
      await phone.gesture("goBack");
      await phone.gesture("followLink", "zelvoit://main/payments");
      await phone.tap(I18n.t("features.payments.methods.button"));
      await phone.finds("button", "PayPal");
      await phone.gesture("goBack");
      await phone.gesture("showLeftPage");
      await press("Aggiungi");
    },
    "SUCCESS"
  ],
  [
    "the citizen goes back, and on to the messages",
    async () => {
      await backByIcon();
      await phone.gesture("goBack");
      await phone.finds("button", "Vai al pagamento");
      await phone.gesture("goBack");
      await phone.gesture("followLink", "zelvoit://main/messages");
      await phone.gesture("showLeftPage");
      await press("Aggiungi");
    },
    "SUCCESS"
  ],
  [
    "the session ends",
    async () => {
      phone.backend.control.revokeSessions();
      await backByIcon();
      await phone.gesture("followLink", "zelvoit://main/services");
      await phone.tap("Accedi");
      await phone.enterCode();
      await phone.finds("button", "Entra con SPID");
      await phone.gesture("showLeftPage");
      await press("Aggiungi");
      await phone.logIn("Maria Rossi");
      await phone.tap("Non ora");
    },
    "SUCCESS"
  ]
] as const)(
  "a typed notice waits while a method is added for it, though %s",
  async (_, comeBack, outcome) => {
    phone = await openPhone({ signedIn: true });
    phone.backend.payments.state.methods.set(mariaRossi, []);
    await phone.settled();
    const { rptId } = phone.backend.state.paperNotices[0]!;
    await phone.tap("Inquadra");
    await phone.tap("Digita");
    await phone.type("Codice avviso", rptId.slice(11));
    await phone.tap("Continua");
    await phone.type("Codice fiscale Ente Creditore", rptId.slice(0, 11));
    await phone.tap("Continua");
    await phone.tap("Vai al pagamento");
    await phone.tap("Aggiungi carta");
    await phone.tap("Carta di credito o debito");
    await shows("Collega il metodo a Zelvo");
    await comeBack();
    await phone.heading(I18n.t(`wallet.onboarding.outcome.${outcome}.title`));
    await phone.tap("Continua");
    await phone.sees("80,00 €");
  }
);

it("a login ends in an app that its answer has started, and an iPhone's page goes with the app", async () => {
  phone = await openPhone();
  const iframes = phone.page.locator("iframe");
  const endAppAtProvider = async (os: string) => {
    await phone.gesture("changeSettings", { os });
    await phone.gesture("restartApp");
    await phone.tap("Entra con SPID");
    await phone.tap(/accesso rapido/);
    await phone.tap("Poste ID");
    await shows("Maria Rossi");
    await phone.gesture("closeApp");
  };
  await endAppAtProvider("ios");
  await phone.finds("button", "Zelvo");
  expect(await iframes.count()).toBe(0);
  await endAppAtProvider("android");
  await press("Maria Rossi");
  await phone.heading("I tuoi dati su Zelvo");
  expect(await iframes.count()).toBe(0);
});
