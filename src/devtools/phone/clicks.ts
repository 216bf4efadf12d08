/** Stops hasty presses in browsers, where `PressGround` sees neither clicks nor the windows beside the app. */
import { beginPress } from "@/platform/hastyPresses";

export const followClicks = () => {
  let isPress = true;
  window.addEventListener(
    "pointerdown",
    ({ target, clientX, clientY }) => {
      // the system's own keys below the app always work
      const isKey = target instanceof Element && target.closest(".system-keys") !== null;
      isPress = isKey || beginPress({ x: clientX, y: clientY });
    },
    { capture: true }
  );
  window.addEventListener(
    "click",
    event => {
      // clicks by the keyboard or a screen reader have a `detail` of 0
      if (!isPress && event.detail > 0) {
        event.preventDefault();
        event.stopPropagation();
      }
    },
    { capture: true }
  );
};
