/** What five taps on the version open, in the release that citizens have. */
import { localeIT } from "@/i18n/texts/it";
import { type OpenPhone, openPhone } from "./phone";

const { main } = localeIT.profile;
const { confirm } = localeIT.global.buttons;

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.tap("Impostazioni");
  const version = await phone.finds("button", new RegExp(`^${main.appVersion}`));
  // at once: a busy machine would rest longer between two clicks than the taps may
  await version.click({ clickCount: 5 });
  await phone.heading(main.developersSectionHeader);
});
afterEach(() => phone.close());

const confirmed = async (question: string) =>
  (await phone.finds("alertdialog", question)).getByRole("button", { name: confirm }).click();

it("payments ask the test environment from the restart on, which nothing gets around", async () => {
  const { page, backend } = phone;
  const environment = () => phone.finds("switch", main.tallixEnvironment.tallixEnv);
  const methods = (start: string) =>
    backend.control.requests(`${start}/zelvo-payment-wallet/v1/wallets`).length;
  const restart = async () => {
    await phone.gesture("restartApp");
    await phone.settled();
    await phone.page.getByRole("tab", { name: "Portafoglio" }).click();
    await phone.sees(/1234/);
  };

  await (await environment()).click();
  await confirmed(main.tallixEnvironment.alertConfirmTitle);
  await phone.sees(main.tallixEnvironment.alertMessage);
  await phone.gesture("followLink", "zelvoit://main/messages");
  await page.getByText(main.developersSectionHeader).waitFor({ state: "detached" });
  const reached = new Set<string | null | undefined>();
  for (let presses = 0; presses < 4; presses++) {
    await page.keyboard.press("Tab");
    reached.add(await page.evaluate(() => document.activeElement?.ariaLabel));
  }
  // the phone's own, and the end of the page
  expect([...reached]).toEqual(["Ritorno di Android", "Schermata iniziale", null]);
  await restart();
  expect([methods("/wallet"), methods("/test/wallet")]).toEqual([0, 1]);

  await phone.tap("Impostazioni");
  await (await environment()).click();
  await phone.sees(main.tallixEnvironment.alertMessage);
  await restart();
  expect([methods("/wallet"), methods("/test/wallet")]).toEqual([1, 1]);
});

it("what was chosen right before a restart holds", async () => {
  const choice = () => phone.finds("switch", main.korvelEnvironment.korvelEnv);
  expect(await (await choice()).isChecked()).toBe(false);
  // in the same moment, which leaves no time to store it
  await (await choice()).evaluate(element => {
    (element as HTMLElement).click();
    return window.simulatedPhone?.restartApp();
  });
  await phone.settled();
  await phone.tap("Impostazioni");
  expect(await (await choice()).isChecked()).toBe(true);
});

it("a cleared cache fills again", async () => {
  await phone.gesture("followLink", "zelvoit://main/wallet");
  await phone.sees(/1234/);
  await phone.tap("Impostazioni");
  await phone.tap(main.cache.clear);
  await confirmed(main.cache.alert);
  await phone.unlock();
  await phone.sees(main.cache.cleared);
  await phone.page.getByRole("tab", { name: "Portafoglio" }).click();
  await phone.sees(/1234/);
});

it("a page hears of a referer once it is complete", async () => {
  const { control } = phone.backend;
  const loads = () => control.requests("/sites/www.ricerca.example/").length;
  await phone.tap("DOD Landing Page");
  const page = phone.page.frameLocator("iframe");
  await page.getByText("x-tallix-dod-referer").waitFor();
  await (await phone.finds("textbox", "Referer field")).pressSequentially(
    "https://negozio.example"
  );
  expect(loads()).toBe(1);
  await phone.tap("Reload");
  await page.getByText("https://negozio.example").nth(1).waitFor();
  expect(loads()).toBe(2);
});
