/** What the card reader reports, and what the citizen is told of it. */
import { ROUTES } from "@/app/store/routes";
import { I18n } from "@/i18n/engine";
import type { PlainTextKey } from "@/i18n/keys";
import { os } from "@/platform/os";
import type { CardReaderEvent } from "@/platform/types";

/**
 * The steps of a reading. They choose the texts here, and the pictogram and the ring on the
 * screen. Waiting has no case of its own in getTextForState and falls to its default.
 */
export enum ReadingState {
  waiting_card = "waiting_card",
  reading = "reading",
  completed = "completed",
  error = "error"
}

/**
 * Both fields may be missing, each without the other: "Function not supported" has a screen but no
 * description, and ON_TAG_LOST a description but no screen.
 */
interface Failure {
  readonly description?: PlainTextKey;
  /** explains it; without one the citizen tries again with the same card */
  readonly screen?: (typeof ROUTES)[
    | "CIE_WRONG_CARD_SCREEN"
    | "CIE_WRONG_PIN_SCREEN"
    | "CIE_UNEXPECTED_ERROR"
    | "CIE_EXPIRED_SCREEN"
    | "CIE_EXTENDED_APDU_NOT_SUPPORTED_SCREEN"];
}

const { CIE_WRONG_CARD_SCREEN, CIE_WRONG_PIN_SCREEN, CIE_UNEXPECTED_ERROR, CIE_EXPIRED_SCREEN } =
  ROUTES;
/**
 * These are keys, not texts. They are translated when a text is needed, so they can be set while
 * the module loads.
 */
const onTagLost = "authentication.cie.card.error.onTagLost";
const unknownCard = "authentication.cie.card.error.unknownCardContent";
const generic = "authentication.cie.card.error.generic";
const tryAgain = "authentication.cie.card.error.tryAgain";

/**
 * What to do about each event that ends a reading badly. An event without an entry gives
 * undefined, which callers have to allow for. Some failures are reported under two names, such as
 * "PIN Locked" and ON_CARD_PIN_LOCKED, and their entries have to stay alike.
 */
export const cardFailures: Partial<Record<CardReaderEvent, Failure>> = {
  "Function not supported": { screen: CIE_WRONG_CARD_SCREEN },
  TAG_ERROR_NFC_NOT_SUPPORTED: { description: unknownCard, screen: CIE_WRONG_CARD_SCREEN },
  ON_TAG_DISCOVERED_NOT_CIE: { description: unknownCard, screen: CIE_WRONG_CARD_SCREEN },
  AUTHENTICATION_ERROR: { description: generic, screen: CIE_UNEXPECTED_ERROR },
  ON_NO_INTERNET_CONNECTION: { description: tryAgain, screen: CIE_UNEXPECTED_ERROR },
  EXTENDED_APDU_NOT_SUPPORTED: {
    description: "authentication.cie.nfc.apduNotSupported",
    screen: ROUTES.CIE_EXTENDED_APDU_NOT_SUPPORTED_SCREEN
  },
  "Transmission Error": { description: onTagLost },
  ON_TAG_LOST: { description: onTagLost },
  "PIN Locked": { description: generic, screen: CIE_WRONG_PIN_SCREEN },
  ON_CARD_PIN_LOCKED: { description: generic, screen: CIE_WRONG_PIN_SCREEN },
  ON_PIN_ERROR: { description: tryAgain, screen: CIE_WRONG_PIN_SCREEN },
  CERTIFICATE_EXPIRED: { description: generic, screen: CIE_EXPIRED_SCREEN },
  CERTIFICATE_REVOKED: { description: generic, screen: CIE_EXPIRED_SCREEN }
};

export interface ReadingTexts {
  readonly title: string;
  readonly subtitle?: string;
  /** only said by a screen reader */
  readonly content?: string;
}

/**
 * Translates anew on each call. `errorMessage` matters in the error state alone, and there only
 * outside iOS.
 */
export const getTextForState = (state: ReadingState, errorMessage = ""): ReadingTexts => {
  switch (state) {
    case ReadingState.reading:
      return {
        title: I18n.t("authentication.cie.card.readerCardTitle"),
        content: I18n.t("authentication.cie.card.readerCardFooter")
      };
    case ReadingState.completed: {
      // The same words are shown and announced, so that the end is noticed without looking at the
      // screen.
      const done = I18n.t("authentication.cie.card.cieCardValid");
      return { title: done, content: done };
    }
    case ReadingState.error: {
      const title = I18n.t("authentication.cie.card.error.readerCardLostTitle");
      // Outside iOS the subtitle is the same for every failure, and the particular message goes to
      // the screen reader. If it was left out it is empty, and CieCardReadingContent announces
      // nothing.
      return os.isIos ? { title } : { title, subtitle: I18n.t(onTagLost), content: errorMessage };
    }
    // Waiting for the card. The iOS texts have no content, so nothing is announced there beyond
    // what is on the screen.
    default:
      return os.isIos
        ? {
            title: I18n.t("authentication.cie.card.titleiOS"),
            subtitle: I18n.t("authentication.cie.card.layCardMessageHeaderiOS")
          }
        : {
            title: I18n.t("authentication.cie.card.title"),
            subtitle: I18n.t("authentication.cie.card.layCardMessageHeader"),
            content: I18n.t("authentication.cie.card.layCardMessageFooter")
          };
  }
};

/** How long "Done!" stays, so that it can be seen or heard. */
export const doneShownMs = (isReaderOn: boolean) => {
  // Asked before the platform, so that iOS also waits the full 5 seconds when a screen reader is
  // on.
  if (isReaderOn) {
    return 5000;
  }
  // Without a screen reader iOS moves on at once, and other platforms after 1.7 seconds.
  return os.isIos ? 0 : 1700;
};

/** for the sheet that iOS itself shows while it reads */
export const getIosSheetTexts = () => ({
  readingInstructions: I18n.t("authentication.cie.card.iosAlert.readingInstructions"),
  moreTags: I18n.t("authentication.cie.card.iosAlert.moreTags"),
  readingInProgress: I18n.t("authentication.cie.card.iosAlert.readingInProgress"),
  readingSuccess: I18n.t("authentication.cie.card.iosAlert.readingSuccess"),
  invalidCard: I18n.t("authentication.cie.card.iosAlert.invalidCard"),
  tagLost: I18n.t("authentication.cie.card.iosAlert.tagLost"),
  cardLocked: I18n.t("authentication.cie.card.iosAlert.cardLocked"),
  wrongPin1AttemptLeft: I18n.t("authentication.cie.card.iosAlert.wrongPin1AttemptLeft"),
  wrongPin2AttemptLeft: I18n.t("authentication.cie.card.iosAlert.wrongPin2AttemptLeft"),
  genericError: I18n.t("authentication.cie.card.iosAlert.genericError")
});
