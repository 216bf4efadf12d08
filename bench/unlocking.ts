import type { SignedInPhone } from "./signedIn";

const message = "Tassa sui rifiuti (TARI)";
/** long enough for the app's own work to count little, on a busy machine too */
const ANSWER_MS = 1500;
const DIGIT_MS = 200;

/** Milliseconds from the unlock code to messages that can be read, over a network that is slow by then. */
export const launchAndUnlock = async ({ page, backend, start, unlock }: SignedInPhone) => {
  backend.clearFaults();
  await start();
  // the inbox loads below the prompt
  await page.getByText(message).first().waitFor({ state: "attached" });
  backend.addFault({ path: "/api/*", kind: "slow", delayMs: ANSWER_MS });
  await unlock(DIGIT_MS);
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
};
