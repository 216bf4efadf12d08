/** The app by keyboard alone. */
import { PATIENCE_MS } from "../patience";
import type { OpenPhone } from "./phone";

/** What each page says, the web pages on top too; one that is just being left says nothing. */
const ask = <T>({ page }: OpenPhone, question: () => T) =>
  Promise.all(page.frames().map(frame => frame.evaluate(question).catch(() => undefined)));

/**
 * What a reader says of the element with the keyboard's focus, in a web page on top too. `window.isKeyLost`, after the
 * next key: the focus had moved on before that key came.
 */
export const focused = async (phone: OpenPhone) => {
  const names = await ask(phone, () => {
    const element = document.activeElement;
    Object.assign(window, { isKeyLost: false });
    window.addEventListener(
      "keydown",
      ({ target }) => Object.assign(window, { isKeyLost: target !== element }),
      { capture: true, once: true }
    );
    return element && element !== document.body && element.tagName !== "IFRAME"
      ? (element.ariaLabel ?? element.textContent ?? "")
      : "";
  });
  return names.join("");
};

/**
 * Goes on with the Tab key to what has this name, and presses it. A sheet that has risen takes the focus to its title:
 * a key that comes just then presses nothing, and the way begins again there.
 */
export const press = async (phone: OpenPhone, name: RegExp) => {
  const passed: Array<string> = [];
  const end = Date.now() + PATIENCE_MS;
  do {
    do {
      if (Date.now() > end) {
        throw new Error(
          `The keyboard doesn't come to ${name}, only to: ${passed.slice(-20).join(" | ")}`
        );
      }
      await phone.page.keyboard.press("Tab");
      passed.push(await focused(phone));
    } while (!name.test(passed.at(-1) ?? ""));
    await phone.page.keyboard.press("Enter");
  } while ((await ask(phone, () => Reflect.get(window, "isKeyLost") === true)).includes(true));
};
