import { links } from "@/platform/links";
import { confirmIdentity } from "@/platform/loginSession";
import { connectionFailure } from "@/platform/requestFailure";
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

type Listener<K extends "onSuccess" | "onError" | "onEvent"> = Parameters<CardReader[K]>[0];
const successListeners = new Set<Listener<"onSuccess">>();
const errorListeners = new Set<Listener<"onError">>();
const eventListeners = new Set<Listener<"onEvent">>();
let pin = "";
let authenticationUrl = "";

const removeAllListeners = () => {
  successListeners.clear();
  errorListeners.clear();
  eventListeners.clear();
};

onReset(() => {
  removeAllListeners();
  pin = "";
  authenticationUrl = "";
});

const tell = <T>(listeners: ReadonlySet<(value: T) => void>, value: T) => {
  for (const listener of [...listeners]) {
    listener(value);
  }
};

const tellEvent = (event: CardReaderEvent) =>
  tell(eventListeners, { event, attemptsLeft: identityCard.get().triesLeft });

const readCard = async () => {
  if (!pin || !authenticationUrl) {
    tell(errorListeners, new Error("The reader was given no PIN or no address"));
    return;
  }
  const { pin: right, triesLeft, citizen } = identityCard.get();
  if (triesLeft === 0) {
    tellEvent("ON_CARD_PIN_LOCKED");
    return;
  }
  if (pin !== right) {
    identityCard.update(card => ({ ...card, triesLeft: card.triesLeft - 1 }));
    tellEvent(triesLeft === 1 ? "PIN Locked" : "ON_PIN_ERROR");
    return;
  }
  identityCard.update(card => ({ ...card, triesLeft: MOST_TRIES }));
  const answer = await confirmIdentity(authenticationUrl, citizen).catch((error: Error) => error);
  if (!isReading.get()) {
    // the app gave up meanwhile
    return;
  }
  if (typeof answer === "string") {
    // as the real reader gives it
    tell(successListeners, encodeURIComponent(answer));
  } else if (answer.name === connectionFailure().name) {
    tellEvent("ON_NO_INTERNET_CONNECTION");
  } else {
    tellEvent("AUTHENTICATION_ERROR");
  }
};

/** What may be held to the phone, and what the reader says of it. */
const otherCards = {
  otherCard: ["ON_TAG_DISCOVERED_NOT_CIE"],
  lostCard: ["ON_TAG_DISCOVERED", "ON_TAG_LOST"],
  expiredCard: ["ON_TAG_DISCOVERED", "CERTIFICATE_EXPIRED"],
  revokedCard: ["ON_TAG_DISCOVERED", "CERTIFICATE_REVOKED"]
} satisfies Record<string, ReadonlyArray<CardReaderEvent>>;

export type HeldCard = "identityCard" | keyof typeof otherCards;

/** The gesture: a card is held to the phone, which notices only while the app reads. */
export const holdCard = async (card: HeldCard): Promise<void> => {
  if (!isReading.get()) {
    return;
  }
  if (card === "identityCard") {
    tellEvent("ON_TAG_DISCOVERED");
    await readCard();
  } else {
    otherCards[card].forEach(tellEvent);
  }
};

/** A new PIN for a locked card, as the issuer's own code gives it. */
export const unlockCard = () => identityCard.update(card => ({ ...card, triesLeft: MOST_TRIES }));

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
  start: async () => {
    if (!(await cardReader.isCIEAuthenticationSupported())) {
      throw new Error("This phone can't read identity cards");
    }
  },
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
  // the authentication address already says which provider answers here
  setCustomIdpUrl: () => undefined,
  enableLog: () => undefined,
  onSuccess: listener => void successListeners.add(listener),
  onError: listener => void errorListeners.add(listener),
  onEvent: listener => void eventListeners.add(listener),
  removeAllListeners,
  openNFCSettings: () => links.openAppSettings()
};
