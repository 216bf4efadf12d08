/** What has happened to a citizen in an initiative, as it goes over the wire. */
import { randomUUID } from "node:crypto";
import type { OutputOf } from "io-ts";
import { DayFromString } from "@/core/codecs/dates";
import type {
  OperationListDTO,
  RefundDetailDTO,
  TransactionDetailDTO
} from "@/features/varek/api/timeline";

type Listed = OutputOf<typeof OperationListDTO>;

export interface Operation {
  listed: Listed;
  /** what only its details tell */
  more?: Partial<OutputOf<typeof TransactionDetailDTO> | OutputOf<typeof RefundDetailDTO>>;
}

type Purchase = OutputOf<typeof TransactionDetailDTO>;

const day = 86_400_000;
const hour = 3_600_000;

export const operationId = () => randomUUID().replaceAll("-", "");
const at = (time: number) => ({
  operationId: operationId(),
  operationDate: new Date(time).toISOString()
});

export const standing = (
  operationType: "ONBOARDING" | "SUSPENDED" | "READMITTED" | "UNSUBSCRIBED",
  time = Date.now()
): Operation => ({ listed: { ...at(time), operationType } });

export const ibanSet = (iban: string, time = Date.now()): Operation => ({
  listed: { ...at(time), operationType: "ADD_IBAN", iban, channel: "APP_ZELVO" }
});

export interface Card {
  brand: string;
  maskedPan: string;
}

export const instrumentChanged = (
  operationType:
    | "ADD_INSTRUMENT"
    | "DELETE_INSTRUMENT"
    | "REJECTED_ADD_INSTRUMENT"
    | "REJECTED_DELETE_INSTRUMENT",
  /** without one it is the identity card */
  card?: Card,
  time = Date.now()
): Operation => ({
  listed: {
    ...at(time),
    operationType,
    channel: "APP_ZELVO",
    instrumentType: card ? "CARD" : "VAREKCODE",
    brand: card?.brand,
    maskedPan: card?.maskedPan
  }
});

export const purchase = (
  businessName: string | undefined,
  amountCents: number | undefined,
  accruedCents: number,
  time: number,
  { idTrxIssuer, idTrxAcquirer, ...changes }: Partial<Purchase> = {}
): Operation => ({
  listed: {
    ...at(time),
    operationType: "TRANSACTION",
    status: "REWARDED",
    eventId: operationId(),
    accruedCents,
    amountCents,
    businessName,
    ...changes
  },
  more: { idTrxIssuer, idTrxAcquirer }
});

const visa = { brand: "VISA", maskedPan: "1234" };

/** A payment by card, of which the bank tells later. */
const byCard = (
  businessName: string | undefined,
  amountCents: number,
  time: number,
  changes: Partial<Purchase> = {}
) =>
  purchase(businessName, amountCents, amountCents / 2, time, {
    ...visa,
    channel: "RTD",
    circuitType: "01",
    idTrxIssuer: String(900_000_000_000 + amountCents * 7919),
    idTrxAcquirer: operationId(),
    ...changes
  });

const refund = (
  operationType: "PAID_REFUND" | "REJECTED_REFUND",
  amountCents: number,
  time: number,
  iban: string,
  monthsBefore = 1
): Operation => {
  const month = new Date(time);
  const dayOf = (from: number, date: number) =>
    DayFromString.encode(new Date(month.getFullYear(), month.getMonth() + from, date));
  return {
    listed: { ...at(time), operationType, eventId: operationId(), amountCents },
    more: {
      iban,
      startDate: dayOf(-monthsBefore, 1),
      endDate: dayOf(0, 0),
      // a refused transfer has no reference
      cro:
        operationType === "PAID_REFUND" ? String(10_000_000_000 + amountCents * 104_729) : undefined
    }
  };
};

/** 37 operations, of every kind and with every gap that the app has to bear, the latest first. */
export const everyKindOfOperation = (iban: string, now: number): Operation[] => {
  const ago = (days: number) => now - days * day - ((days * 7) % 11) * hour;
  const mastercard = { brand: "MASTERCARD", maskedPan: "8210" };
  const telling = [
    purchase("Velostazione Valsole", 1800, 900, ago(0.1), {
      channel: "QRCODE",
      status: "AUTHORIZED"
    }),
    byCard("Ferrovie Valsole", 4250, ago(1)),
    refund("REJECTED_REFUND", 3125, ago(2), iban),
    purchase("Officina Due Ruote", 6000, 3000, ago(3), { channel: "BARCODE", status: "CANCELLED" }),
    purchase("Ciclofficina di Montefiorito e dintorni", 4990, 2495, ago(4), {
      channel: "VAREKCODE"
    }),
    byCard("Ferrovie Valsole", 1500, ago(6), { operationType: "REVERSAL" }),
    byCard("Ferrovie Valsole", 1500, ago(7)),
    refund("PAID_REFUND", 5210, ago(9), iban),
    purchase(undefined, 1240, 620, ago(10), { channel: "QRCODE" }),
    byCard(undefined, 890, ago(11), {
      brand: undefined,
      maskedPan: undefined,
      circuitType: undefined
    }),
    purchase("Autolinee del Lago", undefined, 350, ago(12)),
    instrumentChanged("REJECTED_DELETE_INSTRUMENT", mastercard, ago(14)),
    instrumentChanged("REJECTED_ADD_INSTRUMENT", { brand: "MAESTRO", maskedPan: "0047" }, ago(15)),
    instrumentChanged("DELETE_INSTRUMENT", mastercard, ago(17)),
    standing("READMITTED", ago(20)),
    standing("SUSPENDED", ago(24))
  ];
  const beginning = [
    instrumentChanged("ADD_INSTRUMENT", undefined, ago(196)),
    instrumentChanged("ADD_INSTRUMENT", mastercard, ago(197)),
    instrumentChanged("ADD_INSTRUMENT", visa, ago(198)),
    ibanSet(iban, ago(199)),
    standing("ONBOARDING", ago(200)),
    // the year before
    standing("UNSUBSCRIBED", ago(420)),
    standing("ONBOARDING", ago(500))
  ];
  const shops = ["Ferrovie Valsole", "Autolinee del Lago", "Bici in Comune"];
  const everyday = Array.from({ length: 37 - telling.length - beginning.length }, (_, index) =>
    byCard(shops[index % shops.length], 1200 + 250 * index, ago(30 + 11 * index))
  );
  return [...telling, ...everyday, ...beginning];
};
