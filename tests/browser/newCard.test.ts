/** A card on its way into the former wallet: typed, saved, confirmed on its bank's page. */
import { createHash } from "node:crypto";
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

const saving = "/payment-manager/v1/wallet/cc";
const verification = "/payment-manager/v3/webview/transactions/cc/verify";
const first = "5100000000004042";
const second = "4100000000007170";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.control.changeContent({ hasSettings: false });
  await phone.gesture("restartApp");
  await phone.settled();
  await phone.page.getByRole("tab", { name: I18n.t("global.navigator.wallet") }).click();
  await chooseMethod();
  await phone.tap(I18n.t("wallet.methods.card.name"));
});
afterEach(() => phone.close());

const chooseMethod = async () => {
  await phone.tap(I18n.t("wallet.accessibility.addElement"));
  await phone.tap(I18n.t("wallet.paymentMethod"));
};

const type = (field: string, text: string) => phone.page.getByTestId(field).fill(text);
const fillIn = async (pan: string) => {
  await type("cardHolderInput", "Maria Rossi");
  await type("panInputMask", pan);
  await type("expirationDateInputMask", "0431");
  await type("securityCodeInputMask", "739");
  // a field beyond the edge would make the page slide aside
  const lastField = phone.page.getByTestId("securityCodeInputMask");
  expect(await lastField.evaluate(field => field.getBoundingClientRect().right < innerWidth)).toBe(
    true
  );
  await phone.tap(I18n.t("global.buttons.continue"));
};
const save = () => phone.page.getByTestId("saveOrContinueButton").click();
/** The finger that has led to it presses again, before the next frame. */
const pressAgainOnceShown = (testID: string) =>
  phone.page.evaluate(
    id =>
      new Promise<void>(resolve => {
        let finger = { clientX: 0, clientY: 0 };
        const note = ({ clientX, clientY }: PointerEvent) => {
          finger = { clientX, clientY };
        };
        window.addEventListener("pointerdown", note);
        const look = () => {
          if (!document.querySelector(`[data-testid="${id}"]`)) {
            requestAnimationFrame(look);
            return;
          }
          const met = document.elementFromPoint(finger.clientX, finger.clientY);
          const press = { ...finger, detail: 1, bubbles: true, cancelable: true };
          met?.dispatchEvent(new PointerEvent("pointerdown", press));
          met?.dispatchEvent(new MouseEvent("click", press));
          resolve();
        };
        look();
      }),
    testID
  );
const tapAtBank = (name: string) =>
  phone.page.frameLocator("iframe").last().getByText(name, { exact: true }).click();

const requests = (path: string) => phone.backend.control.requests(path);
const methods = () => phone.backend.paymentManager.state.methods.get(mariaRossi) ?? [];
const lastDigits = () =>
  methods().map(({ info }) => ("blurredNumber" in info ? info.blurredNumber : undefined));

/** All that the phone keeps. */
const storage = () =>
  phone.page.evaluate(
    () =>
      new Promise<string>(resolve => {
        const opening = indexedDB.open("phone");
        opening.onsuccess = () => {
          const reading = opening.result.transaction("records").objectStore("records").getAll();
          reading.onsuccess = () => {
            opening.result.close();
            resolve(JSON.stringify([reading.result, { ...localStorage }]));
          };
        };
      })
  );

it("the bank's page outlasts three minutes away, ends by its own word, and leaves no secret behind", async () => {
  await fillIn(first);
  await save();
  await phone.heading(I18n.t("wallet.challenge3ds.header"));
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 180_000 });
  await phone.gesture("openApp");
  await phone.unlock();

  await tapAtBank("Altri esiti");
  await tapAtBank("Passa da un altro sito");
  await tapAtBank("Torna alla banca");
  await tapAtBank("Altri esiti");
  await tapAtBank("Autorizzazione negata");
  await phone.sees(I18n.t("wallet.outcomeMessage.code2.title"));
  expect(requests(verification)).toHaveLength(1);
  await phone.tap(I18n.t("wallet.outcomeMessage.cta.close"));
  await phone.sees(I18n.t("wallet.payNotice"));
  expect(lastDigits()).not.toContain("4042");

  await chooseMethod();
  await phone.tap(I18n.t("global.accessibility.contextualHelp.open.label"));
  await phone.tap("tentativi di aggiunta");
  await phone.tap(/4042/);
  await phone.tap(I18n.t("payment.details.info.buttons.help"));
  await phone.tap("Consenti");
  await phone.type("Scrivi come possiamo aiutarti", "La carta non si aggiunge");
  await phone.tap("Invia");
  await phone.finds("textbox", "Aggiungi un messaggio");
  const tickets = JSON.stringify(phone.backend.supportDesk.state.tickets);
  expect(tickets).toContain("4042");
  expect(tickets).not.toContain("hashedPan");
  const told = phone.backend.control
    .requests("*")
    .filter(({ path }) => ![saving, verification].includes(path));
  const everything = tickets + JSON.stringify(told) + (await storage());
  const hash = createHash("sha256").update(first).digest("hex");
  for (const secret of [first, hash, '"739"']) {
    expect(everything).not.toContain(secret);
  }
});

it("a hasty second press saves nothing, a page that fails begins anew, and one that is left tells its word", async () => {
  const secondPress = pressAgainOnceShown("saveOrContinueButton");
  await fillIn(first);
  await secondPress;
  phone.backend.control.addFault({ path: verification, kind: "status", status: 500, times: 1 });
  await save();
  await phone.sees(I18n.t("wallet.saveCard.temporarySubError"));
  expect(requests(saving)).toHaveLength(1);
  await phone.tap(I18n.t("global.buttons.retry"));

  phone.backend.control.addFault({
    path: "/payment-manager/v3/webview/bank/*",
    kind: "silent",
    afterWork: true
  });
  await tapAtBank("Conferma");
  await phone.gesture("goBack");
  await phone.tap(I18n.t("wallet.abortWebView.confirm"));
  await phone.heading(I18n.t("wallet.addCardTitle"));
  expect([requests(saving), requests(verification)]).toMatchObject([{ length: 1 }, { length: 2 }]);
  await phone.gesture("followLink", "zelvoit://wallet/card-onboarding-attempts");
  await phone.sees(I18n.t("wallet.creditCard.onboardingAttempts.success"));
});

it("a card that was given up stops nothing and starts nothing, and another try keeps the choice made", async () => {
  const favourite = methods().find(method => method.favourite)?.idWallet;
  const answer = holdAnswer(phone.backend.control, { path: saving, times: 1, afterWork: true });
  const late = phone.page.waitForResponse(`**${saving}`);
  await fillIn(first);
  await save();
  await phone.sees(I18n.t("wallet.saveCard.loadingAlert"));
  await phone.tap(I18n.t("global.buttons.cancel"));
  await fillIn(second);
  answer();
  await late;
  await phone.heading(I18n.t("wallet.saveCard.title"));
  phone.backend.control.addFault({ path: saving, kind: "status", status: 500, times: 1 });
  await (await phone.finds("switch", I18n.t("wallet.saveCard.infoTitle"))).click();
  await save();
  await phone.sees(I18n.t("wallet.saveCard.temporaryError"));
  await phone.tap(I18n.t("global.buttons.retry"));
  // Android says nothing of the address to which a form leads
  await tapAtBank("Altri esiti");
  await tapAtBank("Confermata, con un modulo");
  await tapAtBank("Torna all'app");
  await phone.page.getByRole("button", { name: /finisce con 7170/ }).waitFor();
  expect(lastDigits()).not.toContain("4042");
  expect(methods().find(method => method.favourite)?.idWallet).toBe(favourite);
});
