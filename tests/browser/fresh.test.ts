/** What the tabs show follows what changes elsewhere, and asks for no more than that. */
import { mariaRossi } from "@/../backends/data/citizens";
import { everyKindOfMethod } from "@/../backends/payments/savedMethods";
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
});
afterEach(() => phone.close());

const MINUTE_MS = 60_000;
const exactly = (text: string) => new RegExp(`^${text}$`);
const tabs = {
  messages: exactly(I18n.t("global.navigator.messages")),
  wallet: exactly(I18n.t("global.navigator.wallet")),
  payments: exactly(I18n.t("global.navigator.payments")),
  services: exactly(I18n.t("global.navigator.services"))
};

/** The citizen goes elsewhere for a while, and comes back. */
const comeBack = async (tab: RegExp, afterMs = MINUTE_MS) => {
  await phone.tap(tab === tabs.messages ? tabs.services : tabs.messages);
  await phone.gesture("changeSettings", { clockOffset: afterMs });
  await phone.tap(tab);
};

it("asks for nothing a second time in a quiet walk through all tabs", async () => {
  const walk = async () => {
    for (const tab of [tabs.wallet, tabs.payments, tabs.services, tabs.messages]) {
      await phone.tap(tab);
      await phone.page.waitForLoadState("networkidle");
    }
  };
  // analytics leave when there is time
  const asked = () =>
    phone.backend.control
      .requests("*")
      .flatMap(({ path }) => (path.startsWith("/collectors/") ? [] : [path]));
  await walk();
  const { length } = asked();
  await walk();
  expect(asked().slice(length)).toEqual([]);
});

it("reads no list on that something else covers", async () => {
  await phone.tap(tabs.services);
  await phone.page.waitForLoadState("networkidle");
  await phone.tap("Impostazioni");
  await phone.tap("Tutte le impostazioni");
  await phone.sees(I18n.t("profile.logout.menulabel"));
  await phone.page.waitForLoadState("networkidle");
  expect(phone.backend.control.requests("/api/v2/institutions")).toHaveLength(1);
});

it("shows in the wallet what was granted, added and removed elsewhere meanwhile", async () => {
  const { payments, youthCard } = phone.backend;
  const removed = /•••• 1234/;
  const [card, ...others] = everyKindOfMethod().slice(0, 3);
  payments.state.methods.set(mariaRossi, [card!]);
  await phone.tap(tabs.wallet);
  await phone.sees(removed);
  payments.state.methods.set(mariaRossi, others);
  youthCard.give(mariaRossi, "ACTIVATED");
  await comeBack(tabs.wallet);
  await phone.sees(I18n.t("bonus.dod.name"));
  await phone.page.getByText(removed).waitFor({ state: "detached" });
});

it("says without a network that it doesn't know, and does once there is one", async () => {
  const { control } = phone.backend;
  const notLoaded = I18n.t("global.notLoaded");
  const { wallet, payments, services } = tabs;
  control.addFault({ path: "*", kind: "offline" });
  for (const tab of [wallet, payments, services]) {
    await phone.tap(tab);
    await phone.sees(notLoaded);
  }
  const placeholders = phone.page.getByTestId(/^featured_.*_loading$/);
  await placeholders.first().waitFor({ state: "detached" });
  // "not loaded" stays until there is an answer
  control.clearFaults();
  const paths = ["*/wallets", "/api/v2/*/featured"];
  control.addFault(...paths.map(path => ({ path, kind: "slow" as const, delayMs: MINUTE_MS })));
  const methodsAsked = phone.page.waitForRequest("**/wallets");
  await comeBack(wallet, 10_000);
  await methodsAsked;
  await phone.sees(notLoaded);
  const featuredAsked = phone.page.waitForRequest("**/featured");
  await phone.tap(services);
  await featuredAsked;
  expect(await placeholders.count()).toBe(0);
  control.clearFaults();
  await comeBack(services, 3 * MINUTE_MS);
  await phone.sees(I18n.t("services.home.featured.services.title"));
  await phone.sees(I18n.t("services.home.featured.institutions.title"));
  await phone.tap(payments);
  await phone.sees(I18n.t("features.payments.transactions.title"));
  await phone.tap(wallet);
  await phone.sees("Maestro •••• 0047");
  expect(await phone.page.getByText(notLoaded).filter({ visible: true }).count()).toBe(0);
});
