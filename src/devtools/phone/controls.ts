/** The gestures that have no screen. The panel beside the phone and the browser's tests reach them here. */
import { calendarState } from "@/platform/calendar";
import { cameraState, heldPicture, holdToCamera } from "@/platform/camera";
import {
  cardReaderState,
  holdCard,
  identityCard,
  isReading,
  unlockCard
} from "@/platform/cardReader";
import { clipboardText } from "@/platform/clipboard";
import { felt } from "@/platform/haptics";
import { openedLinks } from "@/platform/links";
import { browserSession, cieIdApp, showLeftPage } from "@/platform/loginSession";
import { permissionState } from "@/platform/permissions";
import { isGalleryClosed, photos, readPhoto } from "@/platform/photoLibrary";
import { deliverNotification, notices, pushState } from "@/platform/push";
import { screenReaderState } from "@/platform/screenReader";
import { isStorageKeyLost, secureStorageFaults } from "@/platform/secureStorage";
import { isCoveredWhenLeft, isWindowSecure } from "@/platform/secureWindow";
import {
  answerBiometricPrompt,
  biometricPrompt,
  biometricState,
  enrol
} from "@/platform/simulated/biometricPrompt";
import {
  activity,
  changeSettings,
  moveAppTo,
  resetPhone,
  settings,
  sleep
} from "@/platform/simulated/phone";
import { isSupportDeskInstalled } from "@/platform/supportDesk";
import { closeApp, followLink, openApp, openNotification, restartApp, startApp } from "./appLife";
import { searchOtherCircuits } from "./otherCircuits";
import { goBack } from "./system/back";

export const phoneControls = {
  settings,
  changeSettings,
  activity,
  moveAppTo,
  sleep,
  openApp,
  closeApp,
  restartApp,
  startApp,
  searchOtherCircuits,
  followLink,
  browserSession,
  showLeftPage,
  openNotification,
  resetPhone,
  goBack,
  cameraState,
  heldPicture,
  holdToCamera,
  photos,
  readPhoto,
  isGalleryClosed,
  holdCard,
  identityCard,
  unlockCard,
  isReading,
  cardReaderState,
  cieIdApp,
  biometricPrompt,
  biometricState,
  answerBiometricPrompt,
  enrol,
  deliverNotification,
  notices,
  pushState,
  openedLinks,
  clipboardText,
  felt,
  calendarState,
  permissionState,
  screenReaderState,
  secureStorageFaults,
  isStorageKeyLost,
  isWindowSecure,
  isCoveredWhenLeft,
  isSupportDeskInstalled
};
export type PhoneControls = typeof phoneControls;

declare global {
  // the panel stands in the page around the phone's
  interface Window {
    simulatedPhone?: PhoneControls;
  }
}
