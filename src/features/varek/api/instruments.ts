/** What pays for an initiative: its instruments, and the initiatives of one saved payment method. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { enumeration, list, record, tableOf } from "@/core/codecs/records";

/** a card, the app itself, the electronic identity card with the payment code */
export const InstrumentTypeEnum = tableOf("CARD", "APP_ZELVO_PAYMENT", "VAREKCODE");
export const InstrumentStatusEnum = tableOf(
  "ACTIVE",
  "PENDING_ENROLLMENT_REQUEST",
  "PENDING_DEACTIVATION_REQUEST"
);
export type InstrumentStatusEnum = keyof typeof InstrumentStatusEnum;

export const InstrumentDTO = record(
  "InstrumentDTO",
  { instrumentId: t.string, instrumentType: enumeration("instrumentType", InstrumentTypeEnum) },
  {
    /** the saved payment method's id in the app's wallet */
    idWallet: t.string,
    maskedPan: t.string,
    channel: t.string,
    brandLogo: t.string,
    brand: t.string,
    status: enumeration("status", InstrumentStatusEnum),
    activationDate: UTCISODateFromString
  }
);
export type InstrumentDTO = t.TypeOf<typeof InstrumentDTO>;

export const InstrumentListDTO = record("InstrumentListDTO", {
  instrumentList: list(InstrumentDTO)
});
export type InstrumentListDTO = t.TypeOf<typeof InstrumentListDTO>;

export const InitiativesStatusEnum = tableOf(
  "ACTIVE",
  "INACTIVE",
  "PENDING_ENROLLMENT_REQUEST",
  "PENDING_DEACTIVATION_REQUEST"
);

/** One initiative as a payment method sees it. */
export const InitiativesStatusDTO = record(
  "InitiativesStatusDTO",
  {
    initiativeId: t.string,
    initiativeName: t.string,
    status: enumeration("status", InitiativesStatusEnum)
  },
  /** the method's id in this initiative */
  { idInstrument: t.string }
);
export type InitiativesStatusDTO = t.TypeOf<typeof InitiativesStatusDTO>;

export const InitiativesWithInstrumentDTO = record("InitiativesWithInstrumentDTO", {
  idWallet: t.string,
  /** the card's last digits */
  maskedPan: t.string,
  brand: t.string,
  initiativeList: list(InitiativesStatusDTO)
});
export type InitiativesWithInstrumentDTO = t.TypeOf<typeof InitiativesWithInstrumentDTO>;
