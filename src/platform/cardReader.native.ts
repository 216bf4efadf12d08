import { links } from "@/platform/links";
import type { CardReader } from "@/platform/types";

const notSupported = async () => {
  throw new Error("This phone can't read identity cards");
};

/** No general library reads identity cards: the app offers the other ways to log in. */
export const cardReader: CardReader = {
  isNFCEnabled: async () => false,
  isCIEAuthenticationSupported: async () => false,
  hasApiLevelSupport: async () => false,
  hasNFCFeature: async () => false,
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
