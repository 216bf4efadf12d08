/** The pages of the design system's catalogue that reach the phone's edges. */
import type { Locator } from "playwright-core";
import { setDebugModeEnabled } from "@/app/store/debugActions";
import { localeIT } from "@/i18n/texts/it";
import { openPhone } from "./phone";

/**
 * Once it rests in the window: what keeps it below a bar may follow some frames after the sheet that carries it.
 * Not by a press on trial, which would scroll a rising sheet that no finger can scroll.
 */
const topOf = (element: Locator) =>
  element.evaluate(
    node =>
      new Promise<number>(resolve => {
        const look = (before: number, restingFrames: number) => {
          const { top } = node.getBoundingClientRect();
          if (restingFrames === 10) {
            resolve(top);
          } else {
            const isResting = top === before && top < innerHeight;
            requestAnimationFrame(() => look(top, isResting ? restingFrames + 1 : 0));
          }
        };
        look(Number.NaN, 0);
      })
  );

// higher than a header would keep clear of by chance
const bars = { top: 60, right: 0, bottom: 24, left: 0 };

it.each(["android", "ios"])(
  "no system bar lies over a button, and a footer goes with its place: %s",
  async os => {
    const phone = await openPhone({ signedIn: true, changes: [setDebugModeEnabled(true)] });
    const { page } = phone;
    await phone.gesture("changeSettings", { os, insets: bars });
    await page.reload();
    await phone.settled();
    await phone.tap("Impostazioni");
    await phone.tap(localeIT.profile.main.designSystem);
    const openPage = async (title: string) => {
      const row = page.getByRole("button", { name: `Go to the ${title} page`, exact: true });
      await phone.scrollUntil("showcaseIndex", row.waitFor());
      await row.click();
      return row;
    };
    const close = page.getByRole("button", { name: "Chiudi" });

    await openPage("Bottom Sheet");
    const sheet = await phone.finds("button", /full screen$/);
    await sheet.click();
    await page.waitForFunction(
      button => button && button.getBoundingClientRect().top < 200,
      await close.elementHandle()
    );
    expect(await topOf(close)).toBeGreaterThan(bars.top);
    await close.click();
    await sheet.click({ trial: true });
    await phone.gesture("goBack");

    const modal = await openPage("Full screen modal");
    expect(await topOf(close)).toBeGreaterThan(bars.top);
    await close.click();
    await modal.click({ trial: true });

    await openPage("Footer Actions (sticky)");
    const lastBlock = page.getByText("Block 8");
    const button = page.getByRole("button", { name: "Pay button" });
    const belowLastBlock = async () => (await topOf(button)) - (await topOf(lastBlock));
    await topOf(button);
    // the place of the last press rests a moment
    await phone.rest();
    await page.mouse.move(195, 400);
    await page.mouse.wheel(0, 10_000);
    await phone.sees("Footer");
    const carried = await belowLastBlock();
    await phone.gesture("changeSettings", { insets: { top: 0, right: 0, bottom: 0, left: 0 } });
    await page.locator(".system-status").waitFor({ state: "detached" });
    expect(await belowLastBlock()).toBeCloseTo(carried, 0);
    await phone.gesture("goBack");

    // has no button that leads back
    const safeArea = await openPage("Native safe area");
    await phone.sees("Fixed component");
    if (os === "ios") {
      await page.mouse.move(5, 400);
      await page.mouse.down();
      await page.mouse.move(300, 400, { steps: 8 });
      await page.mouse.up();
    } else {
      await phone.gesture("goBack");
    }
    await safeArea.click({ trial: true });
    await phone.close();
  }
);
