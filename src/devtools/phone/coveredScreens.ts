/**
 * What browsers do otherwise than phones with a screen that another one covers. The navigation marks it
 * `aria-hidden`, and a stack also takes it out of the page.
 */

/** Out of the page, a scroller stands at 0; back in it, at its old place, of which nobody hears. */
const tellWhereScrollersStand = (screen: HTMLElement) =>
  new ResizeObserver((_, observer) => {
    if (screen.offsetHeight > 0) {
      observer.disconnect();
      for (const element of screen.querySelectorAll("*")) {
        if (element.scrollTop > 0) {
          element.dispatchEvent(new Event("scroll"));
        }
      }
    }
  }).observe(screen);

export const followCoveredScreens = () =>
  new MutationObserver(changes => {
    for (const { target } of changes) {
      if (target instanceof HTMLElement) {
        // or the keyboard would still walk through it
        target.inert = target.ariaHidden === "true";
        if (!target.inert) {
          tellWhereScrollersStand(target);
        }
      }
    }
  }).observe(document, { subtree: true, attributeFilter: ["aria-hidden"] });
