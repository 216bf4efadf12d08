/** The app by keyboard alone. */
import { PATIENCE_MS } from "../patience";
import type { OpenPhone } from "./phone";

/** What a reader says of the element with the keyboard's focus, in a web page on top too. */
export const focused = async ({ page }: OpenPhone) => {
  const names = await Promise.all(
    page.frames().map(frame =>
      frame
        .evaluate(() => {
          const element = document.activeElement;
          return element && element !== document.body && element.tagName !== "IFRAME"
            ? (element.ariaLabel ?? element.textContent ?? "")
            : "";
        })
        // a page that is just being left
        .catch(() => "")
    )
  );
  return names.join("");
};

/** Goes on with the Tab key to what has this name, and presses it. */
export const press = async (phone: OpenPhone, name: RegExp) => {
  const passed: Array<string> = [];
  const end = Date.now() + PATIENCE_MS;
  while (!name.test(passed.at(-1) ?? "")) {
    if (Date.now() > end) {
      throw new Error(
        `The keyboard doesn't come to ${name}, only to: ${passed.slice(-20).join(" | ")}`
      );
    }
    await phone.page.keyboard.press("Tab");
    passed.push(await focused(phone));
  }
  await phone.page.keyboard.press("Enter");
};
