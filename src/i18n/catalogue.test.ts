import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { localeDE } from "./texts/de";
import { localeEN } from "./texts/en";
import { localeIT } from "./texts/it";
import type { Texts } from "./translator";

/** every text of a catalogue by its key; of a list, the items by their number */
const flatten = (texts: Texts, path = ""): ReadonlyArray<readonly [key: string, text: string]> =>
  Object.entries(texts).flatMap(([name, found]) =>
    typeof found === "string"
      ? [[path + name, found] as const]
      : flatten({ ...found } as Texts, `${path}${name}.`)
  );

const texts = {
  it: new Map(flatten(localeIT)),
  en: new Map(flatten(localeEN)),
  de: new Map(flatten(localeDE))
};

/** the keys, and whole groups, that a German reader sees in Italian, but for what is translated already */
const ITALIAN_IN_GERMAN = [
  "global.why",
  "global.markdown.reference",
  "startup.title2",
  "startup.connection_lost",
  "startup.slowdowns_results_screen",
  "startup.cdn_unreachable_results_screen",
  "messageUpdateApp",
  "faq",
  "messages.accessibility.message.selected",
  "messages.contextualHelpContent",
  "messages.cta.calendarPermDenied.title",
  "messages.cta.calendarPermDenied.description",
  "messages.operations.generic",
  "messageDetails.contextualHelpContent",
  "messageDetails.pleaseWait",
  "messageDetails.addMemo",
  "messageDetails.bottomSheet.bodyPt1",
  "messageDetails.bottomSheet.bodyPt2",
  "messageDetails.bottomSheet.bodyPt3",
  "messageDetails.bottomSheet.bodyPt4",
  "messageDetails.bottomSheet.bodyPt5",
  "notifications.profileBanner",
  "notifications.modal",
  "send_email_messages.subtitle",
  "send_email_messages.switch",
  "services.contextualHelpContent",
  "profile.fiscalCode.help",
  "profile.main.legacyContextualHelpContent",
  "profile.main.contextualHelpContent",
  "profile.main.designSystemEnvironment",
  "profile.main.newScanSection",
  "profile.main.sessionRefresh",
  "profile.main.privacy.privacyPolicy.contextualHelpContentPolicy",
  "profile.main.privacy.privacyPolicy.contextualHelpContent",
  "profile.main.tallixEnvironment",
  "profile.main.korvelEnvironment",
  "profile.main.varek",
  "profile.main.cieID",
  "profile.main.trial",
  "profile.main.addTestCard",
  "profile.security.list.biometric_recognition.subtitle",
  "profile.preferences.contextualHelpContent",
  "profile.preferences.list.preferred_calendar.description",
  "profile.preferences.language.contextualHelpContent",
  "profile.preferences.email.forward.contextualHelpContent",
  "profile.preferences.calendar.contextualHelpContent",
  "profile.preferences.notifications.contextualHelpContent",
  "authentication.landing.cie_information_request",
  "authentication.landing.contextualHelpContent",
  "authentication.wizards.cie_pin_wizard.bottom_sheet.content",
  "authentication.cie_id.cie_not_installed",
  "authentication.cie.authToSendData",
  "authentication.cie.nfc.noNfcConnectionContent",
  "authentication.cie.pin.contextualHelpBody",
  "authentication.spid_information.spid",
  "authentication.idp_selection.contextualHelpContent",
  "authentication.idp_login.contextualHelpContent",
  "authentication.unlock.loginZelvo",
  "identification.titleValidation",
  "biometric_recognition.contextualHelpContent",
  "onboarding.legacyContextualHelpContent",
  "onboarding.contextualHelpContent",
  "onboarding.unlockCode.contextualHelpContent",
  "onboarding.notifications.contextualHelpContent",
  "onboarding.infoConsent.contextualHelpContent",
  "email.insert.help.content",
  "support.errorGetZendeskToken",
  "FIMS",
  "transaction.details.bannerImported",
  "bonus.bonusVacanze",
  "bonus.bonusInformation",
  "bonus.tos.content",
  "bonus.bpd",
  "bonus.dod.merchantsList.categoriesList.bottomSheet",
  "bonus.dod.merchantDetail.information",
  "bonus.dod.merchantDetail.discount",
  "bonus.dod.detail.cta.discover",
  "bonus.dod.detail.status.date.valid_until",
  "bonus.cdc",
  "varek",
  "wallet.contextualHelpContent",
  "wallet.onboarding.outcome.SUCCESS.secondaryAction",
  "wallet.onboarding.outcome.AUTH_ERROR.bottomSheet",
  "wallet.newPaymentMethod.contextualHelpContent",
  "wallet.saveCard.contextualHelpContent",
  "wallet.payment.manual.noticeNumber.validationError",
  "wallet.payment.manual.fiscalCode.validationError",
  "wallet.payment.methodType",
  "wallet.payment.methodSelection.latestMethod",
  "wallet.payment.outcome.SUCCESS.subtitle",
  "wallet.payment.outcome.PAYMENT_METHODS_NOT_AVAILABLE",
  "wallet.payment.outcome.PAYMENT_REVERSED",
  "wallet.payment.outcome.PAYPAL_REMOVED_ERROR",
  "wallet.payment.outcome.IN_APP_BROWSER_CLOSED_BY_USER",
  "wallet.payWith.contextualHelpContent",
  "wallet.pickPsp.contextualHelpContent",
  "wallet.whyAFee.text",
  "wallet.firstTransactionSummary.contextualHelpContent",
  "wallet.insertManually.contextualHelpContent",
  "wallet.QRtoPay.contextualHelpContent",
  "wallet.detailsTransaction",
  "wallet.walletCardTransaction.contextualHelpContent",
  "features.euCovidCertificate.ko.notOperational.subtitle",
  "features.korvel.details.cancelledMessage.unpaidPaymentsNew",
  "features.kesto",
  "features.wallet.onboarding.sections",
  "features.wallet.onboarding.badge",
  "features.payments.transactions.legacy.bottomSheet.notice",
  "features.payments.transactions.legacy.bottomSheet.allNotices",
  "features.payments.checkout",
  "features.dorvan.credentialName",
  "features.dorvan.ipzsPrivacy",
  "features.dorvan.wallet",
  "features.dorvan.card",
  "features.dorvan.generic",
  "features.dorvan.verifiableCredentials",
  "features.dorvan.discovery",
  "features.dorvan.identification",
  "features.dorvan.issuance",
  "features.dorvan.unsupportedDevice",
  "features.dorvan.presentation",
  "features.dorvan.walletRevocation"
];
const hasGerman = (key: string) =>
  !ITALIAN_IN_GERMAN.some(path => key === path || key.startsWith(`${path}.`));

