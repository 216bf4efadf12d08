/** What a screen reader says, and where it stands. */
import { type RefObject, useEffect, useState } from "react";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { screenReader } from "@/platform/screenReader";

/**
 * For a view that something else covers: neither readers nor keyboards get into it. Browsers know `inert`,
 * React Native's types don't.
 */
export const outOfReach = {
  "aria-hidden": true,
  importantForAccessibility: "no-hide-descendants",
  inert: true
} as object;

/** Moves the reader to a mounted element; `callback` runs only when there is one. */
export const setAccessibilityFocus = (
  reference: RefObject<unknown>,
  delay = 0,
  callback?: () => void
): void => {
  setTimeout(() => {
    if (!reference.current) {
      return;
    }
    try {
      screenReader.focus(reference.current);
    } catch {
      // the screen works without
    }
    callback?.();
  }, delay);
};

export const isScreenReaderEnabled = (): Promise<boolean> =>
  screenReader.isEnabled().catch(() => false);

/** Whether a screen reader was on when the screen appeared. */
export const useScreenReaderEnabled = (): boolean => {
  const [isEnabled, setIsEnabled] = useState(false);
  useEffect(() => {
    void isScreenReaderEnabled().then(setIsEnabled);
  }, []);
  return isEnabled;
};

/** Follows the reader as it is switched on and off. */
export const useScreenReader = (): boolean => {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    void isScreenReaderEnabled().then(setIsOn);
    return screenReader.onChange(setIsOn);
  }, []);
  return isOn;
};

export const dateToAccessibilityReadableFormat = (
  date: Date,
  pattern: string = I18n.t("global.accessibility.dateFormat")
): string => format(date, pattern);

export const hoursAndMinutesToAccessibilityReadableFormat = (date: Date): string =>
  format(date, "HH:mm");
