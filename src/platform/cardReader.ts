import { links } from "@/platform/links";
import { confirmIdentity } from "@/platform/loginSession";
import { onReset, section } from "@/platform/simulated/phone";
import type { CardReader, CardReaderEvent } from "@/platform/types";

/** What the panel sets of the phone's card reader. */
export const cardReaderState = section("cardReader", {
  hasReader: true,
  isNfcEnabled: true,
  /** the system is new enough to read identity cards */
  isSystemSupported: true
});

const MOST_TRIES = 3;

/** The citizen's identity card. Its tries survive, as on the real one. */
export const identityCard = section("identityCard", {
  pin: "12345678",
  triesLeft: MOST_TRIES,
  citizen: undefined as string | undefined
});

/** Listens for a card right now. */
export const isReading = section("cardReading", false, { transient: true });

type Listeners = {
  success?: Parameters<CardReader["onSuccess"]>[0];
  error?: Parameters<CardReader["onError"]>[0];
  event?: Parameters<CardReader["onEvent"]>[0];
};
let listeners: Listeners = {};
let pin = "";
let authenticationUrl = "";

onReset(() => {
  listeners = {};
  pin = "";
  authenticationUrl = "";
});

const tell = (event: CardReaderEvent) =>
  listeners.event?.({ event, attemptsLeft: identityCard.get().triesLeft });

export type HeldCard = "identityCard" | "otherCard" | "lostCard" | "expiredCard" | "revokedCard";

const readCard = async () => {
  const { pin: right, triesLeft, citizen } = identityCard.get();
  if (triesLeft === 0) {
    tell("ON_CARD_PIN_LOCKED");
    return;
  }
  if (pin !== right) {
    identityCard.update(card => ({ ...card, triesLeft: card.triesLeft - 1 }));
    tell(triesLeft === 1 ? "PIN Locked" : "ON_PIN_ERROR");
    return;
  }
  identityCard.update(card => ({ ...card, triesLeft: MOST_TRIES }));
  try {
    listeners.success?.(await confirmIdentity(authenticationUrl, citizen));
  } catch (error) {
    if (error instanceof Error) {
      listeners.error?.(error);
    }
    tell("AUTHENTICATION_ERROR");
  }
};

/** The gesture: a card is held to the phone. */
export const holdCard = async (card: HeldCard): Promise<void> => {
  if (!isReading.get()) {
    return;
  }
  switch (card) {
    case "otherCard":
      tell("ON_TAG_DISCOVERED_NOT_CIE");
      return;
    case "lostCard":
      tell("ON_TAG_DISCOVERED");
      tell("ON_TAG_LOST");
      return;
    case "expiredCard":
      tell("CERTIFICATE_EXPIRED");
      return;
    case "revokedCard":
      tell("CERTIFICATE_REVOKED");
      return;
    default:
      tell("ON_TAG_DISCOVERED");
      await readCard();
  }
};

export const cardReader: CardReader = {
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
  start: async () => undefined,
  startListeningNFC: async () => isReading.set(true),
  stopListeningNFC: async () => isReading.set(false),
  setPin: async code => {
    if (!/^\d{8}$/.test(code)) {
      throw new Error("The card's PIN has eight digits");
    }
    pin = code;
  },
  setAuthenticationUrl: url => {
    authenticationUrl = url;
  },
  setCustomIdpUrl: () => undefined,
  enableLog: () => undefined,
  onSuccess: listener => {
    listeners.success = listener;
  },
  onError: listener => {
    listeners.error = listener;
  },
  onEvent: listener => {
    listeners.event = listener;
  },
  removeAllListeners: () => {
    listeners = {};
  },
  openNFCSettings: () => links.openAppSettings()
};
