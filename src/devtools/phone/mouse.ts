/** The wheel moves a page up and down; to the side the mouse draws it, as a finger does. */
import { followDrags } from "@/platform/simulated/drags";

/** a drag over this part of a page's width leads to the next page */
const SWIPE = 0.15;

const sidewaysScrollerOf = (element: Element | null): HTMLElement | undefined => {
  if (!(element instanceof Element)) {
    return undefined;
  }
  return element instanceof HTMLElement &&
    element.scrollWidth > element.clientWidth + 1 &&
    /auto|scroll/.test(getComputedStyle(element).overflowX)
    ? element
    : sidewaysScrollerOf(element.parentElement);
};

/** where a scroller of whole pages comes to rest */
const restOf = ({ clientWidth, scrollWidth }: HTMLElement, from: number, dx: number) => {
  const step = Math.abs(dx) > clientWidth * SWIPE ? -Math.sign(dx) : 0;
  const page = Math.round(from / clientWidth) + step;
  return Math.min(Math.max(0, page * clientWidth), scrollWidth - clientWidth);
};

/** Scrollers of whole pages, with the snapping that their own style had. */
const pagers = new WeakMap<Element, string>();

/** Also true while it still glides, with its snapping switched off. */
const hasPages = (scroller: HTMLElement) => {
  if (getComputedStyle(scroller).scrollSnapType !== "none") {
    pagers.set(scroller, scroller.style.scrollSnapType);
  }
  return pagers.has(scroller);
};

/** Snapping on the way to where it comes to rest would cut the movement short. */
const snapAt = (scroller: HTMLElement, left: number) => {
  const stop = new AbortController();
  const check = () => {
    if (Math.abs(scroller.scrollLeft - left) < 1) {
      scroller.style.scrollSnapType = pagers.get(scroller) ?? "";
      stop.abort();
    }
  };
  scroller.addEventListener("scrollend", check, { signal: stop.signal });
  check();
  return () => stop.abort();
};

let stopWaiting: (() => void) | undefined;

export const startMouseSwipes = () =>
  followDrags(document.documentElement, ["mouse"], ({ target, dx, dy }) => {
    const scroller = Math.abs(dx) > Math.abs(dy) ? sidewaysScrollerOf(target) : undefined;
    if (!scroller) {
      return undefined;
    }
    const from = scroller.scrollLeft;
    const isPager = hasPages(scroller);
    stopWaiting?.();
    scroller.style.scrollSnapType = "none";
    return {
      move: drag => {
        scroller.scrollLeft = from - drag.dx;
      },
      end: drag => {
        const left = isPager ? restOf(scroller, from, drag.dx) : scroller.scrollLeft;
        // not `scrollTo`, which React Native replaces by its own
        scroller.scroll({ left, behavior: "smooth" });
        stopWaiting = snapAt(scroller, left);
      }
    };
  });
