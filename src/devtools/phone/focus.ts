/** Where the keyboard and a reader stand: a phone's system sees to it, a browser leaves it to the page. */

const isReachable = (element: Element) =>
  element.isConnected &&
  !element.closest("[inert], [aria-hidden=true]") &&
  element.checkVisibility();

export const reachable = (selector: string, within: ParentNode = document) =>
  [...within.querySelectorAll<HTMLElement>(selector)].filter(isReachable);

/** Where the focus was, the newest place last: a browser forgets it when that is covered or removed. */
let places: ReadonlyArray<HTMLElement> = [];
const MOST_PLACES = 20;

/** the newest place is covered: the focus goes back there as soon as it can, unless someone moves on */
let isAway = false;
let isFinding = false;
/** has the focus until a new screen shows its title */
let standIn: HTMLElement | undefined;

const readFrom = (element: HTMLElement) => {
  isFinding = true;
  if (element.tabIndex < 0 && !element.hasAttribute("tabindex")) {
    element.tabIndex = -1;
  }
  element.focus({ preventScroll: true });
  isFinding = false;
};

const hasFocus = () => {
  const { activeElement, body } = document;
  return activeElement !== null && activeElement !== body && isReachable(activeElement);
};

/** Back to what led here, or to the top of a screen that is new. */
const findPlace = () => {
  if (document.activeElement?.closest(".system") || (hasFocus() && !isAway)) {
    return;
  }
  const last = places.at(-1);
  places = places.filter(place => place.isConnected);
  const newest = places.at(-1);
  if (newest && isReachable(newest)) {
    // who left it on purpose isn't led back
    if (isAway || newest !== last) {
      isAway = false;
      readFrom(newest);
    }
  } else if ((last || isAway) && (!hasFocus() || document.activeElement === standIn)) {
    isAway = true;
    const title = reachable("#root :is(h1, h2, h3, [role=heading])")[0];
    standIn = title ? undefined : reachable("#root [tabindex='0']")[0];
    const top = title ?? standIn;
    if (top) {
      readFrom(top);
    }
  }
};

const rememberPlace = ({ target }: FocusEvent) => {
  if (!(target instanceof HTMLElement) || isFinding) {
    return;
  }
  standIn = undefined;
  if (target.closest(".system")) {
    isAway = true;
  } else {
    isAway = false;
    places = [...places.filter(place => place !== target).slice(1 - MOST_PLACES), target];
  }
};

/** What is as wide as the screen has its ring inside, or the screen's edge would cut it off. */
const fitRing = ({ target }: FocusEvent) => {
  if (target instanceof Element) {
    const { left, right } = target.getBoundingClientRect();
    const isWide = left < 2 || right > innerWidth - 2;
    document.documentElement.style.setProperty("--ring", isWide ? "-2px" : "2px");
  }
};

const scrollerOf = (element: Element): Element | undefined => {
  const box = element.parentElement;
  return box &&
    !(box.scrollHeight > box.clientHeight && /auto|scroll/.test(getComputedStyle(box).overflowY))
    ? scrollerOf(box)
    : (box ?? undefined);
};

/** A browser scrolls to what has the focus, but not out from under the buttons that float over the end. */
const uncover = ({ target }: FocusEvent) => {
  // a place found again may have been scrolled away on purpose
  if (isFinding || !(target instanceof HTMLElement) || !target.matches(":focus-visible")) {
    return;
  }
  const { left, width, top, bottom, height } = target.getBoundingClientRect();
  const isCovered = [top + 1, bottom - 1].some(
    y => !target.contains(document.elementFromPoint(left + width / 2, y))
  );
  const scroller = isCovered && height < innerHeight / 2 ? scrollerOf(target) : undefined;
  if (scroller) {
    scroller.scrollTop += (top + bottom) / 2 - innerHeight / 2;
  }
};

/** React Native's windows have no name of their own: they take that of their heading. */
const nameWindows = () => {
  for (const window of document.querySelectorAll("[role=dialog]:not([aria-label])")) {
    const title = window.querySelector("h1, [role=heading]")?.textContent;
    if (title) {
      window.ariaLabel = title;
    }
  }
};

let isFindingDue = false;

/** Once for all that has changed, and after it was drawn: measuring what shows would hold that up. */
const findPlaceSoon = () => {
  if (!isFindingDue) {
    isFindingDue = true;
    requestAnimationFrame(() =>
      setTimeout(() => {
        isFindingDue = false;
        findPlace();
      })
    );
  }
};

export const followFocus = () => {
  document.addEventListener("focusin", rememberPlace);
  document.addEventListener("focusin", fitRing);
  document.addEventListener("focusin", uncover);
  new MutationObserver(() => {
    nameWindows();
    findPlaceSoon();
  }).observe(document, { childList: true, subtree: true, attributeFilter: ["inert", "role"] });
};
