/**
 * What browsers do otherwise than phones with a screen that another one covers. The navigation marks it
 * `aria-hidden`, and a stack also takes it out of the page.
 */

/** Hidden scrollers stand at 0. Shown again, they return to their place without an event: this raises it. */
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

/** A window over the whole app, such as the one that asks for the code, is a layer beside it in the page. */
const coverApp = () => {
  const app = document.getElementById("root");
  const isSystemOpen = document.querySelector(".system [aria-modal=true], .system-home") !== null;
  const isCovered =
    document.querySelector("body > :not(#root, .system) [aria-modal=true]") !== null;
  // the system's own layers cover everything by themselves
  if (app && !isSystemOpen && app.inert !== isCovered) {
    app.inert = isCovered;
  }
};

export const followCoveredScreens = () => {
  new MutationObserver(coverApp).observe(document, {
    childList: true,
    subtree: true,
    attributeFilter: ["inert"]
  });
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
};
