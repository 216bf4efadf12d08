/** From a notice to the choice of how to pay it, with the former payment system, and the ways out. */
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

const subject = "TARI: seconda rata";
const payments = "/payment-manager/v1/payments/*/actions";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.control.changeContent({ hasSettings: false });
  phone.backend.control.deliver({ subject, pay: { amount: 8430, reason: subject } });
  const { methods } = phone.backend.paymentManager.state;
  const saved = methods.get(mariaRossi) ?? [];
  methods.set(
    mariaRossi,
    saved.map(method => ({ ...method, favourite: false }))
  );
  await phone.gesture("restartApp");
  await phone.settled();
  await phone.tap(subject);
});
afterEach(() => phone.close());

const requests = (path: string) => phone.backend.control.requests(path);
const goOn = () => phone.tap(I18n.t("wallet.continue"));
const choice = () => phone.heading(I18n.t("wallet.payWith.pickPaymentMethod.title"));
const openSummary = async () => {
  await phone.tap("Paga");
  await phone.heading(I18n.t("wallet.ConfirmPayment.paymentInformations"));
};

it("one activation serves until the payment is cancelled, which is told once it is known", async () => {
  await openSummary();
  await goOn();
  await choice();
  await phone.gesture("goBack");
  await goOn();
  await choice();
  expect(requests("/api/v1/payment-activations")).toHaveLength(1);

  const cancel = async () => {
    await phone.gesture("goBack");
    await phone.gesture("goBack");
    await phone.tap(I18n.t("wallet.ConfirmPayment.confirmCancelPayment"));
  };
  await cancel();
  await phone.sees(I18n.t("wallet.ConfirmPayment.cancelPaymentSuccess"));
  await phone.heading(subject);
  expect(phone.backend.paymentManager.state.deleted).toHaveLength(1);

  phone.backend.paymentManager.state.deletion = "lost";
  await openSummary();
  await goOn();
  await choice();
  await cancel();
  // asked for once more, and nobody has answered that either
  await phone.sees(I18n.t("global.genericError"));
  expect(requests(`${payments}/delete`)).toHaveLength(3);
});

it("a check that fails is told once, and the payment is deleted as its error closes", async () => {
  phone.backend.paymentManager.state.check = "fails";
  await openSummary();
  await goOn();
  await phone.heading(I18n.t("wallet.errors.GENERIC_ERROR"));
  await phone.tap(I18n.t("global.buttons.close"));
  await phone.heading(subject);
  await phone.tap("Paga");
  await phone.heading(I18n.t("wallet.ConfirmPayment.paymentInformations"));
  expect(phone.backend.paymentManager.state.deleted).toHaveLength(1);
  expect(requests(`${payments}/check`)).toHaveLength(1);
});
