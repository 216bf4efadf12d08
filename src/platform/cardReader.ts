import { section } from "@/platform/simulated/phone";
import type { CardReader } from "@/platform/types";

/** What the panel sets of the phone's card reader. */
export const cardReaderState = section("cardReader", {
  hasReader: true,
  isNfcEnabled: true,
  /** the system is new enough to read identity cards */
  isSystemSupported: true
});

type Capabilities = Pick<
  CardReader,
  | "isNFCEnabled"
  | "isCIEAuthenticationSupported"
  | "hasApiLevelSupport"
  | "hasNFCFeature"
  | "stopListeningNFC"
>;

export const cardReader: Capabilities = {
  isNFCEnabled: async () => {
    const { hasReader, isNfcEnabled } = cardReaderState.get();
    return hasReader && isNfcEnabled;
  },
  isCIEAuthenticationSupported: async () => {
    const { hasReader, isSystemSupported } = cardReaderState.get();
    return hasReader && isSystemSupported;
  },
  hasApiLevelSupport: async () => cardReaderState.get().isSystemSupported,
  hasNFCFeature: async () => cardReaderState.get().hasReader,
  stopListeningNFC: async () => undefined
};
