import { type ComponentProps, useLayoutEffect, useRef } from "react";
import Animated from "react-native-reanimated";

const glide = { duration: 200, easing: "ease-in-out", composite: "add" } as const;

/** Moves an element from its former place whenever what stands around it, or in it, gives it another one. */
const followPlace = (element: HTMLElement) => {
  let former: { left: number; top: number } | undefined;
  const observer = new ResizeObserver(() => {
    const { offsetLeft: left, offsetTop: top } = element;
    const [x, y] = former ? [former.left - left, former.top - top] : [0, 0];
    // a hidden screen has no places
    const isHidden = element.offsetParent === null;
    if ((x || y) && !isHidden && !matchMedia("(prefers-reduced-motion: reduce)").matches) {
      element.animate({ transform: [`translate(${x}px, ${y}px)`, "none"] }, glide);
    }
    former = isHidden ? undefined : { left, top };
  });
  for (const place of [element, element.parentElement]) {
    if (place) {
      observer.observe(place);
    }
  }
  return () => observer.disconnect();
};

/** In browsers the library's own transition would also stretch what changes its size, and all that stands in it. */
export const Moving = (props: ComponentProps<typeof Animated.View>) => {
  const view = useRef<Animated.View>(null);
  useLayoutEffect(() => {
    const element: unknown = view.current;
    // tests draw without a page
    return typeof HTMLElement !== "undefined" && element instanceof HTMLElement
      ? followPlace(element)
      : undefined;
  }, []);
  return <Animated.View ref={view} {...props} layout={undefined} />;
};
