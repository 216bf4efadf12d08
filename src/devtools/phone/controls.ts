/** The gestures that have no screen. The panel beside the phone and the browser's tests reach them here. */
import { pressBack } from "@/platform/backButton";
import { calendarState } from "@/platform/calendar";
import { cardReaderState, holdCard, identityCard, isReading } from "@/platform/cardReader";
import { clipboardText } from "@/platform/clipboard";
import { deliverLink, launchUrl, openedLinks } from "@/platform/links";
import { cieIdApp } from "@/platform/loginSession";
import { deliverNotification, notices, pushState, tapNotification } from "@/platform/push";
import { isWindowSecure } from "@/platform/secureWindow";
import {
  answerBiometricPrompt,
  biometricPrompt,
  biometricState
} from "@/platform/simulated/biometricPrompt";
import {
  activity,
  changeSettings,
  moveAppTo,
  resetPhone,
  settings,
  sleep,
  wake
} from "@/platform/simulated/phone";

export const phoneControls = {
  settings,
  changeSettings,
  activity,
  moveAppTo,
  sleep,
  wake,
  resetPhone,
  pressBack,
  holdCard,
  identityCard,
  isReading,
  cardReaderState,
  cieIdApp,
  biometricPrompt,
  biometricState,
  answerBiometricPrompt,
  deliverNotification,
  tapNotification,
  notices,
  pushState,
  deliverLink,
  launchUrl,
  openedLinks,
  clipboardText,
  calendarState,
  isWindowSecure
};
export type PhoneControls = typeof phoneControls;

declare global {
  // the panel stands in the page around the phone's
  interface Window {
    simulatedPhone?: PhoneControls;
  }
}
