/** The citizen proves with the identity card who they are, and gets the digital identity. */
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
});
afterEach(() => phone.close());

const next = I18n.t("global.buttons.continue");
const wrongPin = "11111111";
const pin = "12345678";

/** up to the moment when the phone waits for the card */
const typePin = async (digits: string) => {
  await phone.heading("Inserisci il PIN della CIE");
  await phone.type(/pin della Carta/, digits);
  await phone.heading(/^Appoggia la CIE/);
  await phone.page.waitForFunction(() => window.simulatedPhone?.isReading.get());
};
const holdCard = (card = "identityCard") => phone.gesture("holdCard", card);

it("tells each error of the card, leads back to its PIN, and brings the identity", async () => {
  const told: Array<string> = [];
  phone.page.on("request", request => told.push(request.url() + request.postData()));
  phone.page.on("console", message => told.push(message.text()));
  await phone.tap(I18n.t("features.dorvan.discovery.banner.action"));
  await phone.tap(next);
  await phone.heading(I18n.t("features.dorvan.ipzsPrivacy.title"));
  await phone.tap(next);
  await phone.tap("CIE + PIN");

  await typePin(wrongPin);
  await holdCard("lostCard");
  await phone.heading("Hai rimosso la carta troppo presto");
  await holdCard();
  await phone.heading("Il PIN non è corretto");
  // the card still lies at the phone
  await holdCard();
  await phone.tap("Riprova");

  await typePin(pin);
  await phone.gesture("changeSettings", { isOnline: false });
  await holdCard();
  await phone.heading("Non siamo riusciti a recuperare i dati dalla carta");
  await phone.gesture("changeSettings", { isOnline: true });
  await phone.gesture("goBack");

  await typePin(pin);
  await holdCard();
  await phone.page.frameLocator("iframe").last().getByText("Maria Rossi").click();
  await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
  await phone.tap(next);
  await phone.heading(I18n.t("identification.titleValidation"));
  await phone.enterCode();
  await phone.heading(I18n.t("features.dorvan.issuance.eidResult.success.title"));
  expect(told.length).toBeGreaterThan(0);
  expect(told.join()).not.toMatch(new RegExp(`${wrongPin}|${pin}`));
});
