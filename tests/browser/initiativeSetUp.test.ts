import { mariaRossi } from "@/../backends/data/citizens";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({
    signedIn: true,
    changes: [preferencesVarekTestSetEnabled({ isVarekTestEnabled: true })]
  });
  await phone.settled();
  await phone.page.getByRole("tab", { name: "Portafoglio" }).click();
});
afterEach(() => phone.close());

const held = (id: string) =>
  phone.backend.varek.state.participations
    .get(mariaRossi)
    ?.find(({ initiative }) => initiative.id === id);
const account = (name: string | RegExp) => phone.page.getByRole("radio", { name });

test("an account and a card are linked, with a step back and forth between them", async () => {
  phone.backend.varek.state.linkingMs = 0;
  await (await phone.sees("Bonus Occhiali da Vista")).click();
  await phone.tap("Inizia");
  await phone.tap("Inizia la configurazione");
  await phone.tap("Aggiungi nuovo");
  await phone.type(/IBAN/, "it29r0760102600000034200815");
  await phone.type(/Assegna un nome/, "Libretto");
  await phone.tap("Continua");
  await phone.heading("Scegli quali metodi di pagamento associare");
  await phone.tap("Indietro");
  await account(/Libretto/)
    .and(phone.page.getByRole("radio", { checked: true }))
    .waitFor();
  await phone.gesture("goBack");
  await phone.heading("Ci siamo quasi");
  await phone.tap("Inizia la configurazione");
  await phone.heading("Scegli quale IBAN associare");
  await phone.tap("Continua");
  await phone.finds("switch", "Montefiorito •••• 5566");
  await (await phone.finds("switch", /8210/)).click();
  await phone.tap("Attiva");
  await phone.page.getByRole("switch", { name: /8210/, checked: true }).waitFor();
  await phone.tap("Continua");
  await phone.heading("Grazie!");
  await phone.tap("Vai all'iniziativa");
  await phone.sees("IT29R0760102600000034200815");
  await phone.sees("1 metodo");
  await phone.tap("Indietro");
  await phone.finds("tab", "Portafoglio");
});

test("of three accounts pressed at once, the screen shows the one that gets the refunds; a session that ends leads to the login", async () => {
  await (await phone.sees("Bonus Terme")).click();
  await phone.tap(/^IBAN/);
  await phone.heading("Scegli quale IBAN associare");
  const answer = holdAnswer(phone.backend.control, { path: "*/iban" });
  // the first one is foreign
  for (const name of [/Berlino/, /spese di casa/, /famiglia/]) {
    // a finger doesn't wait until it may
    await account(name).click({ force: true });
  }
  answer();
  await phone.sees("Errore durante l'aggiunta dell'IBAN");
  const shown = account(held("bonus-terme")?.iban ?? "");
  await shown.and(phone.page.getByRole("radio", { checked: true })).waitFor();

  phone.backend.control.revokeSessions();
  await account(/spese di casa/).click();
  await phone.tap("Accedi");
  await phone.enterCode();
  await phone.sees("Entra con SPID");
});

test("who has saved no card is told that one is missing, and can add it", async () => {
  phone.backend.paymentManager.state.methods.set(mariaRossi, []);
  await (await phone.sees("Bonus Occhiali da Vista")).click();
  await phone.tap("Inizia");
  await phone.tap("Inizia la configurazione");
  await phone.heading("Scegli quale IBAN associare");
  await account(/famiglia/).click();
  await phone.tap("Continua");
  await phone.heading("Grazie!");
  await phone.sees(/aggiungi almeno un metodo di pagamento al Portafoglio/);
  await phone.tap("Aggiungi un metodo di pagamento");
  await phone.heading(/metodo/);
});

test("a card that was added in an initiative stands in the wallet, the other way round, and counts once", async () => {
  phone.backend.varek.state.linkingMs = 0;
  const openWallet = () => phone.page.getByRole("tab", { name: "Portafoglio" }).click();
  const openCards = async () => {
    await (await phone.sees("Bonus Terme")).click();
    await phone.tap(/^Metodi di pagamento/);
  };
  await openCards();
  await phone.tap("Aggiungi metodo");
  await phone.tap(I18n.t("wallet.methods.card.name"));
  for (const [field, text] of [
    ["cardHolderInput", "Maria Rossi"],
    ["panInputMask", "5100000000004042"],
    ["expirationDateInputMask", "0431"],
    ["securityCodeInputMask", "739"]
  ] as const) {
    await phone.page.getByTestId(field).fill(text);
  }
  await phone.tap("Continua");
  await phone.page.getByTestId("saveOrContinueButton").click();
  const web = phone.page.frameLocator("iframe").last();
  await web.getByText("Conferma", { exact: true }).click();
  await (await phone.sees("Mastercard •••• 4042")).click();
  await (await phone.finds("switch", "Bonus Terme")).click();
  await phone.page.getByRole("switch", { name: "Bonus Terme", checked: true }).waitFor();
  await phone.gesture("goBack");

  await phone.page.getByRole("tab", { name: "Pagamenti" }).click();
  await phone.tap(I18n.t("features.payments.methods.button"));
  await phone.tap("Carta di credito o debito");
  await web.getByText("Aggiungi", { exact: true }).click();
  await phone.heading(I18n.t("wallet.onboarding.outcome.SUCCESS.title"));
  await phone.tap(I18n.t("wallet.onboarding.outcome.SUCCESS.primaryAction"));
  await phone.sees("Mastercard •••• 4307");
  await phone.gesture("goBack");
  await openWallet();
  await openCards();
  await phone.finds("switch", /4307/);
  await phone.page.getByRole("switch", { name: /4042/, checked: true }).waitFor();
  expect(await phone.page.getByRole("switch", { name: /4042/ }).count()).toBe(1);
  await phone.tap("Indietro");
  await phone.sees("1 metodo");
});

test("an initiative that is opened over another one's set-up has its own", async () => {
  await (await phone.sees("Bonus Terme")).click();
  await phone.tap(/^IBAN/);
  await phone.heading("Scegli quale IBAN associare");
  await phone.gesture("followLink", "zelvoit://varek/initiative/bonus-occhiali");
  for (const leave of [() => phone.tap("Chiudi"), () => phone.gesture("goBack")]) {
    await phone.tap("Inizia");
    await phone.heading("Ci siamo quasi");
    await leave();
  }
  await phone.finds("button", "Inizia");
  await phone.gesture("goBack");
  await phone.heading("Scegli quale IBAN associare");
  await phone.tap("Indietro");
  await phone.sees("Bonus Terme");
});