const all = Object.entries(texts).flatMap(([language, byKey]) =>
  [...byKey].map(([key, text]) => ({ language, key, text }))
);
const named = ({ language, key }: { language: string; key: string }) => `${language}: ${key}`;

const PLURAL_FORM = /\.(?:zero|one|other)$/;
const placeholders = (text: string | undefined) =>
  [...new Set(text?.match(/\{\{\w+\}\}/g))].sort().join();

describe("the catalogues", () => {
  it("hold the same keys and plural forms, but for those that German leaves to Italian", () => {
    const keys = [...texts.it.keys()].sort();
    expect([...texts.en.keys()].sort()).toEqual(keys);
    expect([...texts.de.keys()].sort()).toEqual(
      keys.filter(key => hasGerman(key) || texts.de.has(key))
    );
  });

  it("use the same placeholders in each language", () => {
    const differing = all.filter(
      ({ key, text }) => placeholders(text) !== placeholders(texts.it.get(key))
    );
    expect(differing.map(named)).toEqual([]);
  });

  it("name no value that the other plural forms don't know", () => {
    const strangers = all.filter(({ key, text }) => {
      const other = texts.it.get(key.replace(PLURAL_FORM, ".other"));
      return (
        PLURAL_FORM.test(key) && placeholders(text) && placeholders(text) !== placeholders(other)
      );
    });
    expect(strangers.map(named)).toEqual([]);
  });

  it("write placeholders only as {{name}}", () => {
    const malformed = all.filter(({ text }) => /\{\{|\}\}/.test(text.replace(/\{\{\w+\}\}/g, "")));
    expect(malformed.map(named)).toEqual([]);
  });

  it("leave a text empty only where nothing is to be shown", () => {
    const empty = all.filter(({ text }) => text === "");
    expect([...new Set(empty.map(({ key }) => key))]).toEqual([
      "wallet.onboarding.outcome.SUCCESS.subtitle",
      "wallet.onboarding.outcome.CANCELED_BY_USER.subtitle",
      "wallet.onboarding.outcome.ALREADY_ONBOARDED.subtitle",
      "features.payments.transactions.status.success"
    ]);
  });

  it("keep an ellipsis on the line of its last word", () => {
    expect(all.filter(({ text }) => / (?:…|\.{3})/.test(text)).map(named)).toEqual([]);
  });

  it("have words for every key", () => {
    expect(all.filter(({ text }) => text.includes("⟦")).map(named)).toEqual([]);
  });
});

it("every key that the sources name exists, also where a default text would hide that it doesn't", () => {
  const root = join(__dirname, "..");
  const sources = readdirSync(root, { recursive: true, encoding: "utf8" }).filter(
    file => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file)
  );
  const asked = sources.flatMap(file =>
    [...readFileSync(join(root, file), "utf8").matchAll(/\bI18n\.t\(\s*"([^"]+)"/g)].map(
      ([, key = ""]) => ({ file, key })
    )
  );
  const lacking = asked.filter(({ key }) => !texts.it.has(key) && !texts.it.has(`${key}.other`));
  expect(lacking).toEqual([]);
});
