/** Opens the built app, and an empty one, like a browser that never saw them. */
import { type Browser, chromium } from "playwright-core";
import { serve } from "@/../backends/server";
import type { Sides } from "./main";

interface Start {
  /** from the navigation to the first thing drawn */
  readonly ms: number;
  /** scripts that had arrived until then */
  readonly scriptBytes: number;
}

const startOf = async (browser: Browser, url: string): Promise<Start> => {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.goto(url);
  const start = await page.evaluate(async () => {
    const paint = await new Promise<PerformanceEntry>(resolve => {
      new PerformanceObserver(list => {
        const first = list.getEntriesByName("first-contentful-paint")[0];
        if (first) {
          resolve(first);
        }
      }).observe({ type: "paint", buffered: true });
    });
    const scripts = performance
      .getEntriesByType("resource")
      .filter(entry => entry instanceof PerformanceResourceTiming)
      .filter(entry => entry.initiatorType === "script" && entry.responseEnd <= paint.startTime);
    return {
      ms: paint.startTime,
      scriptBytes: scripts.reduce((sum, entry) => sum + entry.decodedBodySize, 0)
    };
  });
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
    app: async () => figure(await startOf(browser, `${app.url}/?phone`)),
    reference: async () => figure(await startOf(browser, empty.url)),
    close: async () => {
      await Promise.all([browser.close(), app.close(), empty.close()]);
    }
  };
};
