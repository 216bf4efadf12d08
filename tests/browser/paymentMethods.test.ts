/** The citizen's payment methods: added, looked at, removed. */
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
});
afterEach(() => phone.close());

/**
 * Reads the backend's map at each call. Tests write to it directly to start with no methods.
 */
const saved = () => phone.backend.payments.state.methods;
const payments = I18n.t("global.navigator.payments");
const wallet = I18n.t("global.navigator.wallet");
const removal = I18n.t("cardComponent.removeCta");
const capability = I18n.t("wallet.methods.card.tallixCapability.title");

/** on its provider's page, in the system's browser */
const add = async (method: string) => {
  // The list of methods has to be open already. The helper stops at the success screen, because
  // its two buttons lead to different places and the test chooses between them.
  await phone.heading(I18n.t("wallet.onboarding.paymentMethodsList.header.title"));
  await phone.tap(method);
  const page = phone.page.frameLocator("iframe").last();
  // The exact match keeps longer texts that contain the word from being taken for the button.
  await page.getByText("Aggiungi", { exact: true }).click();
  await phone.heading(I18n.t("wallet.onboarding.outcome.SUCCESS.title"));
};

const open = (tab: string) => phone.page.getByRole("tab", { name: tab }).click();

/** The wallet names the card or account in full, the payments in short. */
const bothTabsShow = async (inWallet: string, inPayments: string) => {
  // The payments come second, and that tab stays open: the removal below taps its method right
  // after this.
  await open(wallet);
  await phone.sees(inWallet);
  await open(payments);
  await phone.sees(inPayments);
};
const bothTabsAreEmpty = () =>
  bothTabsShow(
    I18n.t("features.wallet.home.emptyMessage"),
    I18n.t("features.payments.methods.banner.action")
  );

it("a PayPal account stands in both tabs until it is removed", async () => {
  saved().set(mariaRossi, []);
  await phone.settled();
  await open(payments);
  await phone.tap(I18n.t("features.payments.methods.banner.action"));
  await add("PayPal");
  await phone.tap(I18n.t("wallet.onboarding.outcome.SUCCESS.primaryAction"));
  await (await phone.finds("switch", capability)).click();
  await phone.sees(I18n.t("wallet.methods.card.tallixCapability.operationCompleted"));
  // The switch is on at first, so one click has to leave it off. The toast alone wouldn't show
  // that.
  await phone.page.getByRole("switch", { name: capability, checked: false }).waitFor();
  await phone.gesture("goBack");
  await phone.sees(I18n.t("features.wallet.home.toast.newMethod"));
  await bothTabsShow("m***i@p***a.example", "PayPal");

  await phone.tap("PayPal");
  await phone.tap(removal);
  await phone.tap(I18n.t("wallet.delete.android.confirm"));
  await phone.sees(I18n.t("wallet.delete.successful"));
  await bothTabsAreEmpty();
  // Started again, the app has to load its methods anew, so the removal must have reached the
  // backend.
  await phone.gesture("restartApp");
  await phone.settled();
  await bothTabsAreEmpty();
});

it("a card added in the middle of a payment leads back to it, unless the citizen has left", async () => {
  saved().set(mariaRossi, []);
  await phone.settled();
  // With no method saved, the way to pay ends at a screen whose first button opens the list of
  // methods to add. Both rounds therefore empty the backend's list before they call this.
  const pay = async () => {
    await open(I18n.t("global.navigator.messages"));
    await phone.tap(/TARI: avviso/);
    await phone.tap(I18n.t("features.messages.payments.pay"));
    await phone.tap(I18n.t("wallet.continue"));
    await phone.tap(I18n.t("wallet.payment.outcome.PAYMENT_METHODS_NOT_AVAILABLE.primaryAction"));
  };
  const proceed = I18n.t("wallet.onboarding.outcome.SUCCESS.secondaryAction");
  await pay();
  await add("Carta di credito o debito");
  await phone.tap(proceed);
  await phone.sees(I18n.t("wallet.continue"));
  await phone.gesture("goBack");
  await phone.finds("button", I18n.t("features.messages.payments.pay"));
  await phone.gesture("goBack");
  await bothTabsShow("Visa •••• 4300", "•••• 4300");

  // The second round leaves the list of methods without adding one and walks back out of the
  // notice. A method added later from the payments tab must then end on its own page, where the
  // switch is, and not at the notice left behind.
  saved().set(mariaRossi, []);
  await pay();
  await phone.heading(I18n.t("wallet.onboarding.paymentMethodsList.header.title"));
  await phone.gesture("goBack");
  await phone.finds("button", I18n.t("wallet.continue"));
  await phone.gesture("goBack");
  await phone.finds("button", I18n.t("features.messages.payments.pay"));
  await phone.gesture("goBack");
  await open(payments);
  await phone.tap(I18n.t("features.payments.methods.button"));
  await add("PayPal");
  await phone.tap(I18n.t("wallet.onboarding.outcome.SUCCESS.primaryAction"));
  await phone.finds("switch", capability);
});

/** Runs in the page: notes when a method could be removed whose card isn't the one that was opened. */
const watchFor = ({ removal, other }: { removal: string; other: string }) =>
  new MutationObserver(() => {
    // Runs after each batch of changes to the document, so even a state that lasts a moment is
    // read. The finding is kept in an attribute of the body, which isn't among the observed
    // changes and so doesn't call the observer again.
    const text = document.getElementById("root")?.textContent ?? "";
    if (text.includes(removal) && !text.includes(other)) {
      document.body.dataset.stray = text;
    }
  }).observe(document.body, { subtree: true, childList: true, characterData: true });

it("nothing of the method opened before shows while another one loads", async () => {
  await phone.settled();
  await open(payments);
  await phone.tap(/1234$/);
  await phone.finds("switch", capability);
  await phone.gesture("goBack");

  // The page that was just left still holds the text for removal while it goes. Had the watch
  // begun earlier, it would have been noted as stray.
  await phone.page.getByText(removal).waitFor({ state: "detached" });
  const other = "Maestro •••• 0047";
  await phone.page.evaluate(watchFor, { removal, other });
  const path = "/wallet/zelvo-payment-wallet/v1/wallets/*";
  // Half a second of loading gives leftovers of the first card the time to show.
  phone.backend.control.addFault({ path, kind: "slow", delayMs: 500 });
  await phone.tap(/0047$/);
  await phone.finds("switch", capability);
  await phone.sees(other);
  expect(await phone.page.evaluate(() => document.body.dataset.stray)).toBeUndefined();
});

it("without a network the payments say so, and all is there when the citizen comes back", async () => {
  await phone.settled();
  await phone.gesture("changeSettings", { isOnline: false });
  await open(payments);
  const missing = phone.page.getByText(I18n.t("global.notLoaded"));
  // nth() counts from 0, so this waits for a second text: one part of the page that says so isn't
  // enough.
  await missing.nth(1).waitFor();
  const invitation = phone.page.getByText(I18n.t("features.payments.methods.banner.action"));
  // Methods that couldn't be loaded must not be taken for an empty list, which would invite the
  // citizen to add one.
  expect(await invitation.count()).toBe(0);
  await open(I18n.t("global.navigator.messages"));
  await phone.gesture("changeSettings", { isOnline: true, clockOffset: 11_000 });
  await open(payments);
  await phone.sees("PayPal");
  await phone.sees("Regione Valsole");
  // Looked at once, without waiting, so the method and the receipt above have to be seen first.
  expect(await missing.count()).toBe(0);
});
