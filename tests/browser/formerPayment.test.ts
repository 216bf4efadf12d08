/** A notice is paid through the former payment system: confirmed in the app, then on the bank's own page. */
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

const subject = "TARI: seconda rata";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.control.changeContent({ hasSettings: false });
  phone.backend.control.deliver({ subject, pay: { amount: 8430, reason: subject } });
  await phone.gesture("restartApp");
  await phone.settled();
});
afterEach(() => phone.close());

/** with the favourite card, by the provider that it pays through */
const goOnToConfirmation = async () => {
  await phone.tap(subject);
  await phone.tap("Paga");
  await phone.tap(I18n.t("wallet.continue"));
  await phone.heading(I18n.t("wallet.ConfirmPayment.header"));
};
const bank = () => phone.page.frameLocator("iframe").last();
const deletions = () =>
  phone.backend.control.requests("/payment-manager/v1/payments/*/actions/delete");

it("two minutes at the bank and an unlock later the outcome shows, and the notice stays paid", async () => {
  await goOnToConfirmation();
  await phone.tap(/transazione Gestita da/);
  await phone.heading(I18n.t("wallet.pickPsp.title"));
  await phone.tap(/1,20/);
  await phone.tap("Paga € 85,50");
  await phone.heading(I18n.t("wallet.challenge3ds.header"));
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 120_000 });
  await phone.gesture("moveAppTo", "active");
  await phone.unlock();
  await bank().getByRole("link", { name: "Paga 85,50 €" }).click();
  await phone.heading("Hai pagato € 85,50");
  await phone.tap(I18n.t("wallet.outcomeMessage.cta.close"));
  await phone.sees(I18n.t("wallet.payNotice"));
  expect(phone.backend.paymentManager.state.paid).toHaveLength(1);
  expect(deletions()).toEqual([]);

  await phone.tap("Messaggi");
  await phone.tap(subject);
  await phone.sees("Pagato");
  await phone.gesture("followLink", "zelvoit://wallet/payments-history");
  await phone.sees(I18n.t("payment.details.state.successful"));
});

it("an account keeps its fee, whatever other methods cost, and what was paid under the question stays paid", async () => {
  const { state } = phone.backend.paymentManager;
  const methods = state.methods.get(mariaRossi) ?? [];
  state.methods.set(
    mariaRossi,
    methods.map(method => ({ ...method, favourite: method.walletType === "PayPal" }))
  );
  await goOnToConfirmation();
  await phone.sees("PayPal");
  state.offers = "fails";
  await phone.tap("Modifica");
  await phone.tap(/1234/);
  await phone.sees(I18n.t("wallet.payWith.fetchPspFailure"));
  await phone.gesture("goBack");
  await phone.tap("Paga € 85,30");

  const pay = bank().getByRole("link", { name: "Paga 85,30 €" });
  await pay.waitFor();
  await phone.gesture("goBack");
  await phone.sees(I18n.t("payment.abortWebView.title"));
  // the question lies over it
  await pay.dispatchEvent("click");
  await phone.heading("Hai pagato € 85,30");
  await phone.tap(I18n.t("payment.abortWebView.confirm"));
  await phone.tap(I18n.t("wallet.outcomeMessage.cta.close"));
  await phone.sees(I18n.t("wallet.payNotice"));
  expect(state.paid).toHaveLength(1);
  expect(deletions()).toEqual([]);
});

it("what the bank has taken isn't told as failed when the app ends before it hears of it", async () => {
  await goOnToConfirmation();
  await phone.tap(/^Paga €/);
  await bank().getByText("Altri esiti").click();
  await bank().getByRole("link", { name: "Pagato, senza ritorno" }).click();
  await bank().getByRole("heading", { name: "Pagamento eseguito" }).waitFor();
  await phone.gesture("restartApp");
  await phone.settled();
  await phone.tap(subject);
  await phone.tap("Pagato");
  await phone.heading(I18n.t("wallet.ConfirmPayment.paymentInformations"));
  await phone.sees(I18n.t("wallet.errors.DUPLICATED"));
  await phone.gesture("followLink", "zelvoit://wallet/payments-history");
  await phone.sees(I18n.t("payment.details.state.successful"));
});

it("who hasn't confirmed their e-mail address does so before a card is typed or a notice reserved", async () => {
  const { control, profile, state } = phone.backend;
  const maria = state.citizens.get(mariaRossi)!;
  const confirm = I18n.t("features.messages.payments.confirmEmail.button");
  await phone.page.getByRole("tab", { name: I18n.t("global.navigator.wallet") }).click();
  await phone.sees(I18n.t("wallet.payNotice"));
  profile.change(maria, { is_email_validated: false });
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 240_000 });
  await phone.gesture("openApp");
  await phone.unlock();
  await phone.finds("button", new RegExp(confirm));

  await phone.tap(I18n.t("wallet.accessibility.addElement"));
  await phone.tap(I18n.t("wallet.paymentMethod"));
  await phone.tap(I18n.t("wallet.methods.card.name"));
  const question = await phone.finds("alertdialog");
  await question.getByRole("button", { name: I18n.t("global.buttons.cancel") }).click();
  await phone.gesture("goBack");

  const { notice } = maria.messages.find(message => message.subject === subject)!.payment!;
  await phone.tap(I18n.t("wallet.payNotice"));
  await phone.tap("Digita");
  await phone.page.getByTestId("noticeCodeInputMask").fill(notice.number);
  await phone.page.getByTestId("entityCodeInputMask").fill(notice.payeeFiscalCode);
  await phone.tap(I18n.t("global.buttons.continue"));
  await phone.tap(I18n.t("wallet.continue"));
  await phone.tap(confirm);
  await phone.heading(I18n.t("email.newvalidate.title"));
  const activations = () => control.requests("/api/v1/payment-activations");
  expect(activations()).toEqual([]);
  profile.change(maria, { is_email_validated: true });
  await phone.heading(I18n.t("email.newvalidemail.title"));
  await phone.tap(I18n.t("global.buttons.continue"));
  await phone.tap(I18n.t("wallet.continue"));
  await phone.heading(I18n.t("wallet.ConfirmPayment.header"));
  expect(activations()).toHaveLength(1);
});

it("a notice is paid from its own message, whatever was begun below", async () => {
  const other = phone.backend.control.deliver({
    subject: "Mensa scolastica",
    pay: { amount: 4200, reason: "Retta di gennaio" }
  });
  const { messages } = phone.backend.state.citizens.get(mariaRossi)!;
  await phone.page.getByRole("tab", { name: I18n.t("global.navigator.wallet") }).click();
  await phone.tap(I18n.t("wallet.accessibility.addElement"));
  await phone.tap(I18n.t("wallet.paymentMethod"));
  await phone.sees(I18n.t("wallet.methods.card.name"));
  await phone.tapNotification(messages.find(message => message.subject === subject)!.id);
  await phone.tap("Paga");
  await phone.sees("84,30 €");
  await phone.gesture("goBack");
  await phone.heading(subject);
  await phone.tap("Paga");
  await phone.sees("84,30 €");
  await phone.tapNotification(other.id);
  await phone.heading(other.subject);
  await phone.tap("Paga");
  await phone.sees("Retta di gennaio");
  await phone.gesture("goBack");
  await phone.heading(other.subject);
  await phone.gesture("goBack");
  await phone.heading(subject);
  await phone.tap("Paga");
  await phone.sees("84,30 €");
});
