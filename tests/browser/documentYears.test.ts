/** What a wallet meets that has been in use for a while: its identity ends, and the phone fills up. */
import { I18n } from "@/i18n/engine";
import { openPhone } from "./phone";

const next = I18n.t("global.buttons.continue");
const add = I18n.t("features.wallet.home.cta");
const licence = I18n.t("features.dorvan.credentialName.mdl");
const health = I18n.t("features.dorvan.credentialName.ts");
const eidSheet = I18n.t("features.dorvan.presentation.bottomSheets.eidInfo.triggerLabel");
const save = I18n.t("features.dorvan.issuance.credentialPreview.actions.primary");
const YEAR_AND_MORE_MS = 370 * 86_400_000;

it("renews an identity that has expired on the way to a licence, which a full phone takes later", async () => {
  const phone = await openPhone({ signedIn: true });
  const authorise = async () => {
    await phone.heading(I18n.t("identification.titleValidation"));
    await phone.enterCode();
  };
  const identify = async () => {
    await phone.tap("SPID");
    // the marks come with the list, which this phone hasn't loaded before
    await phone.page.locator('img[src*="posteid.svg"]').waitFor();
    await phone.tap("Poste ID");
    await phone.page.frameLocator("iframe").last().getByText("Maria Rossi").click();
    await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
  };
  const toPreview = async () => {
    await phone.heading(/dati necessari/);
    await phone.tap(next);
    await phone.heading(/anteprima dei tuoi dati/);
  };
  /** What is being stored can't be called off: the ways out are gone until it is done. */
  const authoriseWithoutWayOut = async (headersWay: string) => {
    await phone.page.evaluate(() => {
      const { put } = IDBObjectStore.prototype;
      let isHeld = true;
      const slow = function (this: IDBObjectStore, value: unknown, key: string) {
        const wait = () => {
          if (isHeld) {
            this.get(key).onsuccess = wait;
          }
        };
        if (key.includes("dorvanCredentials")) {
          wait();
        }
        return put.call(this, value, key);
      };
      const release = () => {
        isHeld = false;
        Object.assign(IDBObjectStore.prototype, { put });
      };
      Object.assign(IDBObjectStore.prototype, { put: slow });
      Object.assign(window, { release });
    });
    await authorise();
    for (const name of [I18n.t("global.buttons.cancel"), headersWay]) {
      const way = phone.page.getByRole("button", { name, exact: true });
      await way.and(phone.page.locator(":not([inert] *)")).waitFor({ state: "hidden" });
    }
    await phone.page.evaluate("release()");
  };
  const isDone = () => phone.sees(I18n.t("features.dorvan.issuance.credentialResult.toast"));

  await phone.settled();
  await phone.tap(I18n.t("features.dorvan.discovery.banner.action"));
  await phone.heading(I18n.t("features.dorvan.discovery.title"));
  await phone.tap(next);
  await phone.heading(I18n.t("features.dorvan.ipzsPrivacy.title"));
  await phone.tap(next);
  await identify();
  await phone.tap(next);
  await authoriseWithoutWayOut(I18n.t("global.buttons.close"));
  await phone.tap(I18n.t("features.dorvan.issuance.eidResult.success.actions.continue"));
  await phone.tap(health);
  await toPreview();
  await phone.tap(save);
  await authoriseWithoutWayOut(I18n.t("global.buttons.back"));
  await isDone();

  await phone.gesture("changeSettings", { clockOffset: YEAR_AND_MORE_MS });
  await phone.tap(eidSheet);
  await phone.sees(/è del \d\d-\d\d-\d{4} e non vale più/);
  await phone.gesture("goBack");
  await phone.tap(add);
  await phone.tap(licence);
  await phone.heading(I18n.t("features.dorvan.renewal.title"));
  // the phone's clock is wrong: the backends' year has not passed
  await phone.tap(next);
  await phone.heading(I18n.t("features.dorvan.renewal.failure.title"));
  await phone.sees(I18n.t("features.dorvan.renewal.failure.body"));
  await phone.tap(I18n.t("global.buttons.close"));
  await phone.tap(add);
  await phone.tap(licence);
  await phone.heading(I18n.t("features.dorvan.renewal.title"));
  await phone.gesture("changeSettings", { clockOffset: 0 });
  await phone.tap(next);
  await phone.heading(I18n.t("features.dorvan.identification.mode.title"));
  const path = "/dorvan/identity-provider/par";
  phone.backend.control.addFault({ path, kind: "status", status: 500, times: 1 });
  await phone.tap("SPID");
  await phone.tap("Poste ID");
  await phone.heading(I18n.t("features.dorvan.issuance.genericError.title"));
  await phone.tap(I18n.t("features.dorvan.issuance.genericError.primaryAction"));
  await phone.heading(I18n.t("features.dorvan.identification.mode.title"));
  await identify();
  await phone.tap(next);
  await authorise();
  await toPreview();

  await phone.page.evaluate(() => {
    const { put } = IDBObjectStore.prototype;
    const full = () => {
      throw new DOMException("No room", "QuotaExceededError");
    };
    Object.assign(IDBObjectStore.prototype, { put: full });
    Object.assign(window, { makeRoom: () => Object.assign(IDBObjectStore.prototype, { put }) });
  });
  await phone.tap(save);
  await authorise();
  await phone.heading(I18n.t("features.dorvan.notStored.title"));
  await phone.page.evaluate("makeRoom()");
  await phone.tap(I18n.t("global.buttons.retry"));
  await isDone();
  await phone.finds("button", health);

  // the smallest phone shows the licence's dates with their years, front and back
  await phone.page.setViewportSize({ width: 320, height: 640 });
  await phone.tap(licence);
  // the inbox below shows those of last year in the same form
  const dates = phone.page.getByText(/^\d\d\/\d\d\/(?:\d\d){1,2}$/).filter({ visible: true });
  await dates.first().waitFor();
  const overflows = await dates.evaluateAll(texts =>
    texts.map(text => {
      const range = document.createRange();
      range.selectNodeContents(text);
      return range.getBoundingClientRect().width - text.getBoundingClientRect().width;
    })
  );
  expect(Math.max(...overflows)).toBeLessThanOrEqual(0);
  await phone.close();
});
