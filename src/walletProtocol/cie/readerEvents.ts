/** What the card reader reports, and what the wallet makes of it. */
import type { CardReaderEvent } from "@/platform/types";
import { CieErrorType, type CieFailure } from "./CieError";

export enum CieEvent {
  reading = "reading",
  completed = "completed",
  waiting_card = "waiting_card"
}

const invalidCard = (event: CardReaderEvent): CieFailure => ({
  type: CieErrorType.TAG_NOT_VALID,
  message: `Invalid CIE card:  ${event}`
});
const notAuthenticated: CieFailure = {
  type: CieErrorType.AUTHENTICATION_ERROR,
  message: "Authentication error or no internet connection"
};
const cardLost: CieFailure = { type: CieErrorType.NFC_ERROR, message: "Trasmission error" };
const pinLocked: CieFailure = { type: CieErrorType.PIN_LOCKED, message: "PIN locked" };

export const readerFailures: Partial<Record<CardReaderEvent, CieFailure>> = {
  "Function not supported": invalidCard("Function not supported"),
  TAG_ERROR_NFC_NOT_SUPPORTED: invalidCard("TAG_ERROR_NFC_NOT_SUPPORTED"),
  ON_TAG_DISCOVERED_NOT_CIE: invalidCard("ON_TAG_DISCOVERED_NOT_CIE"),
  AUTHENTICATION_ERROR: notAuthenticated,
  ON_NO_INTERNET_CONNECTION: notAuthenticated,
  EXTENDED_APDU_NOT_SUPPORTED: { type: CieErrorType.NFC_ERROR, message: "APDU not supported" },
  "Transmission Error": cardLost,
  ON_TAG_LOST: cardLost,
  "PIN Locked": pinLocked,
  ON_CARD_PIN_LOCKED: pinLocked,
  ON_PIN_ERROR: { type: CieErrorType.PIN_ERROR, message: "The card's PIN is wrong" },
  CERTIFICATE_EXPIRED: { type: CieErrorType.CERTIFICATE_ERROR, message: "Certificate expired" },
  CERTIFICATE_REVOKED: { type: CieErrorType.CERTIFICATE_ERROR, message: "Certificate revoked" }
};
