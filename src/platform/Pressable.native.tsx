/** A view to press. An iPhone's screen reader has to be told how to press it, and what to call it. */
import type { Ref } from "react";
import {
  type AccessibilityRole,
  type GestureResponderEvent,
  Pressable as PlatformPressable,
  type PressableProps,
  type View
} from "react-native";
import { os } from "@/platform/os";
import { pressed } from "@/platform/pressed";

/** What iPhones have no word for, React Native says in English, or not at all. */
const knownRoles: { readonly [Role in AccessibilityRole]?: AccessibilityRole } = {
  tab: "button",
  radio: "button",
  checkbox: "switch"
};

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
  onAccessibilityTap: (event?: GestureResponderEvent) => {
    if (!props.disabled && props.onPress) {
      pressed.view = event?.currentTarget;
      props.onPress(event as GestureResponderEvent);
    }
  }
});

export const Pressable = (props: PressableProps & { ref?: Ref<View> }) => (
  <PlatformPressable {...(os.isIos ? forIphones(props) : props)} />
);
