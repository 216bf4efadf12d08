/**
 * What banks find of a citizen: cards and accounts, which the app hands back as they came when the citizen adds
 * one. So every record here keeps what it doesn't name.
 */
import * as t from "io-ts";
import { DateFromString, UTCISODateFromString } from "@/core/codecs/dates";
import { Integer } from "@/core/codecs/numbers";
import { enumeration, list, record } from "@/core/codecs/records";

// debit cards

const CardProductTypeEnum = { PP: "PP", DEB: "DEB" } as const;
export const ValidityStateEnum = { V: "V", BR: "BR" } as const;

const cardDetails = {
  abi: t.string,
  cardNumber: t.string,
  cardPartialNumber: t.string,
  hpan: t.string,
  productType: enumeration("productType", CardProductTypeEnum),
  tokens: list(t.string),
  validityState: enumeration("validityState", ValidityStateEnum)
};
export const Card = record("Card", {}, { ...cardDetails, expiringDate: DateFromString });
export type Card = t.TypeOf<typeof Card>;
/** as the first form of a saved method tells of it */
export const SavedCard = record("Card", {}, { ...cardDetails, expiringDate: UTCISODateFromString });

const CaNameEnum = { ICCREA: "ICCREA", NEXI: "NEXI", SIA: "SIA" } as const;

/** How the search went at one of the card networks. */
export const Message = record(
  "Message",
  {},
  { caName: enumeration("caName", CaNameEnum), cardsNumber: Integer, code: Integer }
);
export type Message = t.TypeOf<typeof Message>;

export const RestPanResponse = record(
  "RestPanResponse",
  {},
  {
    data: record(
      "PanResponse",
      {},
      { data: list(Card), messages: list(Message), requestId: t.string }
    )
  }
);
export const BancomatCardsRequest = record("BancomatCardsRequest", {
  data: record("BancomatCards", { data: list(Card) })
});
export type BancomatCardsRequest = t.TypeOf<typeof BancomatCardsRequest>;

// accounts

/** A BANCOMAT Pay account. */
export const BPay = record(
  "BPay",
  {},
  {
    bankName: t.string,
    groupCode: t.string,
    instituteCode: t.string,
    nameObfuscated: t.string,
    numberEncrypted: t.string,
    numberObfuscated: t.string,
    paymentInstruments: list(record("BPayPaymentInstrument", {})),
    serviceState: t.string,
    surnameObfuscated: t.string,
    token: t.string,
    uid: t.string,
    uidHash: t.string
  }
);
export type BPay = t.TypeOf<typeof BPay>;

export const RestBPayResponse = record("RestBPayResponse", {}, { data: list(BPay) });
export const BPayRequest = record("BPayRequest", { data: list(BPay) });
export type BPayRequest = t.TypeOf<typeof BPayRequest>;

// cards of two networks

const PaymentNetworkEnum = {
  MAESTRO: "MAESTRO",
  MASTERCARD: "MASTERCARD",
  VISA_ELECTRON: "VISA_ELECTRON",
  VISA_CLASSIC: "VISA_CLASSIC",
  VPAY: "VPAY"
} as const;
const ProductTypeEnum = {
  CREDIT: "CREDIT",
  PREPAID: "PREPAID",
  DEBIT: "DEBIT",
  PRIVATIVE: "PRIVATIVE"
} as const;
export const ValidityStatusEnum = {
  VALID: "VALID",
  BLOCK_REVERSIBLE: "BLOCK_REVERSIBLE"
} as const;

/** A co-badge card. */
export const PaymentInstrument = record(
  "PaymentInstrument",
  {},
  {
    abiCode: t.string,
    expiringDate: DateFromString,
    hpan: t.string,
    panCode: t.string,
    panPartialNumber: t.string,
    paymentNetwork: enumeration("paymentNetwork", PaymentNetworkEnum),
    productType: enumeration("productType", ProductTypeEnum),
    tokenMac: t.string,
    validityStatus: enumeration("validityStatus", ValidityStatusEnum)
  }
);
export type PaymentInstrument = t.TypeOf<typeof PaymentInstrument>;

export const ExecutionStatusEnum = { OK: "OK", KO: "KO", PENDING: "PENDING" } as const;

/** How the search goes at one service provider. */
export const SearchRequestMetadata = record(
  "SearchRequestMetadata",
  {},
  {
    executionStatus: enumeration("executionStatus", ExecutionStatusEnum),
    retrievedInstrumentsCount: Integer,
    serviceProviderName: t.string
  }
);
export type SearchRequestMetadata = t.TypeOf<typeof SearchRequestMetadata>;

export const CobadgeResponse = record(
  "CobadgeResponse",
  {},
  {
    errors: list(
      record("ErrorModel", {}, { code: t.string, description: t.string, params: t.string })
    ),
    payload: record(
      "Payload",
      {},
      {
        paymentInstruments: list(PaymentInstrument),
        searchRequestId: t.string,
        searchRequestMetadata: list(SearchRequestMetadata)
      }
    ),
    status: t.string
  }
);
export type CobadgeResponse = t.TypeOf<typeof CobadgeResponse>;

export const RestCobadgeResponse = record("RestCobadgeResponse", {}, { data: CobadgeResponse });
export const CobadgePaymentInstrumentsRequest = record("CobadgePaymentInstrumentsRequest", {
  data: record("CobadgePaymentInstruments", {
    payload: record("Payload", { paymentInstruments: list(PaymentInstrument) })
  })
});
export type CobadgePaymentInstrumentsRequest = t.TypeOf<typeof CobadgePaymentInstrumentsRequest>;
