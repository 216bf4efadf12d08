import type * as t from "io-ts";
import { enumeration, tableOf } from "@/core/codecs/records";

/** Why the set-up of an initiative doesn't go on. The names are those of the texts; the last ones are the backend's. */
export const InitiativeFailureType = tableOf(
  "GENERIC",
  "INITIATIVE_ERROR",
  "IBAN_LIST_LOAD_FAILURE",
  "IBAN_ENROLL_FAILURE",
  "INSTRUMENTS_LIST_LOAD_FAILURE",
  "INSTRUMENT_ENROLL_FAILURE",
  "INSTRUMENT_DELETE_FAILURE",
  "SESSION_EXPIRED",
  "WALLET_IBAN_NOT_ITALIAN",
  "WALLET_INITIATIVE_ENDED",
  "WALLET_USER_UNSUBSCRIBED"
);
export const InitiativeFailure = enumeration("InitiativeFailureType", InitiativeFailureType);
export type InitiativeFailureType = t.TypeOf<typeof InitiativeFailure>;
