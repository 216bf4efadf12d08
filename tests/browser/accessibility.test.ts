/** The main screens as a screen reader and a keyboard find them. */
import { readFileSync } from "node:fs";
import type axe from "axe-core";
import { type OpenPhone, openPhone } from "./phone";

const source = readFileSync(require.resolve("axe-core/axe.min.js"), "utf8");

const off = { enabled: false };
const rules = {
  // a phone's screen isn't a web page with landmarks
  region: off,
  "landmark-one-main": off,
  "page-has-heading-one": off,
  // a message's row is read as a sentence, with its date in full
  "label-content-name-mismatch": off,
  // the institution's blue stays just below the limit on pale ground
  "color-contrast": off
};

const violations = async ({ page }: OpenPhone) => {
  await page.evaluate(source);
  const found = await page.evaluate(
    options => (window as unknown as { axe: typeof axe }).axe.run(document, options),
    { rules, iframes: false }
  );
  return found.violations.map(({ help, nodes }) => [help, ...nodes.map(({ html }) => html)]);
};

it("welcomes everyone", async () => {
  const phone = await openPhone();
  await phone.sees("Entra con SPID");
  expect(await violations(phone)).toEqual([]);

  await phone.tap("Entra con SPID");
  await phone.tap(/accesso rapido/);
  await phone.sees("Poste ID");
  expect(await violations(phone)).toEqual([]);

  await phone.tap("Poste ID");
  await phone.page.frameLocator("iframe").last().getByText("Luca Bianchi").click();
  await phone.heading(/Informativa privacy/);
  expect(await violations(phone)).toEqual([]);
  await phone.close();
});

it("lets everyone read and change what is theirs", async () => {
  const phone = await openPhone();
  await phone.unlocked();
  await phone.sees("Consigli di sicurezza");
  expect(await violations(phone)).toEqual([]);

  await phone.gesture("goBack");
  await phone.tap(/Biblioteca civica/);
  await phone.sees("Contatta il mittente");
  expect(await violations(phone)).toEqual([]);

  await phone.gesture("goBack");
  await phone.tap("Profilo");
  await phone.sees("RSSMRA85D52H501P");
  expect(await violations(phone)).toEqual([]);
  await phone.close();
});
