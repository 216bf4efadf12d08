/** The showcase's pages that move: what a picture of them wouldn't tell. */
import { setDebugModeEnabled } from "@/app/store/debugActions";
import { localeIT } from "@/i18n/texts/it";
import { openPhone } from "./phone";

it("a late logo never replaces the chosen one, pictograms move, and the phone vibrates", async () => {
  const phone = await openPhone({ signedIn: true, changes: [setDebugModeEnabled(true)] });
  const { page } = phone;
  const openPage = async (title: string) => {
    const row = page.getByRole("button", { name: `Go to the ${title} page` });
    await phone.scrollUntil("showcaseIndex", row.waitFor());
    await row.click();
  };
  await phone.settled();
  await phone.tap("Impostazioni");
  await phone.tap(localeIT.profile.main.designSystem);

  const lateLogo = page.waitForResponse(/\/organizations\/1199250158\.png/);
  await openPage("Dynamic header background");
  await phone.tap("INPS");
  const background = page.locator("svg image");
  await background.waitFor();
  await page.evaluate(
    url =>
      new Promise(resolve => {
        // hears of it after the app
        const picture = new Image();
        picture.onload = () => requestAnimationFrame(resolve);
        picture.src = url;
      }),
    (await lateLogo).url()
  );
  expect(await background.getAttribute("href")).toContain("/organizations/80078750587.png");
  await phone.gesture("goBack");

  await openPage("Animated pictograms");
  await phone.tap("Lock");
  const drawing = page.locator("svg[viewBox='0 0 480 480']");
  const pose = await drawing.innerHTML();
  await page.waitForFunction(
    before => document.querySelector("svg[viewBox='0 0 480 480']")?.innerHTML !== before,
    pose
  );
  await phone.gesture("goBack");

  await openPage("Haptic Feedback");
  await phone.tap("rigid");
  expect(await page.evaluate(() => window.simulatedPhone?.felt.get())).toEqual({
    pattern: "rigid",
    times: 1
  });
  await phone.close();
});
