/**
 * On iOS a finger that comes in from the left edge takes the screen away with it. Browsers' stacks leave that out:
 * their cards have this in place of a phone's gesture, so that the simulated one heeds what each card says of it.
 */
import { cloneElement, type ReactElement, type Ref } from "react";
import type { DragFollower } from "./drags";

export { View as GestureHandlerRootView } from "react-native";

export const GestureState = {
  UNDETERMINED: 0,
  FAILED: 1,
  BEGAN: 2,
  CANCELLED: 3,
  ACTIVE: 4,
  END: 5
} as const;

interface CardGesture {
  enabled: boolean;
  onGestureEvent?: (event: { nativeEvent: { translationX: number } }) => void;
  onHandlerStateChange: (event: {
    nativeEvent: { state: number; translationX: number; velocityX: number };
  }) => void;
}

const cards = new WeakMap<Element, CardGesture>();

export const PanGestureHandler = ({
  children,
  ...gesture
}: CardGesture & { children: ReactElement<{ ref?: Ref<Element> }> }) =>
  cloneElement(children, {
    ref: card => {
      if (card) {
        cards.set(card, gesture);
      }
    }
  });

/** Of the cards around the place where the finger began, moves the innermost that can be swiped. */
export const swipeCard = (from: Element): DragFollower | undefined => {
  let place: Element | null = from;
  while (place && !cards.get(place)?.enabled) {
    place = place.parentElement;
  }
  const card = place ? cards.get(place) : undefined;
  // the card isn't told of the beginning: it would put the keyboard away, by means that browsers lack
  return (
    card && {
      move: ({ dx }) => {
        // where nothing may move, the page below isn't there until this one has gone
        if (!matchMedia("(prefers-reduced-motion: reduce)").matches) {
          card.onGestureEvent?.({ nativeEvent: { translationX: Math.max(0, dx) } });
        }
      },
      // beyond the middle it goes, else it comes back
      end: ({ dx }) =>
        card.onHandlerStateChange({
          nativeEvent: { state: GestureState.END, translationX: dx, velocityX: 0 }
        })
    }
  );
};
