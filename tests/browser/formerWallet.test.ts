/** The wallet of the former payment system: its home, and what can be done with a saved method. */
import { I18n } from "@/i18n/engine";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.control.changeContent({ hasSettings: false });
  await phone.gesture("restartApp");
  await phone.settled();
  await phone.page.getByRole("tab", { name: I18n.t("global.navigator.wallet") }).click();
  await phone.sees(I18n.t("wallet.payNotice"));
});
afterEach(() => phone.close());

const removal = "/payment-manager/v1/wallet/*";
const statuses = "/payment-manager/v2/wallet/*";
const method = (name: RegExp) => phone.page.getByRole("button", { name });
const remove = async () => {
  await phone.tap(I18n.t("cardComponent.removeCta"));
  await phone.tap(I18n.t("wallet.delete.android.confirm"));
};

it("removes a method, and closes no page but its own", async () => {
  const answer = holdAnswer(phone.backend.control, { path: removal, times: 1 });
  await method(/finisce con 8210/).click();
  await phone.sees(I18n.t("wallet.methodDetails.expired"));
  await remove();
  await phone.sees(I18n.t("cardComponent.deleteLoading"));
  await phone.gesture("goBack");
  await method(/^BANCOMATPay/).click();
  answer();
  await phone.sees(I18n.t("wallet.delete.successful"));
  // this page is still the one in front
  await remove();
  await method(/^BANCOMATPay/).waitFor({ state: "detached" });
  await method(/finisce con 1234/).click();
  await phone.heading("Visa ••1234");

  // a method stays the favourite until another one is chosen
  const favourite = await phone.finds("switch", I18n.t("wallet.favourite.setFavoriteTitle"));
  await favourite.click();
  await phone.tap("OK");
  expect(await favourite.isChecked()).toBe(true);
  const capability = await phone.finds(
    "switch",
    I18n.t("wallet.methods.card.tallixCapability.title")
  );
  phone.backend.control.addFault({ path: statuses, kind: "status", status: 500, times: 1 });
  await capability.click();
  await phone.sees(I18n.t("wallet.methods.card.tallixCapability.operationError"));
  expect(await capability.isChecked()).toBe(true);
  await capability.click();
  await phone.sees(I18n.t("wallet.methods.card.tallixCapability.operationCompleted"));
  await favourite.waitFor({ state: "detached" });

  phone.backend.control.addFault({ path: removal, kind: "status", status: 500 });
  await remove();
  await phone.sees(I18n.t("wallet.delete.failed"));
  await phone.heading("Visa ••1234");
  await phone.gesture("goBack");
  await method(/finisce con 1234/).waitFor();
  expect(await method(/finisce con 8210/).count()).toBe(0);
});

it("keeps a new card until it is removed, and lets the back control close the app as before", async () => {
  const { page } = phone;
  await phone.tap(I18n.t("wallet.accessibility.addElement"));
  await phone.tap(I18n.t("wallet.paymentMethod"));
  await phone.tap(I18n.t("wallet.methods.card.name"));
  for (const [field, text] of [
    ["cardHolderInput", "Maria Rossi"],
    ["panInputMask", "5100000000004042"],
    ["expirationDateInputMask", "0431"],
    ["securityCodeInputMask", "739"]
  ] as const) {
    await page.getByTestId(field).fill(text);
  }
  await phone.tap(I18n.t("global.buttons.continue"));
  await page.getByTestId("saveOrContinueButton").click();
  await page.frameLocator("iframe").last().getByText("Conferma", { exact: true }).click();
  await method(/finisce con 4042/).waitFor();

  const isInFront = () =>
    page.evaluate(() => window.simulatedPhone?.activity.get().appState === "active");
  await phone.gesture("goBack");
  await phone.sees(I18n.t("messages.contentTitle"));
  expect(await isInFront()).toBe(true);
  await phone.gesture("goBack");
  expect(await isInFront()).toBe(false);

  await phone.gesture("restartApp");
  await phone.settled();
  await page.getByRole("tab", { name: I18n.t("global.navigator.wallet") }).click();
  await method(/finisce con 4042/).click();
  await remove();
  await phone.sees(I18n.t("wallet.delete.successful"));
  await method(/finisce con 1234/).waitFor();
  expect(await method(/finisce con 4042/).count()).toBe(0);
});
