import { hasPlatformFeatureAsync } from "expo-device";
import { links } from "@/platform/links";
import type { CardReader } from "@/platform/types";

const notSupported = async () => {
  throw new Error("This phone can't read identity cards");
};

/** No general library reads identity cards: the app offers the other ways to log in. */
export const cardReader: CardReader = {
  isNFCEnabled: async () => false,
  isCIEAuthenticationSupported: async () => false,
  // the app runs on no older system
  hasApiLevelSupport: async () => true,
  hasNFCFeature: () => hasPlatformFeatureAsync("android.hardware.nfc"),
  start: notSupported,
  startListeningNFC: notSupported,
  stopListeningNFC: async () => undefined,
  setPin: notSupported,
  setAuthenticationUrl: () => undefined,
  setCustomIdpUrl: () => undefined,
  enableLog: () => undefined,
  onSuccess: () => undefined,
  onError: () => undefined,
  onEvent: () => undefined,
  removeAllListeners: () => undefined,
  openNFCSettings: () => links.openAppSettings()
};
