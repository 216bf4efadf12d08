/** The same short walk on phones that are set up otherwise than their builder's. */
import type { BrowserContextOptions } from "playwright-core";
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n, setLocale } from "@/i18n/engine";
import type { PhoneSettings } from "@/platform/simulated/phone";
import { press } from "./keyboard";
import { type OpenPhone, openPhone } from "./phone";

interface Setup {
  look?: BrowserContextOptions;
  settings?: Partial<PhoneSettings>;
  byKeyboard?: boolean;
}

let phone: OpenPhone;
afterEach(async () => {
  await setLocale("it");
  await phone.close();
});

/** a name that begins with this text */
const named = (key: Parameters<typeof I18n.t>[0]) => new RegExp(`^${I18n.t(key)}`);

it.each<[string, Setup]>([
  ["nothing moves", { look: { reducedMotion: "reduce" } }],
  [
    "texts are twice as large, and the phone is small",
    { look: { viewport: { width: 320, height: 568 } }, settings: { fontScale: 2 } }
  ],
  ["it is an iPhone", { settings: { os: "ios" } }],
  ["there is only a keyboard", { byKeyboard: true }],
  ["all is in German", { settings: { languages: ["de-DE"] } }]
])(
  "where %s, a citizen reads, pays, sees a document and comes to the settings",
  async (_, setup) => {
    const { look, settings = {}, byKeyboard = false } = setup;
    const subject = "TARI: seconda rata";
    phone = await openPhone({ signedIn: true, look });
    const { control, profile, state } = phone.backend;
    control.deliver({ subject, pay: { amount: 6140, reason: subject } });
    if (settings.languages) {
      profile.change(state.citizens.get(mariaRossi)!, { preferred_languages: ["de_DE"] });
      await setLocale("de");
    }
    await phone.gesture("changeSettings", settings);
    await phone.gesture("restartApp");
    const choose = byKeyboard ? (name: RegExp) => press(phone, name) : phone.tap;
    const goBack = () => choose(named("global.buttons.back"));
    await phone.settled();

    // a sheet that is closed, then one that leads on
    const question = phone.page.getByRole("heading", { name: /^Stai per aprire/ });
    await choose(/comunicazione a valore legale/);
    await question.waitFor();
    await choose(named("global.buttons.cancel"));
    await question.waitFor({ state: "detached" });
    await choose(/comunicazione a valore legale/);
    await choose(named("global.buttons.continue"));
    await question.waitFor({ state: "detached" });
    await phone.sees(I18n.t("features.korvel.details.badge.legalValue"));
    await goBack();

    await choose(new RegExp(subject));
    await phone.heading(subject);
    await choose(named("messages.cta.onlyPay"));
    await choose(named("wallet.continue"));
    await choose(/Visa/);
    await choose(named("global.buttons.continue"));
    await phone.heading(I18n.t("wallet.payment.psp.title"));
    await choose(named("wallet.payment.psp.continueButton"));
    await choose(/62,50/);
    const bank = phone.page.frameLocator("iframe").last().getByRole("link", { name: /62,50/ });
    await bank.waitFor();
    await (byKeyboard ? press(phone, /62,50/) : bank.click());
    await phone.heading(/62,50/);
    await choose(named("wallet.payment.outcome.SUCCESS.button"));
    await phone.sees(I18n.t("global.modules.paymentNotice.badges.paid"));
    await goBack();

    await choose(/I certificati che hai chiesto/);
    await choose(/^Certificato di residenza/);
    await phone.page.getByLabel(I18n.t("messagePDFPreview.pdfAccessibility")).waitFor();
    await goBack();
    await goBack();

    await choose(named("global.navigator.services"));
    await phone.heading(I18n.t("services.title"));
    await choose(named("global.buttons.settings"));
    const sheet = phone.page.getByTestId("navigate-to-settings-main");
    await choose(named("global.buttons.close"));
    await sheet.waitFor({ state: "detached" });
    await choose(named("global.buttons.settings"));
    await sheet.waitFor();
    await choose(named("services.home.bottomSheet.content.settings.value"));
    await sheet.waitFor({ state: "detached" });
    await phone.finds("button", named("profile.main.preferences.title"));
  }
);
