import {
  type PropsWithChildren,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
  useSyncExternalStore
} from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import Animated, {
  FadeInDown,
  FadeOutDown,
  LinearTransition,
  useAnimatedStyle,
  useSharedValue,
  withTiming
} from "react-native-reanimated";
import { useSafeAreaFrame, useSafeAreaInsets } from "react-native-safe-area-context";
import { Pressable } from "@/platform/Pressable";
import { screenReader } from "@/platform/screenReader";
import { type StatusLook, statusLooks } from "./Alert";
import { ZelvoColors } from "./colors";
import { ZelvoVisualCostants } from "./constants";
import { Icon, type ZelvoIcon } from "./Icon";
import { LabelSmallAlt } from "./Text";
import { toastPlace } from "./toastPlace";
import { shownToasts, type Toast, type ToastVariant } from "./toasts";

const neutral: Omit<StatusLook, "icon"> = {
  background: "white",
  graphics: "grey-700",
  text: "black"
};

interface ToastBoxProps {
  message: string;
  icon?: ZelvoIcon;
  variant?: ToastVariant;
}

const ToastBox = ({
  message,
  variant,
  icon = variant && statusLooks[variant].icon
}: ToastBoxProps) => {
  const { background, graphics, text } = variant ? statusLooks[variant] : neutral;
  return (
    <View style={[styles.toast, { backgroundColor: ZelvoColors[background] }]}>
      <LabelSmallAlt color={text} style={styles.message}>
        {message}
      </LabelSmallAlt>
      {icon && <Icon name={icon} color={graphics} />}
    </View>
  );
};

/** A toast's box, in its place for as long as it is drawn. */
export const ToastNotification = (props: ToastBoxProps) => (
  <View accessible role="alert">
    <ToastBox {...props} />
  </View>
);

/** Long enough to read it to its end. */
const shownFor = (message: string) => Math.max(4000, message.length * 80);

const ShownToast = ({ id, message, variant }: Toast) => {
  useEffect(() => {
    screenReader.announce(message, { queue: true });
    const timer = setTimeout(() => shownToasts.hide(id), shownFor(message));
    return () => clearTimeout(timer);
  }, [id, message]);
  return (
    <Animated.View
      entering={FadeInDown.duration(200)}
      exiting={FadeOutDown.duration(200)}
      layout={LinearTransition.duration(200)}
    >
      {/* a finger sends it away; whoever listens or types has heard it, and isn't led here */}
      <Pressable accessible={false} tabIndex={-1} onPress={() => shownToasts.hide(id)}>
        <ToastBox message={message} variant={variant} />
      </Pressable>
    </Animated.View>
  );
};

/** what stands at the lower edge moves: screens slide in, footers grow, keyboards come and go */
const FOLLOWING_MS = 100;

/** Keeps toasts in their place while there are any; they only glide from one to the next. */
const usePlace = (height: number, isAny: boolean) => {
  const { top, bottom } = useSafeAreaInsets();
  // some phones make their window smaller for the keyboard
  const { width: appWidth, height: appHeight } = useSafeAreaFrame();
  const shift = useSharedValue(0);
  const [isFound, setIsFound] = useState(false);
  const measure = useEffectEvent((tell: (shift: number) => void) =>
    toastPlace.measureControls(appWidth, controls => {
      const keyboard = Keyboard.isVisible() ? Keyboard.metrics()?.screenY : undefined;
      const end = Math.min(keyboard ?? appHeight, appHeight - bottom);
      const sheet = toastPlace.sheet();
      tell(toastPlace.endOf({ height, start: top, end, sheet, controls }) - appHeight);
    })
  );
  const isDrawn = isAny && height > 0;
  useLayoutEffect(() => {
    if (!isDrawn) {
      return;
    }
    let current: number | undefined;
    let measured: number | undefined;
    let isOver = false;
    const follow = () =>
      measure(next => {
        // what passes while the citizen scrolls moves nothing
        const isSteady = current === undefined || next === measured;
        measured = next;
        if (next !== current && isSteady && !isOver) {
          shift.set(current === undefined ? next : withTiming(next, { duration: 200 }));
          current = next;
          setIsFound(true);
        }
      });
    follow();
    const timer = setInterval(follow, FOLLOWING_MS);
    return () => {
      isOver = true;
      clearInterval(timer);
      setIsFound(false);
    };
  }, [isDrawn, shift]);
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: shift.value }] }));
  // the last one still fades where it stood
  return [place, isAny && !isFound && styles.unseen];
};

/** More would cover what they speak of. The others wait, and each has its whole time. */
const MOST_AT_ONCE = 2;

const ToastLayer = () => {
  const toasts = useSyncExternalStore(shownToasts.subscribe, shownToasts.get, shownToasts.get);
  const [height, setHeight] = useState(0);
  const place = usePlace(height, toasts.length > 0);
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.layer, place]}
    >
      {toasts.slice(0, MOST_AT_ONCE).map(toast => (
        <ShownToast key={toast.id} {...toast} />
      ))}
    </Animated.View>
  );
};

export const ToastProvider = ({ children }: PropsWithChildren) => (
  <>
    {children}
    <ToastLayer />
  </>
);

const styles = StyleSheet.create({
  layer: {
    position: "absolute",
    bottom: 0,
    left: ZelvoVisualCostants.appMarginDefault,
    right: ZelvoVisualCostants.appMarginDefault,
    rowGap: 8,
    zIndex: 1000,
    pointerEvents: "box-none"
  },
  unseen: { opacity: 0 },
  toast: {
    flexDirection: "row",
    alignItems: "center",
    columnGap: 12,
    borderRadius: 8,
    borderCurve: "continuous",
    paddingVertical: 12,
    paddingHorizontal: 16,
    boxShadow: "0 4px 16px rgba(14, 15, 19, 0.12)"
  },
  message: { flex: 1 }
});
