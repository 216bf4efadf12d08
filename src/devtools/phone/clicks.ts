/** A browser presses by clicks, which pass by the app's press ground, as do the windows beside it in the page. */
import { beginPress } from "@/platform/hastyPresses";

export const followClicks = () => {
  let isPress = true;
  window.addEventListener(
    "pointerdown",
    ({ target, clientX, clientY }) => {
      // no phone asks its app about the keys below it
      const isKey = target instanceof Element && target.closest(".system-keys") !== null;
      isPress = isKey || beginPress({ x: clientX, y: clientY });
    },
    { capture: true }
  );
  window.addEventListener(
    "click",
    event => {
      // those of the keyboard and of readers count no presses
      if (!isPress && event.detail > 0) {
        event.preventDefault();
        event.stopPropagation();
      }
    },
    { capture: true }
  );
};
