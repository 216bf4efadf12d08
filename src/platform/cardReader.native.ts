import type { CardReader } from "@/platform/types";

/** No general library reads identity cards: the app offers the other ways to log in. */
export const cardReader: Pick<
  CardReader,
  | "isNFCEnabled"
  | "isCIEAuthenticationSupported"
  | "hasApiLevelSupport"
  | "hasNFCFeature"
  | "stopListeningNFC"
> = {
  isNFCEnabled: async () => false,
  isCIEAuthenticationSupported: async () => false,
  hasApiLevelSupport: async () => false,
  hasNFCFeature: async () => false,
  stopListeningNFC: async () => undefined
};
