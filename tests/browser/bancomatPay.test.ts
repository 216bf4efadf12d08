/** BANCOMAT Pay accounts on their way into the former wallet. */
import { I18n } from "@/i18n/engine";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

const adding = "/payment-manager/v1/bpay/add-wallets";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.control.changeContent({ hasSettings: false });
  await phone.gesture("restartApp");
  await phone.settled();
  await phone.page.getByRole("tab", { name: I18n.t("global.navigator.wallet") }).click();
  await phone.tap(I18n.t("wallet.accessibility.addElement"));
  await phone.tap(I18n.t("wallet.paymentMethod"));
  await phone.tap(I18n.t("wallet.methods.bancomatPay.name"));
  await phone.heading(I18n.t("wallet.searchAbi.bpay.title"));
});
afterEach(() => phone.close());

// a link's text holds the same word
const searchAll = () =>
  phone.page.getByRole("button", { name: I18n.t("global.buttons.continue") }).click();
const accountAt = (current: number) =>
  phone.sees(I18n.t("wallet.onboarding.bPay.add.label", { current, length: 2 }));
const addFirst = async () => {
  // a press right after the last one would count as the same
  phone.backend.control.addFault({ path: adding, kind: "slow", delayMs: 500, times: 1 });
  await phone.tap(I18n.t("global.buttons.add"));
  await accountAt(2);
};
const saved = (lastDigits: string) => phone.page.getByText(`+39 ●●●${lastDigits}`);

it("shows both accounts, once the second one is added, however long that takes", async () => {
  await searchAll();
  await accountAt(1);
  await addFirst();
  const answer = holdAnswer(phone.backend.control, { path: adding, times: 1 });
  await phone.tap(I18n.t("global.buttons.add"));
  await phone.sees(/^Stiamo aggiungendo/);
  answer();
  await phone.sees(I18n.t("wallet.payNotice"));
  expect(phone.backend.control.requests(adding).map(({ status }) => status)).toEqual([200, 200]);
  await saved("2608").waitFor();
  await saved("0193").waitFor();
});

it("shows the account that was added before the rest was given up", async () => {
  await phone.tap(I18n.t("wallet.searchAbi.bpay.description.text4"));
  await phone.type(I18n.t("wallet.searchAbi.bankName"), "Borgolago");
  await phone.tap("Credito Borgolago");
  // its only account is switched off
  await phone.sees(I18n.t("wallet.onboarding.bPay.koNotFound.title"));
  await phone.page.getByTestId("back-button").last().click();
  await phone.tap(I18n.t("global.buttons.close"));
  await searchAll();
  await accountAt(1);
  await addFirst();
  phone.backend.control.addFault({ path: adding, kind: "status", status: 500, times: 1 });
  await phone.tap(I18n.t("global.buttons.add"));
  await phone.sees(I18n.t("wallet.errors.GENERIC_ERROR"));
  // nothing else leads back from here
  await phone.gesture("goBack");
  await phone.sees(I18n.t("wallet.payNotice"));
  await saved("2608").waitFor();
  expect(await saved("0193").count()).toBe(0);
});
