/** Opens the built app, and an empty one, like a browser that never saw them. */
import { join } from "node:path";
import { type Browser, chromium } from "playwright-core";
import { serve } from "@/../backends/server";
import type { Sides } from "./main";

interface Start {
  /** milliseconds from the navigation to the first thing drawn */
  readonly drawn: number;
  /** … to a screen that can be used */
  readonly usable: number;
  /** all that the browser had loaded by then */
  readonly bytes: number;
  /** how many modules had run: the same in every run */
  readonly modules: number;
}

const startOf = async (browser: Browser, url: string, text: string): Promise<Start> => {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.addInitScript({ path: join(__dirname, "countModules.js") });
  await page.goto(url, { waitUntil: "commit" });
  const start = await page.evaluate(async wanted => {
    while (!document.getElementById("root")?.textContent?.includes(wanted)) {
      await new Promise(requestAnimationFrame);
    }
    const usable = performance.now();
    const drawn = performance.getEntriesByName("first-contentful-paint")[0]?.startTime ?? usable;
    const bytes = performance
      .getEntriesByType("resource")
      .filter(entry => entry instanceof PerformanceResourceTiming)
      .reduce((sum, entry) => sum + entry.decodedBodySize, 0);
    const modules: number = Reflect.get(window, "modulesRun");
    return { drawn, usable, bytes, modules };
  }, text);
  await context.close();
  return start;
};

export const openStarts = async (figure: (start: Start) => number): Promise<Sides> => {
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM_PATH,
    args: ["--disable-background-networking", "--disable-component-update", "--no-first-run"]
  });
  const app = await serve({ web: process.env.APP_FOLDER });
  const empty = await serve({ web: process.env.EMPTY_APP_FOLDER });
  return {
    app: async () => figure(await startOf(browser, `${app.url}/?phone`, "Entra con SPID")),
    reference: async () => figure(await startOf(browser, empty.url, "Zelvo")),
    close: async () => {
      await Promise.all([browser.close(), app.close(), empty.close()]);
    }
  };
};
