import { setDebugModeEnabled } from "@/app/store/debugActions";
import { localeIT } from "@/i18n/texts/it";
import type { Bench, Sides } from "./main";
import { openSignedIn } from "./signedIn";

/** Milliseconds from the press on a row of the catalogue to the first thing that its page shows. */
const openCatalogue = async (): Promise<Sides> => {
  const { page, start, unlock, close } = await openSignedIn([setDebugModeEnabled(true)]);
  await start();
  await unlock();
  await page.getByRole("button", { name: localeIT.global.buttons.settings, exact: true }).click();
  await page.getByRole("button", { name: localeIT.profile.main.designSystem }).click();

  const timeOfPage = (title: string, first: string) => async () => {
    const row = page.getByRole("button", { name: `Go to the ${title} page` }).first();
    await row.waitFor();
    const elapsed = await row.evaluate(async (element, wanted) => {
      const since = performance.now();
      (element as HTMLElement).click();
      while (
        ![...document.querySelectorAll("[dir=auto]")].some(text => text.textContent === wanted)
      ) {
        await new Promise(requestAnimationFrame);
      }
      // it is drawn with the frame that follows
      await new Promise(requestAnimationFrame);
      return performance.now() - since;
    }, first);
    await row.waitFor({ state: "hidden" });
    await page.evaluate(() => window.simulatedPhone?.goBack());
    return elapsed;
  };
  return {
    app: timeOfPage("Pictograms", "charity"),
    reference: timeOfPage("Buttons", "ButtonSolid"),
    close
  };
};

export const bench: Bench = {
  title: "opening the catalogue's page of pictograms to that of buttons",
  atMost: 2,
  unit: "ms",
  rounds: 9,
  open: openCatalogue
};
