/** Short messages over the current screen. Workers raise them too, also before there is any screen. */
import { type PropsWithChildren, useSyncExternalStore } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import Animated, { FadeInUp, FadeOutUp, LinearTransition } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { ZelvoVisualCostants } from "./constants";
import { Icon, type ZelvoIcon } from "./Icon";
import { LabelSmallAlt } from "./Text";

type ToastVariant = "error" | "warning" | "info" | "success";

interface Toast {
  readonly id: number;
  readonly message: string;
  readonly variant?: ToastVariant;
}

const SHOWN_MS = 5000;

let toasts: ReadonlyArray<Toast> = [];
let lastId = 0;
const listeners = new Set<() => void>();

const change = (next: ReadonlyArray<Toast>) => {
  toasts = next;
  for (const listener of listeners) {
    listener();
  }
};
const hide = (id: number) => change(toasts.filter(toast => toast.id !== id));

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
const current = () => toasts;

const raise = (variant?: ToastVariant) => (message: string) => {
  const id = ++lastId;
  change([...toasts, { id, message, variant }]);
  setTimeout(() => hide(id), SHOWN_MS);
};

export const ZelvoToast = {
  show: raise(),
  success: raise("success"),
  error: raise("error"),
  info: raise("info"),
  warning: raise("warning"),
  hideAll: () => change([])
};

export const useZelvoToast = () => ZelvoToast;

const looks = {
  error: { icon: "errorFilled", background: "error-100", graphics: "error-600", text: "error-850" },
  warning: {
    icon: "warningFilled",
    background: "warning-100",
    graphics: "warning-700",
    text: "warning-850"
  },
  info: { icon: "infoFilled", background: "info-100", graphics: "info-700", text: "info-850" },
  success: {
    icon: "success",
    background: "success-100",
    graphics: "success-700",
    text: "success-850"
  }
} as const;

const neutral: {
  icon?: ZelvoIcon;
  background: ZelvoColor;
  graphics: ZelvoColor;
  text: ZelvoColor;
} = { background: "white", graphics: "grey-700", text: "black" };

/** A toast's box, in its place for as long as it is drawn. */
export const ToastNotification = ({
  message,
  icon,
  variant
}: {
  message: string;
  icon?: ZelvoIcon;
  variant?: ToastVariant;
}) => {
  const look = variant ? looks[variant] : neutral;
  const sign = icon ?? look.icon;
  return (
    <View
      accessible
      role="alert"
      style={[styles.toast, { backgroundColor: ZelvoColors[look.background] }]}
    >
      <LabelSmallAlt color={look.text} style={styles.message}>
        {message}
      </LabelSmallAlt>
      {sign && <Icon name={sign} color={look.graphics} />}
    </View>
  );
};

const ToastLayer = () => {
  const shown = useSyncExternalStore(subscribe, current, current);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.layer, { top: top + 8 }]}>
      {shown.map(({ id, message, variant }) => (
        <Animated.View
          key={id}
          entering={FadeInUp.duration(200)}
          exiting={FadeOutUp.duration(200)}
          layout={LinearTransition.duration(200)}
        >
          <Pressable accessible={false} focusable={false} onPress={() => hide(id)}>
            <ToastNotification message={message} variant={variant} />
          </Pressable>
        </Animated.View>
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
    justifyContent: "space-between",
    borderRadius: 8,
    borderCurve: "continuous",
    paddingVertical: 12,
    paddingHorizontal: 16,
    shadowColor: ZelvoColors.black,
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.12,
    shadowRadius: 16,
    elevation: 6
  },
  message: { flex: 1, marginRight: 8 }
});
