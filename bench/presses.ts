/** How much a press asks of the processor: other programs, however busy, don't count. */
import type { Locator } from "playwright-core";

interface TraceEvent {
  readonly name: string;
  /** microseconds for which the page's thread has worked */
  readonly tts: number;
}

/** Milliseconds of work from the press until a screen of this title is drawn, and the page is free for the next one. */
export const workOfPress = async (button: Locator, title: string): Promise<number> => {
  const page = button.page();
  const browser = page.context().browser()!;
  await button.waitFor();
  await browser.startTracing(page, { categories: ["blink.user_timing"] });
  await button.evaluate(async (element, wanted) => {
    await new Promise(resolve => requestIdleCallback(resolve));
    // as a finger's press does
    (element as HTMLElement).focus({ preventScroll: true });
    performance.mark("pressed");
    (element as HTMLElement).click();
    do {
      await new Promise(requestAnimationFrame);
    } while (
      ![...document.querySelectorAll("h1, h2, h3, h4, h5, h6, [role=heading]")].some(
        heading => heading.checkVisibility() && heading.textContent?.startsWith(wanted)
      )
    );
    await new Promise(requestAnimationFrame);
    performance.mark("drawn");
  }, title);
  const trace: { traceEvents: ReadonlyArray<TraceEvent> } = JSON.parse(
    (await browser.stopTracing()).toString()
  );
  const at = (name: string) => trace.traceEvents.find(event => event.name === name)!.tts;
  return (at("drawn") - at("pressed")) / 1000;
};
