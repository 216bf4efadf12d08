import {
  type PropsWithChildren,
  useEffect,
  useLayoutEffect,
  useState,
  useSyncExternalStore
} from "react";
import { Pressable, StyleSheet, View } from "react-native";
import Animated, { FadeInUp, FadeOutUp, LinearTransition } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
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
const shownFor = (message: string) => Math.max(5000, message.length * 80);

const ShownToast = ({ id, message, variant }: Toast) => {
  useEffect(() => {
    screenReader.announce(message, { queue: true });
    const timer = setTimeout(() => shownToasts.hide(id), shownFor(message));
    return () => clearTimeout(timer);
  }, [id, message]);
  return (
    <Animated.View
      entering={FadeInUp.duration(200)}
      exiting={FadeOutUp.duration(200)}
      layout={LinearTransition.duration(200)}
    >
      {/* a finger sends it away; whoever listens or types has heard it, and isn't led here */}
      <Pressable accessible={false} tabIndex={-1} onPress={() => shownToasts.hide(id)}>
        <ToastBox message={message} variant={variant} />
      </Pressable>
    </Animated.View>
  );
};

/** Measured for each new toast, since the title may have been scrolled away. */
const useTitleEnd = (title: View | undefined, newest: number | undefined): number => {
  const [end, setEnd] = useState(0);
  useLayoutEffect(() => {
    let isInFront = true;
    if (title && newest !== undefined) {
      title.measureInWindow((_x, y, _width, height) => isInFront && setEnd(y + height));
    } else {
      setEnd(0);
    }
    return () => {
      isInFront = false;
    };
  }, [title, newest]);
  return end;
};

const ToastLayer = () => {
  const toasts = useSyncExternalStore(shownToasts.subscribe, shownToasts.get, shownToasts.get);
  const front = useSyncExternalStore(toastPlace.subscribe, toastPlace.get, toastPlace.get);
  const { top } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const titleEnd = useTitleEnd(front.title, toasts.at(-1)?.id);
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.layer, { top: toastPlace.topOf(front, { height, titleEnd, top }) }]}
    >
      {toasts.map(toast => (
        <ShownToast key={toast.id} {...toast} />
      ))}
    </View>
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
    left: ZelvoVisualCostants.appMarginDefault,
    right: ZelvoVisualCostants.appMarginDefault,
    rowGap: 8,
    zIndex: 1000,
    pointerEvents: "box-none"
  },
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
