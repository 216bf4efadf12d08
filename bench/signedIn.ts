/** The built app on the phone of a citizen who has logged in before. */
import { chromium } from "playwright-core";
import { serve } from "@/../backends/server";
import { fillMemory, memoryOfSignedIn } from "@/../tests/browser/signedInPhone";

const unlockCode = "890123";
const message = "Tassa sui rifiuti (TARI)";
/** long enough for the app's own work to count little, on a busy machine too */
const ANSWER_MS = 1500;
const DIGIT_MS = 200;

export const openSignedInPhone = async () => {
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM_PATH,
    args: ["--disable-background-networking", "--disable-component-update", "--no-first-run"]
  });
  const backend = await serve({ web: process.env.APP_FOLDER });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: "it-IT" });
  // a page of the same origin that runs nothing
  const leave = () => page.goto(`${backend.url}/config.js`);
  await leave();
  await page.evaluate(fillMemory, await memoryOfSignedIn(backend.control, unlockCode));
  const key = (digit: string) => page.getByRole("button", { name: digit, exact: true }).last();

  return {
    page,
    leave,
    /** Milliseconds from the unlock code to messages that can be read, over a network that is slow by then. */
    launch: async (): Promise<number> => {
      backend.control.clearFaults();
      await page.goto(`${backend.url}/?phone`);
      await key("0").waitFor();
      // the inbox loads below the prompt
      await page.getByText(message).first().waitFor({ state: "attached" });
      backend.control.addFault({ path: "/api/*", kind: "slow", delayMs: ANSWER_MS });
      for (const digit of unlockCode) {
        await page.waitForTimeout(DIGIT_MS);
        await key(digit).click();
      }
      return page.evaluate(async text => {
        const since = performance.now();
        while (
          ![...document.querySelectorAll("span, div")].some(element => {
            const { x, y, width, height } = element.getBoundingClientRect();
            return (
              element.textContent === text &&
              element.contains(document.elementFromPoint(x + width / 2, y + height / 2))
            );
          })
        ) {
          await new Promise(requestAnimationFrame);
        }
        return performance.now() - since;
      }, message);
    },
    /** Milliseconds that so many requests take then, one after the other. */
    requests: (count: number) =>
      page.evaluate(async left => {
        const since = performance.now();
        for (let request = 0; request < left; request++) {
          await (await fetch("/api/v1/session")).text();
        }
        return performance.now() - since;
      }, count),
    close: async () => {
      await browser.close();
      await backend.close();
    }
  };
};
