/** The wallet tab: cards that are remembered, that come, and that belong to somebody else. */
import { mariaRossi } from "@/../backends/data/citizens";
import { everyKindOfMethod } from "@/../backends/payments/savedMethods";
import { I18n } from "@/i18n/engine";
import { PATIENCE_MS } from "../patience";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.payments.state.methods.set(mariaRossi, everyKindOfMethod().slice(0, 3));
  await phone.settled();
  await phone.tap(wallet);
  await phone.sees("Maestro •••• 0047");
});
afterEach(() => phone.close());

// other things bear the word too
const wallet = new RegExp(`^${I18n.t("global.navigator.wallet")}$`);
const emptyWallet = I18n.t("features.wallet.home.emptyMessage");
const waitingCards = () => phone.page.getByTestId("walletCard-skeleton");

it("remembers the cards of the last launch for as long as they may still come", async () => {
  const { control } = phone.backend;
  const { clock } = phone.page;
  await phone.gesture("restartApp");
  control.addFault({ path: "/wallet/*", kind: "offline" });
  await phone.settled();
  // time stands still meanwhile: a slow machine may draw the waiting cards only when they are due to go
  await clock.install();
  await clock.pauseAt(Date.now() + PATIENCE_MS);
  await phone.tap(wallet);
  await waitingCards().nth(2).waitFor();
  await clock.resume();
  // nobody says that there are none
  await phone.sees(I18n.t("global.notLoaded"));
  await waitingCards().first().waitFor({ state: "detached" });

  control.clearFaults();
  await phone.tap(I18n.t("features.wallet.home.cta"));
  await phone.tap(I18n.t("features.wallet.onboarding.options.payments"));
  await phone.tap("PayPal");
  await phone.page.frameLocator("iframe").last().getByText("Aggiungi", { exact: true }).click();
  await phone.tap(I18n.t("wallet.onboarding.outcome.SUCCESS.primaryAction"));
  await phone.finds("switch", I18n.t("wallet.methods.card.tallixCapability.title"));
  await phone.gesture("goBack");
  await phone.sees(I18n.t("features.wallet.home.toast.newMethod"));
  await phone.sees("Maestro •••• 0047");
  await phone.sees(/^m\*+i@/);
});

it("shows nothing of the citizen whose session has ended to the next one", async () => {
  const { control, profile, state } = phone.backend;
  const emma = [...state.citizens.values()].find(citizen => citizen.profile.name === "Emma");
  profile.change(emma!, { preferred_languages: ["it_IT"] });
  control.revokeSessions();
  await phone.tap(I18n.t("global.navigator.services"));
  await phone.tap("Accedi");
  await phone.enterCode();
  await phone.logIn("Emma Clark");
  await phone.tap("Condividi");
  await phone.chooseCode();
  await phone.tap("Non ora");
  await phone.closeAdvice();
  const cardsOfMaria = phone.page.getByText(/••••|\*\*\*/).or(waitingCards());
  await phone.tap(wallet);
  await phone.sees(emptyWallet);
  expect(await cardsOfMaria.count()).toBe(0);
  await phone.tap(I18n.t("global.navigator.payments"));
  await phone.sees(I18n.t("features.payments.transactions.empty.title"));
  expect(await cardsOfMaria.count()).toBe(0);
});
