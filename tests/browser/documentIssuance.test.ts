/** What can happen on the way to a further document: the citizen or the issuer takes their time. */
import { I18n } from "@/i18n/engine";
import { holdAnswer } from "../answers";
import { openPhone } from "./phone";

const next = I18n.t("global.buttons.continue");
const add = I18n.t("features.wallet.home.cta");
const licence = I18n.t("features.dorvan.credentialName.mdl");
const consent = /dati necessari/;
const issuer = "/dorvan/attestation-provider";

it("goes on where the citizen wants it to, however late an issuer answers", async () => {
  const phone = await openPhone({ signedIn: true });
  const { control, documentIssuer } = phone.backend;
  const authorise = async () => {
    await phone.heading(I18n.t("identification.titleValidation"));
    await phone.enterCode();
  };
  const ask = async (document: string) => {
    await phone.heading(I18n.t("features.wallet.onboarding.title"));
    await phone.tap(document);
  };
  const giveUp = async () => {
    await phone.tap(I18n.t("global.buttons.cancel"));
    await phone.tap(I18n.t("features.dorvan.generic.alert.confirm"));
    await phone.sees(add);
  };

  await phone.settled();
  await phone.tap(I18n.t("features.dorvan.discovery.banner.action"));
  await phone.heading(I18n.t("features.dorvan.discovery.title"));
  await phone.tap(next);
  await phone.heading(I18n.t("features.dorvan.ipzsPrivacy.title"));
  await phone.tap(next);
  await phone.tap("SPID");
  await phone.tap("Poste ID");
  await phone.page.frameLocator("iframe").last().getByText("Maria Rossi").click();
  await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
  // once the identity is proven, no link begins the activation anew, and no other flow's end closes it
  const { id } = control.deliver({ subject: "Scopri il portafoglio" });
  await phone.tapNotification(id);
  await phone.heading("Scopri il portafoglio");
  await phone.gesture("followLink", "zelvoit://kesto/main?signatureRequestId=unknown");
  await phone.tap(I18n.t("global.buttons.close"));
  await phone.heading("Scopri il portafoglio");
  for (const link of ["discovery/info", "credential/issuance?credentialType=MDL"]) {
    await phone.gesture("followLink", `zelvoit://dorvan/${link}`);
    await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
  }
  await phone.tap(next);
  await authorise();
  await phone.tap(I18n.t("features.dorvan.issuance.eidResult.success.actions.continue"));

  const answer = holdAnswer(control, { path: `${issuer}/par`, times: 1 });
  await ask(licence);
  await phone.tap(I18n.t("features.wallet.onboarding.options.payments"));
  answer();
  await phone.page.getByText(consent).waitFor({ state: "attached" });
  await phone.heading(I18n.t("wallet.onboarding.paymentMethodsList.header.title"));
  await phone.gesture("goBack");
  await phone.heading(consent);

  documentIssuer.state.course = "slow";
  await phone.tap(next);
  await giveUp();
  await phone.tap(add);
  await ask(licence);
  await phone.heading(consent);
  await phone.tap(next);
  await phone.heading(I18n.t("features.dorvan.issuance.credentialPreview.loading"));
  await phone.heading(/ecco l'anteprima/);
  await phone.gesture("goBack");
  // another document doesn't take the place of one that isn't kept yet
  await phone.gesture(
    "followLink",
    "zelvoit://dorvan/credential/issuance?credentialType=EuropeanDisabilityCard"
  );
  await phone.tap(I18n.t("features.dorvan.generic.alert.cancel"));
  await phone.tap(I18n.t("features.dorvan.issuance.credentialPreview.actions.primary"));
  await authorise();
  await phone.sees(I18n.t("features.dorvan.issuance.credentialResult.toast"));

  documentIssuer.state.course = "later";
  await phone.tap(add);
  await ask(I18n.t("features.dorvan.credentialName.dc"));
  await phone.heading(consent);
  await phone.tap(next);
  await phone.heading(I18n.t("features.dorvan.issuance.asyncCredentialError.title"));
  await phone.tap(I18n.t("features.dorvan.issuance.asyncCredentialError.primaryAction"));
  await phone.finds("tab", "Messaggi");
  const tabs = phone.page.getByRole("tab", { name: "Messaggi", includeHidden: true });
  expect(await tabs.count()).toBe(1);
  await phone.gesture("restartApp");
  await phone.settled();
  await phone.tap(/il documento è pronto/);
  await phone.tap(next);
  await phone.heading(consent);
  await phone.tap(I18n.t("global.buttons.cancel"));
  await phone.tap(I18n.t("features.dorvan.generic.alert.confirm"));

  // a link may name anything
  const asked = control.requests(`${issuer}/par`).length;
  await phone.gesture("followLink", "zelvoit://dorvan/credential/issuance?credentialType=M");
  await phone.heading(I18n.t("features.dorvan.generic.error.title"));
  await phone.tap(I18n.t("global.buttons.back"));
  await phone.finds("tab", "Messaggi");
  expect(control.requests(`${issuer}/par`)).toHaveLength(asked);
  await phone.close();
});
