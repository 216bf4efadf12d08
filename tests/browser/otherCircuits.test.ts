/** Cards that a bank has issued on other circuits: the app finds them, and the citizen adds them. */
import { I18n } from "@/i18n/engine";
import { holdAnswer } from "../answers";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  phone.backend.control.changeContent({ hasSettings: false });
  await phone.gesture("restartApp");
  await phone.settled();
});
afterEach(() => phone.close());

const texts = "wallet.onboarding.coBadge";
const retry = () => phone.tap(I18n.t("global.buttons.retry"));
const search = async (abi?: string) => {
  await phone.gesture("searchOtherCircuits", abi);
  await phone.tap(I18n.t(`${texts}.chooseType.path.unknown.title`));
};

it("finds cards after a while, and adds what can be added", async () => {
  const { control, paymentManager } = phone.backend;
  const banks = "/content/status/abi.json";
  control.addFault({ path: banks, kind: "status", status: 500 });
  await search();
  for (const requests of [1, 2, 3]) {
    await phone.sees(I18n.t("wallet.errors.GENERIC_ERROR"));
    expect(control.requests(banks)).toHaveLength(requests);
    if (requests === 3) {
      control.clearFaults();
    }
    await retry();
  }

  paymentManager.state.cobadgeSearch = "pending";
  await phone.tap(I18n.t("global.buttons.continue"));
  await phone.sees(I18n.t(`${texts}.search.koTimeout.title`));
  await retry();
  await phone.sees(I18n.t(`${texts}.add.label`, { current: 1, length: 2 }));
  // a press right after the last one would count as the same
  const adding = "/payment-manager/v1/cobadge/add-wallets";
  control.addFault({ path: adding, kind: "slow", delayMs: 500, times: 1 });
  await phone.tap(I18n.t("global.buttons.add"));
  await phone.sees(I18n.t(`${texts}.add.label`, { current: 2, length: 2 }));
  await phone.sees(I18n.t(`${texts}.add.blocked`));
  expect(await phone.page.getByText(I18n.t("global.buttons.add"), { exact: true }).count()).toBe(0);
  await phone.tap(I18n.t("global.buttons.continue"));

  // beside the one that she has there already
  const cards = phone.page.getByRole("button", { name: /Banca di Valsole/ });
  await cards.nth(1).waitFor();

  await search("90009");
  await phone.sees(I18n.t("global.jserror.title"));
  await phone.tap(I18n.t("global.buttons.close"));
  await phone.heading(I18n.t(`${texts}.chooseType.title`));
});

it("the back key leads away from a list of banks that loads, and from no failed search", async () => {
  const { control } = phone.backend;
  const answer = holdAnswer(control, { path: "/content/status/abi.json", times: 1 });
  await search();
  await phone.sees(/^Stiamo caricando le impostazioni/);
  await phone.gesture("goBack");
  await phone.heading(I18n.t(`${texts}.chooseType.title`));
  answer();
  await phone.tap(I18n.t(`${texts}.chooseType.path.unknown.title`));
  control.addFault({
    path: "/payment-manager/v1/cobadge/*",
    kind: "status",
    status: 500,
    times: 1
  });
  await phone.tap(I18n.t("global.buttons.continue"));
  await phone.sees(I18n.t("wallet.errors.GENERIC_ERROR"));
  await phone.gesture("goBack");
  await retry();
  await phone.sees(I18n.t(`${texts}.add.label`, { current: 1, length: 2 }));
});
