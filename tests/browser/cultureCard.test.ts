/** From the list of bonuses to a culture card that was asked for. */
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  // the wallet's header then leads to the bonuses
  phone.backend.control.changeContent({ hasSettings: false });
  // nothing is decided for as long as a test lasts
  phone.backend.state.handlingMs = 3_600_000;
  await phone.settled();
});
afterEach(() => phone.close());

const next = I18n.t("global.buttons.continue");
const request = I18n.t("bonus.cdc.bonusRequest.bonusRequested.requestCompleted.title");

it("requests two years once, though the session expires twice, and leads back to the service", async () => {
  const { control } = phone.backend;
  const logInAgain = async () => {
    await phone.tap("Accedi");
    await phone.unlock();
  };
  await phone.tap(new RegExp(`^${I18n.t("global.navigator.wallet")}$`));
  await phone.tap(I18n.t("wallet.accessibility.addElement"));
  await phone.tap(I18n.t("wallet.methods.bonus.name"));
  await phone.tap(I18n.t("bonus.cdc.title"));
  // the page's own requests end first: else they, not the press, would meet the expired session
  await phone.finds("button", I18n.t("bonus.cdc.serviceCta.activable"));
  await phone.finds("switch", I18n.t("services.details.preferences.inbox"));
  control.expireSessions();
  await phone.tap(I18n.t("bonus.cdc.serviceCta.activable"));
  await logInAgain();

  await phone.heading(`Richiedi la ${I18n.t("bonus.cdc.title")}`);
  await phone.sees("chi risiede in Italia");
  await phone.tap(next);
  await phone.heading(I18n.t("bonus.cdc.bonusRequest.selectYear.header"));
  for (const year of ["2024", "2022"]) {
    await (await phone.finds("checkbox", year)).click();
  }
  await phone.tap(next);
  await phone.heading(I18n.t("bonus.cdc.bonusRequest.selectResidence.header"));
  const inItaly = phone.page.getByRole("radio", { name: "Italia" });
  await inItaly.first().click();
  await inItaly.last().click();
  await phone.expireSessionAt("**/registrazione");
  await phone.rest();
  await (await phone.finds("button", next)).dblclick();
  await logInAgain();

  await phone.heading(request);
  await phone.gesture("goBack");
  await phone.finds("button", I18n.t("bonus.cdc.serviceCta.activable"));
  const registrations = control.requests("/bonus/cdc/beneficiario/registrazione");
  expect(registrations.filter(({ status }) => status !== 401)).toHaveLength(1);
  await phone.tap(I18n.t("bonus.cdc.serviceCta.activable"));
  await phone.sees(I18n.t("bonus.cdc.serviceCta.pending"));
});
