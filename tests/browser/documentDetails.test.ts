/** What a document of the wallet shows: codes that scanners read, and its PDF, which the phone doesn't keep. */
import { readFileSync } from "node:fs";
import { prepareZXingModule, readBarcodes } from "zxing-wasm/reader";
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { PATIENCE_MS } from "../patience";
import { type OpenPhone, openPhone } from "./phone";

prepareZXingModule({
  overrides: {
    wasmBinary: new Uint8Array(readFileSync(require.resolve("zxing-wasm/reader/zxing_reader.wasm")))
      .buffer
  }
});

const next = I18n.t("global.buttons.continue");
const healthCard = I18n.t("features.dorvan.credentialName.ts");

/** What a scanner makes of the phone's screen, as soon as it finds such a code. */
const scan = async ({ page }: OpenPhone, format: "Code39" | "QRCode") => {
  const end = Date.now() + PATIENCE_MS;
  while (Date.now() < end) {
    const picture = new Uint8Array(await page.screenshot());
    const [code] = await readBarcodes(picture, { formats: [format] });
    if (code) {
      return code.text;
    }
  }
  return "nothing";
};

/** the phone's copies of documents */
const copies = ({ page }: OpenPhone) =>
  page.evaluate(
    () =>
      new Promise<ReadonlyArray<string>>(resolve => {
        const opening = indexedDB.open("phone");
        opening.onsuccess = () => {
          const keys = opening.result.transaction("records").objectStore("records").getAllKeys();
          keys.onsuccess = () => {
            opening.result.close();
            resolve(keys.result.map(String).filter(key => key.includes("/caches/documents/")));
          };
        };
      })
  );

const addHealthCard = async (phone: OpenPhone) => {
  await phone.tap(I18n.t("features.dorvan.discovery.banner.action"));
  await phone.heading(I18n.t("features.dorvan.discovery.title"));
  await phone.tap(next);
  await phone.heading(I18n.t("features.dorvan.ipzsPrivacy.title"));
  await phone.tap(next);
  await phone.tap("SPID");
  await phone.tap("Poste ID");
  await phone.page.frameLocator("iframe").last().getByText("Maria Rossi").click();
  await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
  await phone.tap(next);
  await phone.heading(I18n.t("identification.titleValidation"));
  await phone.enterCode();
  await phone.tap(I18n.t("features.dorvan.issuance.eidResult.success.actions.continue"));
  await phone.heading(I18n.t("features.wallet.onboarding.title"));
  await phone.tap(healthCard);
  await phone.heading(
    I18n.t("features.dorvan.issuance.credentialAuth.title", { credentialName: healthCard })
  );
  await phone.tap(next);
  await phone.tap(I18n.t("features.dorvan.issuance.credentialPreview.actions.primary"));
  await phone.heading(I18n.t("identification.titleValidation"));
  await phone.enterCode();
};

it("the health card has codes that scanners read and a PDF to share, and can be removed", async () => {
  const phone = await openPhone({ signedIn: true });
  await phone.settled();
  await addHealthCard(phone);
  const card = await phone.finds("button", new RegExp(healthCard));
  await card.click();
  expect(await scan(phone, "Code39")).toBe(mariaRossi);
  await phone.tap(I18n.t("features.dorvan.presentation.trustmark.cta"));
  expect(await scan(phone, "QRCode")).toMatch(
    /\/dorvan\/verifier\?data_hash=[\da-f]{64}&signature=[\w-]{86}&kid=[\w-]+$/
  );
  await phone.gesture("goBack");

  await phone.tap(I18n.t("features.dorvan.presentation.ctas.openPdf"));
  await phone.tap(I18n.t("features.dorvan.presentation.ctas.shareButton"));
  await phone.sees("Tessera Sanitaria.pdf");
  expect(await copies(phone)).toHaveLength(1);
  await phone.tap("Annulla");
  await phone.gesture("goBack");
  const remove = I18n.t("features.dorvan.presentation.credentialDetails.actions.removeFromWallet");
  await phone.finds("button", remove);
  expect(await copies(phone)).toEqual([]);

  await phone.tap(remove);
  await phone.tap(I18n.t("features.dorvan.presentation.credentialDetails.dialogs.remove.confirm"));
  await card.waitFor({ state: "detached" });
  await phone.close();
});
