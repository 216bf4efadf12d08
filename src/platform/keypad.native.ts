import type { Keypad } from "@/platform/types";

/** React Native tells of a keyboard's keys in text fields only. */
export const keypad: Keypad = { onKey: () => () => undefined };
