/** Codes before the camera and in files, really read. */
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

const printed = (text: string) => `/printed-codes/QRCode?${new URLSearchParams({ text })}`;
const notice = (serial: number) =>
  printed(`TALLIX|002|3010000000000000${10 + serial}|80000000001|6140`);

const unknownCode = I18n.t("barcodeScan.error");
/** what a notice leads to */
const payment = I18n.t("wallet.incoming.title");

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

/** A document; each page holds the pictures of its codes. */
const letter = async ({ page, backend }: OpenPhone, pages: ReadonlyArray<string | undefined>) => {
  const printer = await page.context().newPage();
  await printer.goto(`${backend.url}/config.js`);
  await printer.setContent(
    pages
      .map(code => `<p style="break-after: page">Avviso${code ? ` <img src="${code}">` : ""}</p>`)
      .join("")
  );
  const document = await printer.pdf({ format: "A4" });
  await printer.close();
  return document;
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
  await phone.gesture("holdToCamera", notice(1));
  await phone.tap(I18n.t("barcodeScan.permissions.denied.action"));
  await phone.page.getByLabel("Consenti fotocamera").check();
  await phone.gesture("goBack");
  await phone.sees(payment);
  await phone.gesture("holdToCamera", printed("ciao"));
  await phone.gesture("goBack");
  await phone.sees(unknownCode);
  await phone.close();
});

it("reads a picture, and every page of a long document", async () => {
  const phone = await openScanner("Consenti");
  const { page, backend } = phone;
  const picture = await page.request.get(backend.url + notice(1));
  await upload(phone, "image/png", await picture.body());
  await phone.sees(payment);
  await phone.gesture("goBack");

  await upload(phone, "application/pdf", await letter(phone, [undefined]));
  await phone.sees(unknownCode);

  const pages = Array.from({ length: 40 }, (_, index) =>
    index === 2 || index === 37 ? notice(index) : undefined
  );
  await upload(phone, "application/pdf", await letter(phone, pages));
  await phone.sees(payment);
  await phone.close();
});
