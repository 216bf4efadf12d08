/** The credential wallet: the citizen's identity comes into it, then a document, and all of it goes again. */
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
});
afterEach(() => phone.close());

const next = I18n.t("global.buttons.continue");
const wallet = I18n.t("global.navigator.wallet");
const licence = I18n.t("features.dorvan.credentialName.mdl");
const healthCard = I18n.t("features.dorvan.credentialName.ts");
const done = I18n.t("features.dorvan.issuance.eidResult.success.toast");
const close = I18n.t("global.buttons.close");

const openPrivacyPage = async () => {
  await phone.tap(I18n.t("features.dorvan.discovery.banner.action"));
  await phone.heading(I18n.t("features.dorvan.discovery.title"));
  await phone.tap(next);
};

/** from the banner above the messages to the ways of identification */
const activate = async () => {
  await openPrivacyPage();
  await phone.heading(I18n.t("features.dorvan.ipzsPrivacy.title"));
  await phone.tap(next);
  await phone.heading(I18n.t("features.dorvan.identification.mode.title"));
};

const authorise = async () => {
  await phone.heading(I18n.t("identification.titleValidation"));
  await phone.enterCode();
};

const acceptIdentity = async () => {
  await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
  await phone.tap(next);
  await authorise();
  await phone.heading(I18n.t("features.dorvan.issuance.eidResult.success.title"));
};

it("brings the identity by SPID, then documents, which outlast a restart", async () => {
  await activate();
  await phone.tap("SPID");
  await phone.tap("Poste ID");
  const provider = phone.page.frameLocator("iframe").last();
  await provider.getByRole("heading", { name: "Entra con Poste ID" }).waitFor();
  await provider.getByText("Maria Rossi").click();
  await acceptIdentity();
  await phone.tap(I18n.t("features.dorvan.issuance.eidResult.success.actions.continue"));

  await phone.heading(I18n.t("features.wallet.onboarding.title"));
  await phone.tap(licence);
  await phone.heading(/dati necessari/);
  await phone.tap(next);
  await phone.heading(/anteprima dei tuoi dati/);
  await phone.tap(I18n.t("features.dorvan.issuance.credentialPreview.actions.primary"));
  await authorise();
  await phone.sees(done);
  await phone.finds("button", licence);

  // a section that was chosen hides nothing that is added
  await phone.tap(I18n.t("features.wallet.cards.categories.other"));
  await phone.tap(I18n.t("features.wallet.home.cta"));
  await phone.tap(healthCard);
  await phone.tap(next);
  await phone.tap(I18n.t("features.dorvan.issuance.credentialPreview.actions.primary"));
  await authorise();
  await phone.finds("button", healthCard);

  await phone.gesture("restartApp");
  await phone.settled();
  await phone.tap(wallet);
  await phone.finds("button", licence);
});

it("goes back to the choice when CieID is called off, and is deactivated by a renewed session", async () => {
  await activate();
  await phone.tap("CieID");
  await phone.tap("Rifiuta in CieID");
  await phone.tap(I18n.t("features.dorvan.identification.loading.cieId.cancel"));
  await phone.heading(I18n.t("features.dorvan.identification.mode.title"));
  await phone.tap("CieID");
  await phone.tap("Conferma in CieID");
  await acceptIdentity();
  await phone.tap(I18n.t("features.dorvan.issuance.eidResult.success.actions.close"));
  await phone.tap(I18n.t("features.dorvan.presentation.bottomSheets.eidInfo.triggerLabel"));
  // who has issued it is explained on a sheet over the sheet, and closes alone
  await phone.tap(I18n.t("global.buttons.info"));
  const explanation = await phone.heading(
    I18n.t("features.dorvan.issuance.credentialPreview.bottomSheet.about.title")
  );
  await phone.gesture("goBack");
  await explanation.waitFor({ state: "detached" });

  phone.backend.control.expireSessions();
  await phone.tap(I18n.t("features.dorvan.walletRevocation.cta"));
  await phone.tap(I18n.t("features.dorvan.walletRevocation.confirmScreen.action"));
  await phone.tap("Accedi");
  await phone.enterCode();
  await phone.sees(I18n.t("features.dorvan.walletRevocation.failureScreen.subtitle"));
  await phone.tap(I18n.t("global.buttons.retry"));
  // an empty wallet offers itself again
  await phone.heading(wallet);
  await phone.sees(I18n.t("features.dorvan.discovery.banner.title"));
});

it("goes on from the first page for whom a link, or their own way back, has led there", async () => {
  const goOn = async () => {
    await phone.heading(I18n.t("features.dorvan.discovery.title"));
    await phone.tap(next);
    await phone.heading(I18n.t("features.dorvan.ipzsPrivacy.title"));
  };
  await activate();
  await phone.gesture("followLink", "zelvoit://dorvan/discovery/info");
  await goOn();
  await phone.gesture("goBack");
  await goOn();
});

it("lets go whom the privacy page doesn't reach", async () => {
  phone.backend.control.addFault({ path: "/sites/*/informativa-ipzs", kind: "offline" });
  await openPrivacyPage();
  await phone.heading(I18n.t("features.dorvan.generic.error.title"));
  await phone.tap(close);
  await phone.sees(I18n.t("features.dorvan.discovery.banner.title"));
});
