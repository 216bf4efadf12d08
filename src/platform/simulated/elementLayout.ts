/**
 * Tells views how large they are, in place of the web library's own hook. That one also tells all that a screen holds
 * that it is 0 × 0, as soon as another covers it, and on the way back its old size: lists were drawn anew each time.
 */
import { type RefObject, useLayoutEffect } from "react";
import type { LayoutRectangle, View } from "react-native";

type Measured = HTMLElement & Pick<View, "measure">;
type Listener = (event: { nativeEvent: { layout: LayoutRectangle; target: Measured } }) => void;

const listeners = new WeakMap<Measured, Listener>();
const sizes = new WeakMap<Measured, string>();

const sizeOf = ({ offsetWidth, offsetHeight }: Measured) => `${offsetWidth} × ${offsetHeight}`;

/** What is hidden by itself, not with its screen, really has no size any more. */
const isCovered = (element: Measured) =>
  sizeOf(element) === "0 × 0" && !element.parentElement?.checkVisibility();

const tell = (element: Measured) =>
  element.measure((x, y, width, height) => {
    // a screen that was covered meanwhile hears of it later
    if (!isCovered(element)) {
      sizes.set(element, sizeOf(element));
      const layout = { x, y, width, height };
      listeners.get(element)?.({ nativeEvent: { layout, target: element } });
    }
  });

const observer = new ResizeObserver(entries => {
  for (const { target } of entries) {
    const element = target as Measured;
    if (sizes.get(element) !== sizeOf(element) && !isCovered(element)) {
      tell(element);
    }
  }
});

export default function useElementLayout(ref: RefObject<Measured | null>, onLayout?: Listener) {
  useLayoutEffect(() => {
    if (ref.current && onLayout) {
      listeners.set(ref.current, onLayout);
    }
  }, [ref, onLayout]);
  const isTold = Boolean(onLayout);
  useLayoutEffect(() => {
    const element = ref.current;
    if (element && isTold) {
      observer.observe(element);
      return () => observer.unobserve(element);
    }
    return undefined;
  }, [ref, isTold]);
}
