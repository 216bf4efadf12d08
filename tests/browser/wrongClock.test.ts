/** A phone whose clock is wrong: who should give it a document refuses its proofs, and the citizen learns why. */
import { I18n } from "@/i18n/engine";
import { openPhone } from "./phone";

const next = I18n.t("global.buttons.continue");
const advice = I18n.t("features.dorvan.renewal.failure.body");

it.each([
  ["10 min ahead", 10 * 60_000, false],
  // what the phone says to the wallet's provider holds for an hour: only the identity's issuer refuses
  ["1 h behind", -3_600_000, true]
])(
  "tells of a clock that is %s, in the activation and in a new document",
  async (_, clockOffset, hasAttestation) => {
    const phone = await openPhone({ signedIn: true });
    const activate = async () => {
      await phone.tap(I18n.t("features.dorvan.discovery.banner.action"));
      await phone.heading(I18n.t("features.dorvan.discovery.title"));
      await phone.tap(next);
    };
    const chooseSpid = async () => {
      await phone.heading(I18n.t("features.dorvan.ipzsPrivacy.title"));
      await phone.tap(next);
      await phone.tap("SPID");
      await phone.tap("Poste ID");
    };
    await phone.settled();
    await phone.gesture("changeSettings", { clockOffset });
    await activate();
    if (hasAttestation) {
      await chooseSpid();
    }
    await phone.sees(advice);
    await phone.tap(I18n.t("global.buttons.close"));

    await phone.gesture("changeSettings", { clockOffset: 0 });
    await activate();
    await chooseSpid();
    await phone.page.frameLocator("iframe").last().getByText("Maria Rossi").click();
    await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
    await phone.tap(next);
    await phone.heading(I18n.t("identification.titleValidation"));
    await phone.enterCode();
    await phone.tap(I18n.t("features.dorvan.issuance.eidResult.success.actions.continue"));
    await phone.gesture("changeSettings", { clockOffset });
    await phone.tap(I18n.t("features.dorvan.credentialName.mdl"));
    await phone.sees(advice);
    await phone.close();
  }
);
