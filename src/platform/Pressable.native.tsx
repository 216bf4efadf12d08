/** What is pressed. An iPhone's reader doesn't know how, nor what to call much of it. */
import type { Ref } from "react";
import {
  type AccessibilityRole,
  Pressable as PlatformPressable,
  type PressableProps,
  type View
} from "react-native";
import { os } from "@/platform/os";

/** What iPhones have no word for, React Native says in English, or not at all. */
const knownRoles: { readonly [Role in AccessibilityRole]?: AccessibilityRole } = {
  tab: "button",
  radio: "button",
  checkbox: "switch"
};

const ignore = () => undefined;

const forIphones = ({
  accessibilityRole: role,
  accessibilityState: state,
  "aria-busy": isBusy = state?.busy,
  "aria-checked": checked = state?.checked,
  "aria-selected": selected = state?.selected,
  "aria-disabled": isDisabled = state?.disabled,
  "aria-expanded": _,
  ...props
}: PressableProps): PressableProps => ({
  ...props,
  accessibilityRole: role && (knownRoles[role] ?? role),
  accessibilityState: {
    disabled: isDisabled || isBusy,
    ...(role === "radio" ? { selected: checked === true } : { selected, checked })
  },
  // else the reader touches the middle of what it reads, and so presses whatever lies over that
  onAccessibilityTap: props.disabled || !props.onPress ? ignore : (props.onPress as () => void)
});

export const Pressable = (props: PressableProps & { ref?: Ref<View> }) => (
  <PlatformPressable {...(os.isIos ? forIphones(props) : props)} />
);
