/**
 * On iOS a finger that comes in from the left edge takes the screen away with it. Browsers' stacks leave that out:
 * their cards have this in place of a phone's gesture, so that the simulated one heeds what each card says of it.
 */
import { cloneElement, type ReactElement, type Ref } from "react";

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

/** Takes away the innermost card around the place where the finger began that lets it. */
export const swipeCardAway = (from: Element) => {
  let place: Element | null = from;
  while (place && !cards.get(place)?.enabled) {
    place = place.parentElement;
  }
  // its beginning would put the keyboard away, by means that browsers lack
  (place ? cards.get(place) : undefined)?.onHandlerStateChange({
    nativeEvent: { state: GestureState.END, translationX: window.innerWidth, velocityX: 0 }
  });
};
