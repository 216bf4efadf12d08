/** What the payment manager tells of past payments. Amounts are in euro cents. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { Integer } from "@/core/codecs/numbers";
import { enumeration, list, record } from "@/core/codecs/records";

const Amount = record(
  "Amount",
  { amount: Integer },
  { currency: t.string, currencyNumber: t.string, decimalDigits: Integer }
);

/** One of the notices that a payment was for. */
export const Dettaglio = record(
  "Dettaglio",
  {},
  {
    CCP: t.string,
    IUV: t.string,
    codicePagatore: t.string,
    enteBeneficiario: t.string,
    idDominio: t.string,
    idPayment: t.string,
    importo: t.number,
    nomePagatore: t.string,
    tipoPagatore: t.string
  }
);
export type Dettaglio = t.TypeOf<typeof Dettaglio>;

export const Transaction = record(
  "Transaction",
  {
    amount: Amount,
    created: UTCISODateFromString,
    description: t.string,
    grandTotal: Amount,
    id: Integer,
    idPayment: Integer,
    idWallet: Integer,
    merchant: t.string,
    statusMessage: t.string
  },
  {
    accountingStatus: Integer,
    authorizationCode: t.string,
    detailsList: list(Dettaglio),
    directAcquirer: t.boolean,
    error: t.boolean,
    fee: Amount,
    idPsp: Integer,
    idStatus: Integer,
    nodoIdPayment: t.string,
    numAut: t.string,
    orderNumber: Integer,
    paymentCancelled: t.boolean,
    paymentModel: Integer,
    rrn: t.string,
    spcNodeDescription: t.string,
    spcNodeStatus: Integer,
    success: t.boolean,
    token: t.string,
    updated: UTCISODateFromString,
    urlCheckout3ds: t.string,
    urlRedirectPSP: t.string
  }
);
export type Transaction = t.TypeOf<typeof Transaction>;

const ACCOUNTED = [1, 5];
const CONFIRMED = [8, 9];

/** What the accounts say counts before what the payment's own end said. */
export const isSuccessTransaction = (
  transaction: Pick<Transaction, "accountingStatus" | "idStatus"> | undefined
): boolean => {
  const { accountingStatus, idStatus } = transaction ?? {};
  return accountingStatus === undefined
    ? idStatus !== undefined && CONFIRMED.includes(idStatus)
    : ACCOUNTED.includes(accountingStatus);
};

export const TransactionListResponse = record(
  "TransactionListResponse",
  { data: list(Transaction) },
  { size: Integer, start: Integer, total: Integer }
);

const LinguaEnum = { IT: "IT", EN: "EN", FR: "FR", DE: "DE", SL: "SL" } as const;

const JiffyInfoPsp = record(
  "JiffyInfoPsp",
  {},
  {
    codiceEsito: t.string,
    numeroTelefonicoCriptato: t.string,
    numeroTelefonicoOffuscato: t.string,
    primitiva: t.string
  }
);

/** A payment service provider. */
export const Psp = record(
  "Psp",
  { id: Integer, logoPSP: t.string, fixedCost: Amount },
  {
    appChannel: t.boolean,
    businessName: t.string,
    cancelled: t.boolean,
    codiceAbi: t.string,
    codiceConvenzione: t.string,
    favoriteSellerCharge: Integer,
    flagStamp: t.boolean,
    idCard: Integer,
    idChannel: t.string,
    idIntermediary: t.string,
    idPsp: t.string,
    isCancelled: t.boolean,
    isDirectAcquirer: t.boolean,
    isPspOnus: t.boolean,
    jiffyInfoPsp: JiffyInfoPsp,
    lingua: enumeration("lingua", LinguaEnum),
    participant: t.string,
    paymentModel: Integer,
    paymentType: t.string,
    serviceAvailability: t.string,
    serviceDescription: t.string,
    serviceLogo: t.string,
    serviceName: t.string,
    solvedByPan: t.boolean,
    tags: list(t.string),
    urlInfoChannel: t.string
  }
);
export type Psp = t.TypeOf<typeof Psp>;

export const PspResponse = record("PspResponse", { data: Psp });

export const Session = record("Session", { sessionToken: t.string }, { idPayment: t.string });
export const SessionResponse = record("SessionResponse", { data: Session });
