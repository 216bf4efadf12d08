/** A PayPal account on its way into the former wallet. */
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

const posting = "/payment-manager/v3/webview/paypal/onboarding/psp";
const searching = "/payment-manager/v3/paypal/psps";
const wallets = "/payment-manager/v3/wallet";
const first = "m***i@p***a.example";
const second = "r***a@l***o.example";
const proceed = I18n.t("global.buttons.continue");
const paypal = I18n.t("wallet.methods.paypal.name");
const chooser = I18n.t("wallet.addPaymentMethodTitle");

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.control.changeContent({ hasSettings: false });
  const { state } = phone.backend.paymentManager;
  // PayPal is taken out so that the tests can add it themselves; the other methods stay. The
  // restart comes after both changes, because the app has to load them.
  const others = state.methods.get(mariaRossi)?.filter(({ walletType }) => walletType !== "PayPal");
  state.methods.set(mariaRossi, others ?? []);
  await phone.gesture("restartApp");
  await phone.settled();
  await phone.page.getByRole("tab", { name: I18n.t("global.navigator.wallet") }).click();
});
afterEach(() => phone.close());

const openChooser = async () => {
  await phone.tap(I18n.t("wallet.accessibility.addElement"));
  await phone.tap(I18n.t("wallet.paymentMethod"));
  await phone.heading(chooser);
};
/**
 * Stops with the providers in sight and none pressed, since the tests differ in which one they
 * take.
 */
const choosePsp = async () => {
  await phone.heading(I18n.t("wallet.onboarding.paypal.start.title"));
  await phone.tap(proceed);
  await phone.heading(I18n.t("wallet.onboarding.paypal.selectPsp.title"));
};
/**
 * The name must match in full, and the provider's page is taken to be the last frame in the
 * document.
 */
const tapOnPage = (name: string) =>
  phone.page.frameLocator("iframe").last().getByText(name, { exact: true }).click();
/**
 * Screens that are covered can stay in the document, so hidden matches are left out. Otherwise the
 * count of the first account could find it on a page below.
 */
const card = (email: string) =>
  phone.page.getByText(email, { exact: true }).filter({ visible: true });

it("an account is added while the citizen looks for its password, and another replaces it after a question", async () => {
  await openChooser();
  await phone.tap(paypal);
  await choosePsp();
  await phone.page.getByRole("radio").last().click();
  await phone.tap(proceed);
  // The app goes to the background once the page has loaded. After two minutes (120,000 ms) and
  // the unlock the same page must still be there to be pressed, without a new start.
  await phone.page.frameLocator("iframe").last().getByText(first, { exact: true }).waitFor();
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 120_000 });
  await phone.gesture("openApp");
  await phone.unlock();
  await tapOnPage(first);
  await phone.heading(I18n.t("wallet.onboarding.paypal.onBoardingCompleted.title"));
  await phone.tap(proceed);
  await phone.heading("PayPal");
  await phone.gesture("goBack");
  await phone.sees(I18n.t("wallet.payNotice"));
  await card(first).waitFor();

  // Leaves a single provider to choose from, so the second round presses no radio button.
  phone.backend.paymentManager.state.paypal = "one";
  await openChooser();
  await phone.tap(paypal);
  await phone.sees(I18n.t("wallet.onboarding.paypal.paypalAlreadyAdded.alert.title"));
  // Looked for within the dialog, because the same label also stands on buttons of the screens.
  await phone.page.getByRole("alertdialog").getByText(proceed).click();
  await choosePsp();
  // the only provider is chosen already
  await phone.tap(proceed);
  // Fails the first request for the wallet after the page has ended. The retry must load the
  // wallet alone: the count of two postings below, one for each round, leaves no room for another.
  phone.backend.control.addFault({ path: wallets, kind: "status", status: 500, times: 1 });
  await tapOnPage(second);
  await phone.tap(I18n.t("global.buttons.retry"));
  await phone.heading(I18n.t("wallet.onboarding.paypal.onBoardingCompleted.title"));
  await phone.tap(proceed);
  await phone.gesture("goBack");
  await card(second).waitFor();
  expect(await card(first).count()).toBe(0);
  expect(phone.backend.control.requests(posting)).toHaveLength(2);
  const forms = [...phone.backend.paymentManager.state.verifications.values()];
  // A set drops duplicates, so a size of 2 means that each of the two rounds had its own session
  // token.
  expect(new Set(forms.map(({ sessionToken }) => sessionToken)).size).toBe(2);
});

it("a page that ends without an outcome, or is left, leads back to where it began", async () => {
  await openChooser();
  // The search for providers fails once. It is reached after the start screen, where the retry
  // then brings the list.
  phone.backend.control.addFault({ path: searching, kind: "status", status: 500, times: 1 });
  await phone.tap(paypal);
  await phone.heading(I18n.t("wallet.onboarding.paypal.start.title"));
  await phone.tap(proceed);
  await phone.tap(I18n.t("global.buttons.retry"));
  await phone.page.getByRole("radio").first().click();
  await phone.tap(proceed);
  await tapOnPage("Altri esiti");
  // Ends the provider's page without telling the app how it went, which has to lead to the error
  // and from there to the chooser.
  await tapOnPage("Nessun esito");
  await phone.heading(I18n.t("global.jserror.title"));
  await phone.tap(I18n.t("global.buttons.close"));
  await phone.heading(chooser);

  await phone.tap(paypal);
  await choosePsp();
  await phone.page.getByRole("radio").first().click();
  await phone.tap(proceed);
  await phone.page.frameLocator("iframe").last().getByText("Annulla").waitFor();
  // Leaving a page that is still open brings a question first, and the chooser comes after it is
  // confirmed.
  await phone.gesture("goBack");
  await phone.tap(I18n.t("wallet.abortWebView.confirm"));
  await phone.heading(chooser);
});

it("a swipe on an iPhone neither throws the page away nor spares it its question", async () => {
  await phone.gesture("changeSettings", { os: "ios" });
  await phone.page.reload();
  await phone.settled();
  await phone.page.getByRole("tab", { name: I18n.t("global.navigator.wallet") }).click();
  // Drags from 5 pixels off the left edge to 350 at the given height. The eight steps send moves
  // in between, so that it reads as a gesture and not as a jump.
  const swipe = async (y: number) => {
    const { mouse } = phone.page;
    await mouse.move(5, y);
    await mouse.down();
    await mouse.move(350, y, { steps: 8 });
    await mouse.up();
  };
  await openChooser();
  await phone.tap(paypal);
  await phone.heading(I18n.t("wallet.onboarding.paypal.start.title"));
  // Shows that the swipe works where it is allowed: on the start screen it leads back. Without
  // this, the second swipe could do nothing for the wrong reason.
  await swipe(400);
  await phone.heading(chooser);
  await phone.tap(paypal);
  await choosePsp();
  await phone.page.getByRole("radio").first().click();
  await phone.tap(proceed);
  const page = phone.page.frameLocator("iframe").last().getByText("Annulla");
  await page.waitFor();
  // beside the page itself, which keeps its own gestures
  await swipe(80);
  await phone.rest();
  // A trial click checks that the element could be pressed, without pressing it, so the page is
  // still in place and uncovered after the swipe.
  await page.click({ trial: true });
  await phone.tap(I18n.t("global.buttons.back"));
  await phone.tap(I18n.t("wallet.abortWebView.confirm"));
  await phone.heading(chooser);
});
