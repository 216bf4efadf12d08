/** The built app on the phone of Maria Rossi, who has logged in before. */
import type { Action } from "@reduxjs/toolkit";
import { type BrowserContextOptions, chromium } from "playwright-core";
import { serve } from "@/../backends/server";
import { fillMemory, memoryOfSignedIn } from "@/../tests/browser/signedInPhone";

const unlockCode = "890123";

export const openSignedIn = async (
  changes: ReadonlyArray<Action> = [],
  options: BrowserContextOptions = {}
) => {
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM_PATH,
    args: ["--disable-background-networking", "--disable-component-update", "--no-first-run"]
  });
  const backend = await serve({ web: process.env.APP_FOLDER });
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    locale: "it-IT",
    ...options
  });
  const page = await context.newPage();
  // a page of the same origin that runs nothing
  const leave = () => page.goto(`${backend.url}/config.js`);
  await leave();
  await page.evaluate(fillMemory, await memoryOfSignedIn(backend.control, unlockCode, changes));
  return {
    page,
    newPage: () => browser.newPage(),
    backend: backend.control,
    leave,
    /** up to the prompt for the unlock code */
    start: async () => {
      await page.goto(`${backend.url}/?phone`, { waitUntil: "commit" });
      await page.getByRole("button", { name: "0", exact: true }).last().waitFor();
    },
    unlock: async (pauseMs = 0) => {
      for (const digit of unlockCode) {
        await page.waitForTimeout(pauseMs);
        await page.getByRole("button", { name: digit, exact: true }).last().click();
      }
    },
    close: async () => {
      await Promise.all([browser.close(), backend.close()]);
    }
  };
};
export type SignedInPhone = Awaited<ReturnType<typeof openSignedIn>>;
