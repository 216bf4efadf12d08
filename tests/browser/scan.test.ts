/** Codes before the camera and in files, really read. */
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

const printed = (text: string) => `/printed-codes/QRCode?${new URLSearchParams({ text })}`;
/** the first that came by post, of 80,00 € */
const paper = ({ backend }: OpenPhone, file: string) =>
  `/paper-notices/${backend.state.paperNotices[0]!.rptId}/qr/${file}`;

const unknownCode = I18n.t("barcodeScan.error");
/** what a notice leads to */
const payment = "Canone per l'occupazione del suolo";

const openScanner = async (answer: "Consenti" | "Non consentire") => {
  const phone = await openPhone({ signedIn: true });
  phone.backend.control.changeContent({ hasSettings: true });
  await phone.settled();
  await phone.tap(I18n.t("global.navigator.scan"));
  await phone.tap(I18n.t("barcodeScan.permissions.undefined.action"));
  await phone.finds("alertdialog");
  await phone.page.getByRole("button", { name: answer, exact: true }).click();
  return phone;
};

const upload = async ({ page, tap }: OpenPhone, mimeType: string, buffer: Buffer) => {
  await tap(I18n.t("barcodeScan.tabs.a11y.upload"));
  const choosing = page.waitForEvent("filechooser");
  await tap(
    I18n.t(mimeType === "application/pdf" ? "barcodeScan.upload.file" : "barcodeScan.upload.image")
  );
  await (await choosing).setFiles({ name: "avviso", mimeType, buffer });
};

it("the camera sees nothing until the citizen allows it, be it in the settings", async () => {
  const phone = await openScanner("Non consentire");
  await phone.gesture("holdToCamera", paper(phone, "code.png"));
  // Android asks a second time
  await phone.tap(I18n.t("barcodeScan.permissions.undefined.action"));
  await phone.finds("alertdialog");
  await phone.page.getByRole("button", { name: "Non consentire", exact: true }).click();
  await phone.tap(I18n.t("barcodeScan.permissions.denied.action"));
  await phone.page.getByLabel("Consenti fotocamera").check();
  await phone.gesture("goBack");
  await phone.sees(payment);
  await phone.gesture("holdToCamera", printed("ciao"));
  await phone.gesture("goBack");
  await phone.sees(unknownCode);
  await phone.close();
});

it("reads a picture, and every page of a long document: of its notices the citizen picks one", async () => {
  const phone = await openScanner("Consenti");
  // choosing a file needs no permission
  await phone.page.evaluate(() =>
    window.simulatedPhone!.permissionState.set({ answer: "never_ask_again", given: {} })
  );
  const fetched = async (address: string) =>
    (await phone.page.request.get(phone.backend.url + address)).body();
  await upload(phone, "image/png", await fetched(paper(phone, "code.png")));
  await phone.sees(payment);
  await phone.gesture("goBack");
  await upload(phone, "image/png", await fetched(printed("ciao")));
  await phone.sees(unknownCode);

  await upload(phone, "application/pdf", await fetched(paper(phone, "long-letter.pdf?pages=8")));
  await phone.heading(I18n.t("wallet.payment.barcodes.choice.title"));
  const amounts = phone.page.getByText(/^[\d,]+ €$/).filter({ visible: true });
  expect(await amounts.allTextContents()).toEqual(["80,00 €", "12,50 €"]);
  await amounts.last().click();
  await phone.sees("Contributo per la gita scolastica");
  await phone.close();
});
