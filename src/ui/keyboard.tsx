import { type PropsWithChildren, useEffect, useEffectEvent, useRef, useState } from "react";
import { Keyboard, type KeyboardEvent, type KeyboardEventName, View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { useLowerEdge } from "@/design/footerMeasurements";
import { os } from "@/platform/os";

/** On Android 10 to 13, a page that opens grows into its place for 400 ms, and a slow phone begins late. */
const SETTLED_MS = 700;

interface AboveKeyboardProps {
  /** which keeps its buttons clear of the phone's lower edge by itself */
  hasFooter?: boolean;
}

/** What is left above the phone's keyboard or, without one, above the phone's lower edge. */
export const AboveKeyboard = ({
  hasFooter = false,
  children
}: PropsWithChildren<AboveKeyboardProps>) => {
  const frame = useRef<View>(null);
  const keyboardTop = useRef(Number.POSITIVE_INFINITY);
  const [covered, setCovered] = useState(0);
  const lowerEdge = useLowerEdge();
  const paddingBottom = hasFooter ? covered : Math.max(covered, lowerEdge);
  // measured, for what stands above the frame differs, and some phones make their window smaller instead
  const measure = useEffectEvent(() =>
    frame.current?.measureInWindow((_x, y, _width, height) =>
      setCovered(Math.max(0, y + height - keyboardTop.current))
    )
  );
  useEffect(() => {
    let settled: ReturnType<typeof setTimeout> | undefined;
    const follow = (name: KeyboardEventName, topOf: (event: KeyboardEvent) => number) =>
      Keyboard.addListener(name, event => {
        Keyboard.scheduleLayoutAnimation(event);
        keyboardTop.current = topOf(event);
        measure();
        clearTimeout(settled);
        settled = setTimeout(() => measure(), SETTLED_MS);
      });
    const subscriptions = [
      follow(
        os.isIos ? "keyboardWillShow" : "keyboardDidShow",
        ({ endCoordinates }) => endCoordinates.screenY
      ),
      follow(os.isIos ? "keyboardWillHide" : "keyboardDidHide", () => Number.POSITIVE_INFINITY)
    ];
    return () => {
      clearTimeout(settled);
      for (const subscription of subscriptions) {
        subscription.remove();
      }
    };
  }, []);
  return (
    <View ref={frame} onLayout={() => measure()} style={[ZelvoStyles.flex, { paddingBottom }]}>
      {children}
    </View>
  );
};
