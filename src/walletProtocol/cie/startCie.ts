/** Reads the identity card that is held to the phone: each system wants its reader started in an order of its own. */
import { getCieUatEndpoint } from "@/app/config/cieTestIdp";
import { convertUnknownToError } from "@/core/errors";
import { cardReader } from "@/platform/cardReader";
import type { CardReaderEvent } from "@/platform/types";
import { CieError, CieErrorType, withoutSecrets } from "./CieError";
import { CieEvent, readerFailures } from "./readerEvents";

export interface CieReading {
  readonly useUat: boolean;
  readonly pin: string;
  /** where the card's proof goes */
  readonly cardReadingUrl: string;
  readonly onError: (error: Error) => void;
  readonly onEvent: (event: CieEvent) => void;
  /** with the address at which the identity provider's pages go on */
  readonly onContinue: (url: string) => void;
}

/** The phone has one reader. A reading that no longer has it says nothing, and leaves it alone. */
let holder: { isListening: boolean } | undefined;

const stopListening = () => void cardReader.stopListeningNFC().catch(() => undefined);

const freeReader = () => {
  holder = undefined;
  cardReader.removeAllListeners();
  stopListening();
};

const decoded = (address: string): string | undefined => {
  try {
    return decodeURIComponent(address);
  } catch {
    return undefined;
  }
};

type Step = () => unknown;

interface Start {
  /** a failure of these means that the reader couldn't be started */
  readonly before: ReadonlyArray<Step>;
  /** a failure of these is the reader's own */
  readonly after: ReadonlyArray<Step>;
}

/** The function that it returns ends the reading. */
const read = (
  system: "Android" | "iOS",
  { pin, onError, onEvent, onContinue }: CieReading,
  getStart: (addListeners: Step) => Start
): (() => void) => {
  freeReader();
  const mine = { isListening: false };
  holder = mine;
  const hasReader = () => holder === mine;

  /** A card that stays at the phone would be read again, with the same PIN, and lose its last tries. */
  const end = (error: Error) => {
    freeReader();
    onError(error);
  };

  const hearEvent = (event: CardReaderEvent, attemptsLeft: number) => {
    const failure = readerFailures[event];
    if (event === "ON_TAG_DISCOVERED") {
      onEvent(CieEvent.reading);
    } else if (failure?.type === CieErrorType.NFC_ERROR) {
      // the citizen holds the card to the phone again
      onError(new CieError(failure));
    } else if (failure) {
      end(new CieError({ ...failure, attemptsLeft }));
    }
  };
  const hearError = ({ message }: Error) => {
    const error = new CieError({ message: withoutSecrets(message, pin) });
    if (system === "Android") {
      // biome-ignore lint/suspicious/noConsole: the reader's own lines are in the system's log too
      console.error(error);
    }
    end(error);
  };
  const hearSuccess = (encodedUrl: string) => {
    const url = decoded(encodedUrl);
    if (url === undefined) {
      end(new CieError({ message: "The card reader gave no address to go on with" }));
    } else {
      freeReader();
      onContinue(url);
    }
  };
  const { before, after } = getStart(() => {
    cardReader.onEvent(({ event, attemptsLeft }) => hasReader() && hearEvent(event, attemptsLeft));
    cardReader.onError(error => hasReader() && hearError(error));
    cardReader.onSuccess(url => hasReader() && hearSuccess(url));
  });

  const startListening = async () => {
    mine.isListening = true;
    await cardReader.startListeningNFC();
    if (hasReader()) {
      onEvent(CieEvent.waiting_card);
    } else if (!holder?.isListening) {
      // the reading was ended before there was anything to stop
      stopListening();
    }
  };
  const couldNotStart = ({ message }: Error) =>
    new CieError({
      type: CieErrorType.NFC_ERROR,
      message: `Unable to start CIE NFC manager on ${system}: ${withoutSecrets(message, pin)}`
    });
  const asItIs = (error: Error) => {
    const message = withoutSecrets(error.message, pin);
    return message === error.message ? error : new Error(message);
  };
  const carryOut = async (steps: ReadonlyArray<Step>, toError: (reason: Error) => Error) => {
    try {
      for (const step of steps) {
        if (hasReader()) {
          await step();
        }
      }
    } catch (reason) {
      if (hasReader()) {
        end(toError(convertUnknownToError(reason)));
      }
    }
  };
  void carryOut(before, couldNotStart).then(() => carryOut([...after, startListening], asItIs));

  return () => {
    if (hasReader()) {
      freeReader();
    }
  };
};

const setTestProvider = (useUat: boolean) => {
  cardReader.enableLog(useUat);
  cardReader.setCustomIdpUrl(useUat ? getCieUatEndpoint() : null);
};

export const startCieAndroid = (reading: CieReading): (() => void) =>
  read("Android", reading, addListeners => ({
    before: [() => cardReader.start()],
    after: [
      addListeners,
      () => cardReader.setPin(reading.pin),
      () => cardReader.setAuthenticationUrl(reading.cardReadingUrl),
      () => setTestProvider(reading.useUat)
    ]
  }));

export const startCieiOS = (reading: CieReading): (() => void) =>
  read("iOS", reading, addListeners => ({
    before: [
      addListeners,
      () => setTestProvider(reading.useUat),
      () => cardReader.setPin(reading.pin),
      () => cardReader.setAuthenticationUrl(reading.cardReadingUrl)
    ],
    after: [() => cardReader.start()]
  }));
